import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { OutsourceRoutes } from './routes';

export const outsourceScreens = lazyScreens<OutsourceRoutes>({
  OutsourceOrderList: () => import('./list/OutsourceOrderListScreen'),
  OutsourceDetail: () => import('./detail/OutsourceDetailScreen'),
  OutsourceForm: () => import('./form/OutsourceFormScreen'),
  OutsourceReceive: () => import('./receive/OutsourceReceiveScreen'),
  OutsourceOrderReceive: () => import('./receive/OutsourceOrderReceiveScreen'),
});
