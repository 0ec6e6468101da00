import { ProductCenterApi } from '@/api/ProductCenterApi';
import type { StyleClassNode } from '@/api/Style';
import { container } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { LoadedRecord } from '@/components/record/LoadedRecord';

type Kept = { sessionId?: string; tree: LoadedRecord<StyleClassNode[]> };

let kept: Kept | undefined;

/** The classes of styles. They are asked for once in a session: the next one may be that of another company. */
export function styleClassTree() {
  const { sessionId } = container.resolve(UserStore);
  if (!kept || kept.sessionId !== sessionId) {
    const fetchTree = () => container.resolve(ProductCenterApi).getDresStyleClassTree();
    kept = { sessionId, tree: new LoadedRecord(fetchTree, { busy: 'spinner', failure: 'text' }) };
  }
  return kept.tree;
}
