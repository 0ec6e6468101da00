/*
 * Pairs each route of the style module with a function that imports its screen when called.
 */
import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { StyleRoutes } from './routes';

export const styleScreens = lazyScreens<StyleRoutes>({
  StyleList: () => import('./StyleListScreen'),
  StyleDetail: () => import('./detail/StyleDetailScreen'),
  ColorSizePicker: () => import('./picker/ColorSizePickerScreen'),
});
