import { domain } from '../core/domain.ts';
import { seedFinishedBundles, seedSharedBundles } from './shopFloorExamples.seed.ts';
import { seedCounts, seedFinishedPurchases, seedSkus } from './warehouseExamples.seed.ts';

/** Records to try single features with. They are made last, so that they leave all others as they were. */
export default domain({
  tables: {},
  seed: c => {
    if (c.server === 'B') return;
    seedSharedBundles(c);
    seedFinishedBundles(c);
    seedSkus(c);
    seedFinishedPurchases(c);
    seedCounts(c);
  },
  routes: {},
});
