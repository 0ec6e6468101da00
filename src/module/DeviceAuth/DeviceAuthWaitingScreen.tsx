/*
 * Shows how long an application has been waiting and lets the user leave or, after a time-out, go
 * on waiting. Opening the screen passes the route parameters to the store, which does the polling
 * and reports through `polls` and `isTimedOut`. The store also receives `leave`, so a refusal
 * takes the same way back to the sign-in as the button does.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import { ScreenStatusBar } from '@/platform/ScreenStatusBar';
import { DeviceAuthWaitingScreenStore, SECONDS_BETWEEN_POLLS } from './DeviceAuthWaitingScreenStore';

const DeviceAuthWaiting = observer(() => {
  const store = useLocalStore<DeviceAuthWaitingScreenStore>();
  const styles = useStyles(createStyles);
  const { colors, isDark } = useTheme();
  // Read by the effect below when the screen mounts; parameters that change later are not picked
  // up, since the effect depends on the store alone. The function returned by `open` becomes the
  // effect's cleanup, which ends the polling when the screen goes away.
  const application = useParams<'DeviceAuthWaitingScreen'>();
  const { startOver } = useNavigation();
  const leave = () => startOver('Login');
  // biome-ignore lint/correctness/useExhaustiveDependencies: one visit, one application
  useEffect(() => store.open(application, leave), [store]);
  // The seconds shown are counted in polls, not measured: after 3 polls the text says 15, and it
  // moves in steps of 5. Going on after a time-out starts the count from 0 again.
  return (
    <SafeAreaView style={styles.page}>
      <ScreenStatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />
      <ScrollView contentContainerStyle={styles.content}>
        {!store.isTimedOut && <ActivityIndicator size="large" color={colors.primary} />}
        <Text role="heading" style={styles.title}>
          等待审批中…
        </Text>
        <Text style={styles.text}>
          已等待 {store.polls * SECONDS_BETWEEN_POLLS} 秒，每 {SECONDS_BETWEEN_POLLS} 秒自动刷新
        </Text>
        <Text style={styles.text}>
          请联系管理员在「可信设备管理」中审批本次申请。审批通过后将自动跳转登录页。
        </Text>
        {store.isTimedOut && (
          <View style={styles.timeOut}>
            <Text role="alert" style={styles.timeOutText}>
              超过 10 分钟未审批，已停止自动刷新
            </Text>
            <Button label="继续等待" onPress={() => store.start()} />
          </View>
        )}
        <Button kind="text" label="返回登录" onPress={leave} />
      </ScrollView>
    </SafeAreaView>
  );
});

/** Waits until an administrator has decided about this device, and then finishes the sign-in. */
export const DeviceAuthWaitingScreen = withLocalStore(DeviceAuthWaiting, DeviceAuthWaitingScreenStore);

/**
 * `flexGrow` on the content centres it while it is short and still lets it scroll once it is
 * taller than the screen.
 */
const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.bgPage },
    content: {
      flexGrow: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.base,
      padding: spacing.xxl,
    },
    title: { ...text.xl, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    text: { ...text.md, lineHeight: 22, textAlign: 'center', color: colors.textSecondary },
    timeOut: {
      alignSelf: 'stretch',
      gap: spacing.md,
      padding: spacing.base,
      borderRadius: radius.lg,
      backgroundColor: colors.bgCard,
    },
    timeOutText: { ...text.md, textAlign: 'center', color: colors.textDanger },
  });
