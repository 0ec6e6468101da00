import { logInfo } from '@/app/log';
import { container } from '@/app/storeContainer';
import { UserStore, type ZvKivUserSession } from '@/app/UserStore';

/**
 * Signs the user in: the signed-in screens show at once. `remember` keeps what the next sign-in starts from.
 * Whatever the device refuses to keep is only missing at the next start, so it fails nothing.
 */
export async function startSession(
  record: ZvKivUserSession | undefined,
  remember: (user: UserStore) => Promise<unknown>[],
) {
  if (!record?.sessionId) throw new Error();
  const user = container.resolve(UserStore);
  const writes = await Promise.allSettled([user.saveSession(record.sessionId, record), ...remember(user)]);
  for (const write of writes) {
    if (write.status === 'rejected') logInfo(`[LOGIN] 未能保存: ${write.reason?.cause ?? write.reason}`);
  }
}

/** A sign-in by SMS as it stands once the code has been verified. */
export type SmsSignIn = {
  businessJwt: string;
  businessUrl: string;
  /** The account set. */
  unitId: number;
  sn?: string;
  mobile?: string;
};

/** Its end: takes the session that the sign-in has been exchanged for. */
export async function startSmsSession(
  record: ZvKivUserSession | undefined,
  { unitId, sn, mobile }: Pick<SmsSignIn, 'unitId' | 'sn' | 'mobile'>,
) {
  await startSession(record && { ...record, mobile: record.mobile || mobile }, user => {
    if (record?.tenantCode) user.setCode(record.tenantCode);
    return sn ? [user.saveSn(sn), user.saveLastAccountsetBySn(sn, unitId)] : [];
  });
}
