import { t } from '@/app/i18n/i18n';
import { logInfo } from '@/app/log';
import { container } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { guardAlerts } from '@/platform/alert';
import { systemAlert } from '@/platform/systemAlert';
import { httpClient } from './http';

let isHandling = false;

/** True from the first reply of a lapsed session until the user has agreed to sign in again. */
export const isSessionExpiredHandling = () => isHandling;

/** While the user is told that the session has lapsed, no other alert may cover it. */
export function installSessionAwareAlertGuard() {
  guardAlerts(title => {
    if (isHandling) logInfo(`[SESSION] 会话失效处理中，静默业务层 Alert title="${title}"`);
    return !isHandling;
  });
}

export function handleSessionExpired() {
  if (isHandling) return;
  isHandling = true;
  try {
    httpClient.cancelAllRequest();
  } catch (error) {
    logInfo(`[SESSION] cancelAllRequest 异常: ${(error as Error)?.message ?? ''}`);
  }
  systemAlert(
    t('app.session_expired.title'),
    t('app.session_expired.message'),
    [{ text: t('app.session_expired.confirm'), onPress: clearSessionAndReset }],
    {
      cancelable: false,
      // Who was signing out already leaves the question unanswered.
      onDismiss: () => {
        isHandling = false;
      },
    },
  );
}

async function clearSessionAndReset() {
  await container.resolve(UserStore).clearSession();
  isHandling = false;
  logInfo('[SESSION] 用户已确认会话失效弹窗，已清理本地 session');
}
