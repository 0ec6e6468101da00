/*
 * Shows the form of the SMS sign-in and switches between its two steps by whether the store has a
 * receipt. Without one, the number can be typed and a code asked for; with one, the number is
 * locked and the code, the account set and the sign-in button follow. All requests and their
 * checks are in MobileLoginStore, and the card redraws as the store changes. What it decides
 * itself is where to go when a device is not let in.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, Text, type TextInputInstance, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { AccountsetField } from './AccountsetField';
import { CodeField } from './CodeField';
import { MobileField } from './MobileField';
import type { MobileLoginStore } from './MobileLoginStore';
import { PrimaryButton } from './PrimaryButton';

/** Both steps of the sign-in: the number, then code and account set. */
export const SignInCard = observer(() => {
  const store = useLocalStore<MobileLoginStore>();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { navigate, isInFront } = useNavigation();

  const mobileField = useRef<TextInputInstance>(null);

  // Serves both the button and the keyboard. With an incomplete number, or while the countdown
  // runs, the store ignores the call.
  const sendCode = () => store.sendSmsCode();
  const startOver = () => {
    // Takes the receipt away, which unlocks the field. The number stays, ready to be corrected.
    store.backToPhone();
    // The field can be typed in only after this redraw.
    setTimeout(() => mobileField.current?.focus());
  };
  const signIn = async () => {
    const next = await store.submitLogin();
    // There is nothing to go on with after a success. If the user has moved to another screen
    // during the request, they are not pulled away from it.
    if (!next || !isInFront()) return;
    // An empty token counts as none and leads to the application.
    if (next.token) navigate('DeviceAuthWaitingScreen', next);
    else navigate('DeviceApplyScreen', next);
  };
  // The number field stays mounted through both steps, so its ref is still good when startOver
  // wants the focus. The link is disabled during a sign-in, as starting over would void the answer
  // on its way.
  return (
    <View style={styles.card}>
      {!!store.errorBanner && (
        <Text role="alert" style={styles.error}>
          {store.errorBanner}
        </Text>
      )}
      <MobileField
        ref={mobileField}
        mobile={store.mobile}
        onChange={text => store.setMobile(text)}
        onSubmit={sendCode}
        editable={!store.receipt}
      />
      {store.receipt ? (
        <>
          <CodeField onSubmit={signIn} />
          <AccountsetField />
          <PrimaryButton
            label={t('login.button')}
            onPress={signIn}
            isBusy={store.isSigningIn}
            disabled={!store.canSubmit}
          />
          <Touch disabled={store.isSigningIn} onPress={startOver} style={styles.link}>
            <Text style={styles.linkText}>{t('login.mobile.useOtherMobile')}</Text>
          </Touch>
        </>
      ) : (
        <PrimaryButton
          label={t('login.mobile.sendCode')}
          onPress={sendCode}
          isBusy={store.isSending}
          disabled={!store.canSendCode}
        />
      )}
    </View>
  );
});

/**
 * The link can be touched over a height of 44 but takes only 28 in the layout, because its margins
 * of -8 give 16 back.
 */
const createStyles = ({ text }: AppTheme) =>
  StyleSheet.create({
    card: {
      gap: 14,
      padding: 20,
      borderWidth: 1,
      borderColor: 'rgba(255,255,255,0.1)',
      borderRadius: 20,
      backgroundColor: 'rgba(255,255,255,0.06)',
    },
    error: {
      ...text.sm,
      paddingHorizontal: 12,
      paddingVertical: 10,
      borderWidth: 1,
      borderColor: 'rgba(255,77,79,0.6)',
      borderRadius: 10,
      backgroundColor: 'rgba(255,77,79,0.12)',
      color: '#ff7875',
    },
    link: { minHeight: 44, marginVertical: -8, alignItems: 'center', justifyContent: 'center' },
    linkText: { ...text.sm, color: 'rgba(147,197,253,0.7)' },
  });
