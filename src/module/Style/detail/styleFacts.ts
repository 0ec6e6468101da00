import type { ProcessItem } from '@/api/ProductionOrder';
import type { StyleBom, StyleBomItem } from '@/api/Style';

const byOrder = (a: StyleBomItem, b: StyleBomItem) => (a.sortOrder ?? 0) - (b.sortOrder ?? 0);

/** The lines of a bill for one kind of material, in their order. Those without a kind stand with the others. */
export const filterByType = (items: readonly StyleBomItem[] = [], type: 'FABRIC' | 'ACCESSORY' | 'OTHER') =>
  items.filter(item => (item.materialType || 'OTHER').toUpperCase() === type).sort(byOrder);

/** What a garment is mostly made of. */
export function getMainFabric(bom?: StyleBom) {
  const [main] = filterByType(bom?.items, 'FABRIC');
  return main?.materialName || main?.materialCode || '';
}

const processKinds: { [kind: string]: string } = { FABRIC: '布料', YARN: '毛纱' };

export const getProcessKindLabel = ({ processKind = '' }: { processKind?: string } = {}) =>
  processKinds[processKind] ?? processKind;

const orderOf = ({ sequence, sortOrder }: ProcessItem) => sequence ?? sortOrder ?? 0;

/** The steps of a route as they follow each other. */
export const stepsInOrder = (steps: readonly ProcessItem[] = []) =>
  [...steps].sort((a, b) => orderOf(a) - orderOf(b));
