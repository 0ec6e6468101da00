import type { SmsSignIn } from '@/services/startSession';

export type DeviceAuthRoutes = {
  /** `refusal`: why a device that had applied before must do so again. */
  DeviceApplyScreen: Partial<SmsSignIn> & { refusal?: string };
  DeviceAuthWaitingScreen: Partial<SmsSignIn> & { token?: string };
  TrustedDeviceScreen: undefined;
};
