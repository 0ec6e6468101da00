/*
 * Lets the user say which server, which company and which account set to sign in to. The choices
 * go to the LoginScreenStore shared with the rest of the screen, so these rows keep no state of
 * their own. Choosing a server empties the account sets, and they are fetched anew when the user
 * presses the refresh button or the keyboard's done key. Only then is there something to pick in
 * the last row.
 */
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { appConfig } from '@/app/appConfig';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useGlobalData, useLocalStore } from '@/app/storeContainer';
import { useTheme } from '@/app/theme/useTheme';
import { UserStore } from '@/app/UserStore';
import { Button } from '@/components/basic/Button';
import { FieldRow } from '@/components/form/FieldRow';
import { TextRow } from '@/components/form/TextRow';
import { showActionSheetWithOptions } from '@/components/overlay/showActionSheetWithOptions';
import type { LoginScreenStore } from './LoginScreenStore';

const { serverOptions } = appConfig;

/** Where the user belongs: server, company and account set. */
export const CompanyRows = observer(() => {
  const store = useLocalStore<LoginScreenStore>();
  const { serverUrl } = useGlobalData(UserStore);
  const { colors } = useTheme();
  const { t } = useI18n();
  const { accountsets, loading, selectedAccountset } = store;
  const refresh = () => store.refreshAccountsets();

  const choose = (title: string, options: string[], onChoose: (index: number) => void) =>
    showActionSheetWithOptions({ title, options, cancelText: t('common.close') }, onChoose);
  // The sheet answers with an index, so labels must keep the order of serverOptions: index 1 leads
  // to serverOptions[1].value. Sorting or filtering the labels alone would set the wrong server.
  const chooseServer = () => {
    const labels = serverOptions.map(({ label }) => label);
    choose(t('login.dev.server'), labels, index => store.setServerUrl(serverOptions[index].value));
  };
  // The index is looked up in the very list the sheet was built from, even if the store has taken
  // a newer one meanwhile.
  const chooseAccountset = () => {
    const names = accountsets.map(({ name }) => name);
    choose(t('login.accountset.select'), names, index => store.setSelectedEpid(accountsets[index].id));
  };
  // A server URL that is not among the options is shown as it is. The account set row can be
  // pressed only when there are at least two to choose from and nothing is loading.
  return (
    <>
      <FieldRow
        label={t('login.dev.server')}
        onPress={chooseServer}
        value={serverOptions.find(({ value }) => value === serverUrl)?.label ?? serverUrl}
      />
      <TextRow
        form={store}
        field="code"
        label={t('terms.companyCode')}
        placeholder={t('common.placeholder.narrow', { field: t('terms.companyCode') })}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        onSubmitEditing={refresh}
      />
      <FieldRow
        label={t('terms.accountSet')}
        onPress={accountsets.length > 1 && !loading.kind ? chooseAccountset : undefined}
        errorText={loading.error}
        value={selectedAccountset?.name}
        placeholder={t('common.placeholder.select', { field: t('terms.accountSet') })}
        isLast
      >
        {loading.kind && <ActivityIndicator color={colors.primary} />}
      </FieldRow>
      <Button
        kind="text"
        label={t('login.dev.refresh')}
        onPress={refresh}
        disabled={!!loading.kind}
        style={styles.refresh}
      />
    </>
  );
});

const styles = StyleSheet.create({ refresh: { alignSelf: 'flex-end' } });
