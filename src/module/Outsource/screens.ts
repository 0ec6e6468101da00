import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { OutsourceRoutes } from './routes';

export const outsourceScreens = lazyScreens<OutsourceRoutes>({
  OutsourceOrderList: () => import('./list/OutsourceOrderListScreen'),
  OutsourceDetail: () => import('./detail/OutsourceDetailScreen'),
  OutsourceForm: toCome,
  OutsourceReceive: toCome,
  OutsourceOrderReceive: toCome,
});
