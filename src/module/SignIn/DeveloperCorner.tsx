/*
 * Counts taps on a square without content and turns a full run of them into a menu that leads to
 * PasswordLogin or to a choice of stage. A chosen stage is written to UserStore first, and then
 * onServerChange lets the parent drop what belonged to the server before.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { findStageByServerUrl, STAGE_PRESETS, type Stage } from '@/app/appConfig';
import { t } from '@/app/i18n/i18n';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useGlobalData } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { showActionSheetWithOptions } from '@/components/overlay/showActionSheetWithOptions';
import { alert } from '@/platform/alert';

const TAPS = 12;
/**
 * Milliseconds between two taps. A pause of exactly 1500 still belongs to the run.
 */
const LONGEST_PAUSE = 1500;

/** An unseen place that opens the developers' menu after twelve quick taps. */
export function DeveloperCorner({ onServerChange }: { onServerChange: () => void }) {
  // The same object on every render. It is changed in place, so tapping causes no redraw.
  const taps = useRef({ count: 0, last: 0 }).current;
  const user = useGlobalData(UserStore);
  const { navigate } = useNavigation();

  const chooseStage = () => {
    const current = findStageByServerUrl(user.serverUrl);
    // The sheet's index is used on this array, so options must be mapped from it in the same
    // order.
    const stages = Object.keys(STAGE_PRESETS) as Stage[];
    const options = stages.map(stage => nameOf(stage) + (stage === current ? ' ✓' : ''));
    const texts = { title: t('login.devOptions.switchServer'), cancelText: t('common.cancel') };
    showActionSheetWithOptions({ options, ...texts }, index => {
      const { serverUrl, userCenterUrl } = STAGE_PRESETS[stages[index]];
      user.setStageUrls(serverUrl, userCenterUrl);
      onServerChange();
    });
  };
  const openMenu = () =>
    alert(
      t('login.devOptions.title'),
      undefined,
      [
        { text: t('login.devOptions.usePasswordLogin'), onPress: () => navigate('PasswordLogin') },
        { text: t('login.devOptions.switchServer'), onPress: chooseStage },
        { text: t('common.cancel'), style: 'cancel' },
      ],
      { cancelable: false },
    );
  const tap = () => {
    const now = Date.now();
    // Taps at 0, 1000 and 2600 ms count 1, 2 and 1 again, because the last pause is 1600. The
    // first tap of all is measured from 0 and so begins at 1.
    taps.count = now - taps.last > LONGEST_PAUSE ? 1 : taps.count + 1;
    taps.last = now;
    if (taps.count < TAPS) return;
    // Without this the thirteenth quick tap would open the menu once more.
    taps.count = 0;
    openMenu();
  };
  // It scrolls with the page, so that it never covers a field.
  return <Pressable tabIndex={-1} aria-hidden onPress={tap} style={styles.corner} />;
}

const nameOf = (stage: Stage) =>
  t(stage === 'production' ? 'login.devOptions.serverProduction' : 'login.devOptions.serverStaging');

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 12, right: 8, width: 88, height: 88 },
});
