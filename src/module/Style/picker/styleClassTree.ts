import { ProductCenterApi } from '@/api/ProductCenterApi';
import { ofSession } from '@/app/ofSession';
import { container } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';

const fetchTree = () => container.resolve(ProductCenterApi).getDresStyleClassTree();

/** The classes of styles, asked for once in a session. */
export const styleClassTree = ofSession(() => new LoadedRecord(fetchTree));
