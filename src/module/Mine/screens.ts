/*
 * Ties each route to a dynamic import, so a screen's module is loaded when its function is called.
 * `Mine` has no entry here.
 */
import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { MineRoutes } from './routes';

export const mineScreens = lazyScreens<MineRoutes>({
  Settings: () => import('./SettingsScreen'),
  Language: () => import('./LanguageScreen'),
  Theme: () => import('./ThemeScreen'),
  About: () => import('./AboutScreen'),
  WebView: () => import('./WebViewScreen'),
  ImageUploadDemo: () => import('./ImageUploadDemoScreen'),
});
