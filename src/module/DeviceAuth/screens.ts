/*
 * Loads the screen's module through a dynamic import, not at start-up.
 */
import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { DeviceAuthRoutes } from './routes';

export const deviceAuthScreens = lazyScreens<DeviceAuthRoutes>({
  TrustedDeviceScreen: () => import('./TrustedDeviceScreen'),
});
