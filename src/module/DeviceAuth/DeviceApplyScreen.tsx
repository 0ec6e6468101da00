/*
 * Draws the form with which someone asks for this device to be admitted. The route parameters
 * carry the sign-in that was under way, and the store turns them into an applicant, filling gaps
 * from the user on record. Pressing the button hands that applicant to the store, which sends the
 * application and calls back with the device's token. The callback then opens the waiting screen
 * with everything needed to finish the sign-in.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { LabelValue } from '@/components/basic/LabelValue';
import { useLeaveGuard } from '@/components/editor/useLeaveGuard';
import { FormPage } from '@/components/form/FormPage';
import { DeviceApplyScreenStore } from './DeviceApplyScreenStore';
import { RemarkField } from './RemarkField';

const DeviceApply = observer(() => {
  const store = useLocalStore<DeviceApplyScreenStore>();
  const styles = useStyles(createStyles);
  // `refusal` is only shown here; taking it out keeps it from being passed on to the waiting
  // screen.
  const { refusal, ...signIn } = useParams<'DeviceApplyScreen'>();
  const navigation = useNavigation();
  useLeaveGuard(store);
  const applicant = store.applicantOf(signIn);
  // The applicant is spread after the sign-in so that its completed values win: a missing `mobile`
  // is replaced by the one on record. `replace` puts the waiting screen in the place of this one,
  // so going back does not lead to a form already sent.
  const wait = (token: string) =>
    navigation.replace('DeviceAuthWaitingScreen', { ...signIn, ...applicant, token });
  return (
    <FormPage title="设备授权申请">
      {!!refusal && (
        <Text role="alert" style={[styles.tip, styles.refusal]}>
          {refusal}
        </Text>
      )}
      {store.isOneLost && (
        <Text role="alert" style={[styles.tip, styles.refusal]}>
          上次申请可能已送达。请重新提交，并请管理员审批最新的一条。
        </Text>
      )}
      <Text style={styles.tip}>当前账号未授权该设备，请填写备注后提交申请，管理员审批通过后即可登录。</Text>
      <Card>
        <LabelValue label="申请人手机号" value={applicant.mobile} />
        <RemarkField
          label="备注"
          placeholder="如：车间 3 号平板 / 李师傅的工作手机"
          value={store.remark}
          onChange={text => store.setRemark(text)}
          maxLength={50}
        />
      </Card>
      <Button
        label="提交申请"
        onPress={() => store.apply(applicant, navigation, wait)}
        isBusy={store.submit.isBusy}
        disabled={!store.canApply(applicant)}
        style={styles.button}
      />
    </FormPage>
  );
});

/** Asks an administrator to let this device into an account set. */
export const DeviceApplyScreen = withLocalStore(DeviceApply, DeviceApplyScreenStore);

/**
 * `refusal` holds colours only and has to follow `tip` in a style array to override them.
 */
const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    tip: {
      ...text.md,
      marginHorizontal: spacing.base,
      marginTop: spacing.md,
      padding: spacing.md,
      borderRadius: radius.md,
      lineHeight: 22,
      color: colors.textPrimary,
      backgroundColor: colors.primaryLight,
    },
    refusal: { color: colors.textDanger, backgroundColor: colors.dangerLight },
    button: { marginHorizontal: spacing.base, marginTop: spacing.xl },
  });
