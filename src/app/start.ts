import { preventAutoHideAsync as keepSplash, setOptions as setSplashOptions } from 'expo-splash-screen';
import { autorun, reaction, when } from 'mobx';
import { Toast } from '@/components/message/Toast';
import { Modal } from '@/components/overlay/Modal';
import { nameClosingButton } from '@/platform/alert';
import { setColorScheme } from '@/platform/colorScheme';
import { setupCrashReporter } from '@/platform/crashReporter';
import { setPageLanguage } from '@/platform/pageLanguage';
import { setUpScrollViews } from '@/platform/scrollViews';
import { closeAlerts } from '@/platform/systemAlert';
import { onUncaughtError } from '@/platform/uncaughtErrors';
import { followUpdates } from '@/platform/updates';
import { setupNetwork } from '@/services/setupNetwork';
import { getUpdateDeploymentKey } from './appConfig';
import { DeviceTokenStore } from './DeviceTokenStore';
import { deployment } from './deployment';
import { t } from './i18n/i18n';
import { LocaleStore } from './i18n/LocaleStore';
import { logError, maskSecrets, setupLogModule } from './log';
import { container } from './storeContainer';
import { ThemeStore } from './theme/ThemeStore';
import { UserStore } from './UserStore';

/** What happens once, before the first view. Reading the stores goes on meanwhile: the splash covers it. */
export function start() {
  keepSplash().catch(() => {});
  setSplashOptions({ fade: true });
  setupCrashReporter({ dsn: deployment.crashReportDsn, mask: maskSecrets });
  setupLogModule();
  onUncaughtError(logError);
  setUpScrollViews();
  nameClosingButton(() => t('app.session_expired.confirm'));
  followUpdates(getUpdateDeploymentKey());

  // The user's own server replaces the one that the network starts with.
  setupNetwork();
  for (const Store of [ThemeStore, LocaleStore, UserStore, DeviceTokenStore]) {
    container.resolve<{ hydrate(): void }>(Store).hydrate();
  }
  autorun(() => {
    const { theme, mode } = container.resolve(ThemeStore);
    setColorScheme(theme.isDark, mode !== 'system');
  });
  autorun(() => setPageLanguage(container.resolve(LocaleStore).locale));
  closeLayersOnSignOut();
  fetchScreens();
}

/** While the frame around them is drawn, the signed-in user's screens are on their way. */
function fetchScreens() {
  when(
    () => container.resolve(UserStore).isLoggedIn,
    () => {
      import('./navigation/screens').catch(() => {});
    },
  );
}

/** An open sheet or dialog would show the former user's data above the sign-in screen. */
function closeLayersOnSignOut() {
  const user = container.resolve(UserStore);
  reaction(
    () => user.isLoggedIn,
    isLoggedIn => {
      if (isLoggedIn) return;
      Modal.hideAll();
      closeAlerts();
      Toast.dismiss();
    },
  );
}
