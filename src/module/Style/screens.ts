import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { StyleRoutes } from './routes';

export const styleScreens = lazyScreens<StyleRoutes>({
  StyleList: () => import('./StyleListScreen'),
  StyleDetail: toCome,
  ColorSizePicker: toCome,
});
