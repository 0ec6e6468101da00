/*
 * Lays out the sign-in by password: titles, a card with CompanyRows, a card with name and
 * password, and the button. One LoginScreenStore serves the whole screen, so an account set picked
 * in the first card decides with the other fields whether the button can be pressed. The store
 * loads the account sets when the screen opens, and signIn hands over to it. The screen itself
 * does not navigate after a sign-in.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { StyleSheet, Text, type TextInputInstance, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { FormPage } from '@/components/form/FormPage';
import { TextRow } from '@/components/form/TextRow';
import { alert } from '@/platform/alert';
import { CompanyRows } from './CompanyRows';
import { LoginScreenStore } from './LoginScreenStore';

/**
 * As an observer it redraws when canSubmit or submit.isBusy changes; otherwise the button would
 * stay as first drawn.
 */
const Login = observer(() => {
  const store = useLocalStore<LoginScreenStore>();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const password = useRef<TextInputInstance>(null);
  // What open() returns is given to React as the cleanup of this effect.
  useEffect(() => store.open(), [store]);

  // The button is disabled while something is missing, so the message is for the keyboard's go
  // key. With both name and password empty it names the name first. When nothing is missing but a
  // request is under way, login() returns without doing anything.
  const signIn = () => (store.missing ? alert(store.missing) : store.login());
  // Both text rows keep the focus on submit: the first passes it on to the password, and the
  // second leaves the keyboard open for another try.
  return (
    <FormPage title="">
      <View style={styles.titles}>
        <Text role="heading" style={styles.title}>
          {t('login.title')}
        </Text>
        <Text style={styles.subtitle}>{t('login.subtitle')}</Text>
      </View>
      <Card>
        <CompanyRows />
      </Card>
      <Card>
        <TextRow
          form={store}
          field="loginName"
          label={t('login.placeholder.account')}
          placeholder={t('login.placeholder.account')}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="username"
          returnKeyType="next"
          blurOnSubmit={false}
          onSubmitEditing={() => password.current?.focus()}
        />
        <TextRow
          ref={password}
          form={store}
          field="password"
          label={t('login.placeholder.password')}
          placeholder={t('login.placeholder.password')}
          secureTextEntry
          autoComplete="current-password"
          returnKeyType="go"
          blurOnSubmit={false}
          onSubmitEditing={signIn}
          isLast
        />
      </Card>
      <Button
        label={t('login.button')}
        onPress={signIn}
        isBusy={store.submit.isBusy}
        disabled={!store.canSubmit}
        style={styles.button}
      />
    </FormPage>
  );
});

/** Signs in with company, account set, name and password. */
export const LoginScreen = withLocalStore(Login, LoginScreenStore);

/**
 * In the subtitle the colour stands after the spread, so that it wins over one that text.md may
 * bring.
 */
const createStyles = ({ colors, fonts, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    titles: { alignItems: 'center', gap: spacing.xs, paddingVertical: spacing.xl },
    title: { fontSize: fonts.display, fontWeight: fontWeight.bold, color: colors.primary },
    subtitle: { ...text.md, color: colors.textSecondary },
    button: { marginHorizontal: spacing.base, marginTop: spacing.xl, minHeight: 48 },
  });
