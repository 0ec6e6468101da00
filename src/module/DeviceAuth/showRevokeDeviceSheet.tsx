import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import type { DeviceApplication } from '@/api/DeviceAuthApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { useLayer } from '@/components/overlay/Modal';
import { Sheet, showSheet } from '@/components/overlay/Sheet';
import { RemarkField } from './RemarkField';
import type { TrustedDeviceScreenStore } from './TrustedDeviceScreenStore';

/** Why the device is to lose its authorisation. */
class Revocation {
  reason = '';

  constructor(readonly submit: TrustedDeviceScreenStore['submit']) {
    makeAutoObservable(this);
  }

  get isTouched() {
    return !!this.reason.trim();
  }

  setReason(text: string) {
    this.reason = text;
  }
}

type Props = { device: DeviceApplication; store: TrustedDeviceScreenStore; form: Revocation };

const RevokeDeviceSheet = observer(({ device, store, form }: Props) => {
  const styles = useStyles(createStyles);
  const { hide, dismiss } = useLayer();
  const isBusy = store.submit.isRunning(device.id);
  const revoke = async () => {
    if (await store.revoke(device, form.reason.trim())) hide();
  };
  return (
    <Sheet
      title="撤销设备授权"
      footer={
        <ActionBar>
          <Button kind="secondary" label="取消" onPress={dismiss} disabled={isBusy} />
          <Button
            kind="danger"
            label={isBusy ? '提交中…' : '确认撤销'}
            onPress={revoke}
            disabled={isBusy || !form.isTouched}
          />
        </ActionBar>
      }
    >
      <View style={styles.device}>
        <Text style={styles.remark}>{device.remark || '(未填备注)'}</Text>
        <Text style={styles.mobile}>{device.mobile}</Text>
      </View>
      {Number(device.staffSysflag) === 1 && (
        <Text style={styles.tip}>该账号为内置管理员，撤销仅清理列表，不会下线该用户</Text>
      )}
      <RemarkField
        label="撤销原因"
        placeholder="请填写撤销原因（1~100 字）"
        value={form.reason}
        onChange={text => form.setReason(text)}
        maxLength={100}
      />
    </Sheet>
  );
});

/** Asks why a device is to lose its authorisation, and takes it away. */
export function showRevokeDeviceSheet(device: DeviceApplication, store: TrustedDeviceScreenStore) {
  const form = new Revocation(store.submit);
  showSheet(<RevokeDeviceSheet device={device} store={store} form={form} />, { maskClosable: false, form });
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    device: {
      gap: spacing.xs,
      marginHorizontal: spacing.base,
      padding: spacing.md,
      borderRadius: radius.md,
      backgroundColor: colors.bgPage,
    },
    remark: { ...text.md, fontWeight: fontWeight.medium, color: colors.textPrimary },
    mobile: { ...text.sm, color: colors.textSecondary },
    tip: { ...text.sm, marginHorizontal: spacing.base, marginTop: spacing.md, color: colors.textWarning },
  });
