import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { LoginField } from './LoginField';
import { ICON_FOCUS } from './loginPalette';
import type { MobileLoginStore } from './MobileLoginStore';

/** The code of the SMS, and the way to another one. */
export const CodeField = observer(({ onSubmit }: { onSubmit: () => void }) => {
  const store = useLocalStore<MobileLoginStore>();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { countdown, isSending } = store;
  const count = countdown.seconds;
  const label = isSending ? t('login.mobile.sending') : t('login.mobile.sendCode');
  return (
    <View style={styles.row}>
      <LoginField
        icon="passcode"
        placeholder={t('login.mobile.codePlaceholder')}
        value={store.code}
        onChangeText={text => store.setCode(text)}
        onSubmitEditing={onSubmit}
        autoFocus
        // The phone offers the code as soon as the SMS has arrived.
        autoComplete="one-time-code"
        returnKeyType="go"
      />
      <Pressable
        role="button"
        disabled={!store.canSendCode}
        onPress={() => store.sendSmsCode()}
        style={[styles.resend, !store.canSendCode && styles.restingResend]}
      >
        <Text style={[styles.label, !store.canSendCode && styles.restingLabel]}>
          {count > 0 ? t('login.mobile.resend', { count }) : label}
        </Text>
      </Pressable>
    </View>
  );
});

const createStyles = ({ fontWeight, text }: AppTheme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: 10 },
    resend: {
      width: 92,
      minHeight: 50,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 6,
      borderWidth: 1,
      borderColor: 'rgba(22,119,255,0.5)',
      borderRadius: 12,
      backgroundColor: 'rgba(22,119,255,0.18)',
    },
    restingResend: { borderColor: 'transparent', backgroundColor: 'rgba(255,255,255,0.06)' },
    label: { ...text.sm, fontWeight: fontWeight.medium, textAlign: 'center', color: ICON_FOCUS },
    restingLabel: { color: 'rgba(255,255,255,0.25)' },
  });
