/*
 * Shows one device application as a card and offers the decisions that fit the selected tab. The
 * buttons pass the device to the screen's store, which sends the decision and takes the device off
 * the list when it succeeds. Pending devices can be rejected or approved directly, whereas
 * revoking first opens a sheet. Cards under the archive tab have no buttons.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import type { DeviceApplication } from '@/api/DeviceAuthApi';
import { useLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { StatusTag } from '@/components/basic/StatusTag';
import { formatDateTime, formatWithPattern } from '@/components/date/format';
import { showRevokeDeviceSheet } from './showRevokeDeviceSheet';
import type { TrustedDeviceScreenStore } from './TrustedDeviceScreenStore';

/** One device that asked to be let in, with what can still be decided about it. */
export const DeviceCard = observer(({ device }: { device: DeviceApplication }) => {
  // The type argument does not exist at run time, so the store is whichever one the surrounding
  // screen provides. The card therefore belongs below `TrustedDeviceScreen`.
  const store = useLocalStore<TrustedDeviceScreenStore>();
  const styles = useStyles(createStyles);
  // The store submits each decision under the device's id, so the two buttons are disabled by a
  // decision about this device and not by one about another.
  const isBusy = store.submit.isRunning(device.id);
  // The buttons go by the tab, not by `device.status`. `Number` lets the built-in flag arrive as 1
  // or '1', while a missing flag gives NaN or 0 and shows nothing. Any `clientType` other than
  // 'app' is labelled Web. A reason for revoking appears only if the status is 'revoked' and the
  // text is not empty.
  return (
    <Card>
      <View style={styles.titleRow}>
        <Text numberOfLines={1} style={styles.title}>
          {device.mobile || '-'}
          {Number(device.staffSysflag) === 1 && <Text style={styles.builtIn}> · 内置管理员</Text>}
        </Text>
        <StatusTag tone="primary" label={device.clientType === 'app' ? 'App' : 'Web'} />
      </View>
      <View style={styles.facts}>
        {/* Who has applied twice in a minute is let in with the newer application. */}
        <Fact label="申请时间" value={formatWithPattern(device.applyAt, 'YY-MM-DD HH:mm:ss')} />
        <Fact label="审批时间" value={formatDateTime(device.approveAt)} />
        <Fact label="审批人" value={device.approveByName} />
        <Fact label="最后登录" value={formatDateTime(device.lastLoginAt)} />
        <Fact label="备注" value={device.remark} isWide />
        {device.status === 'revoked' && !!device.revokeReason && (
          <Fact label="撤销原因" value={device.revokeReason} isWide />
        )}
      </View>
      {store.tab === 'pending' && (
        <View style={styles.buttons}>
          <Button kind="secondary" label="拒绝" onPress={() => store.reject(device)} disabled={isBusy} />
          <Button label="通过" onPress={() => store.approve(device)} disabled={isBusy} />
        </View>
      )}
      {store.tab === 'approved' && (
        <View style={styles.buttons}>
          <Button kind="dangerOutline" label="撤销" onPress={() => showRevokeDeviceSheet(device, store)} />
        </View>
      )}
    </Card>
  );
});

/**
 * Prints a dash for a value that is undefined, null or empty, so the label keeps its place. Facts
 * take half the width and stand in pairs; `isWide` gives longer texts such as the remark a row of
 * their own.
 */
function Fact({ label, value, isWide }: { label: string; value?: string | null; isWide?: boolean }) {
  const styles = useStyles(createStyles);
  return (
    <View style={isWide ? styles.wideFact : styles.fact}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value || '-'}</Text>
    </View>
  );
}

/**
 * The space between two facts is padding inside their 50% width. A column gap would push the pair
 * beyond the full width and wrap the second one onto the next row. `flexShrink` lets a long title
 * give way to the status tag.
 */
const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    titleRow: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
      paddingHorizontal: spacing.base,
      paddingTop: spacing.base,
    },
    title: { ...text.base, flexShrink: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    builtIn: { ...text.sm, fontWeight: fontWeight.regular, color: colors.textWarning },
    facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.md, padding: spacing.base },
    fact: { width: '50%', paddingRight: spacing.sm, gap: spacing.xxs },
    wideFact: { width: '100%', gap: spacing.xxs },
    label: { ...text.sm, color: colors.textTertiary },
    value: { ...text.md, color: colors.textPrimary },
    buttons: {
      flexDirection: 'row',
      justifyContent: 'flex-end',
      gap: spacing.md,
      paddingHorizontal: spacing.base,
      paddingBottom: spacing.base,
    },
  });
