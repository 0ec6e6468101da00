import type { DeviceTokenStore } from '@/app/DeviceTokenStore';
import { DeviceAuthCode, endsDeviceToken } from '@/services/deviceAuth';
import type { SmsSignIn } from '@/services/startSession';
import { UcApiError } from '@/services/UcApiError';

/** What a device that was not let in goes on with: with a token it waits, without one it applies for it. */
export type DeviceStep = SmsSignIn & {
  token?: string;
  /** Why it has to apply once more. */
  refusal?: string;
};

/** Nothing for refusals that the device can do nothing about. */
export async function deviceStep(
  error: unknown,
  signIn: SmsSignIn,
  tokens: DeviceTokenStore,
): Promise<DeviceStep | undefined> {
  if (!(error instanceof UcApiError)) return undefined;
  const { code, message: refusal } = error;
  const { unitId } = signIn;
  if (code === DeviceAuthCode.DEVICE_NOT_REGISTERED) return signIn;
  if (code === DeviceAuthCode.DEVICE_PENDING_APPROVAL) return { ...signIn, token: tokens.getToken(unitId) };
  if (!endsDeviceToken(code)) return undefined;
  await tokens.clearToken(unitId).catch(() => {});
  return { ...signIn, refusal };
}
