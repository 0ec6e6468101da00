/*
 * Lays out two press areas of the same least width around a title that takes the rest, under a
 * short grab bar. Presses go straight to the caller's callbacks; nothing here closes the sheet or
 * keeps state. Colours and spacing follow the theme, and the default labels follow the language.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';

type Props = {
  title: string;
  onCancel: () => void;
  /**
   * Only a missing label falls back to the translated one; an empty text would be drawn as it is.
   */
  confirmLabel?: string;
  /** Without it there is no confirm button. */
  onConfirm?: () => void;
};

/** The top of a sheet in which something is chosen: cancel, title, confirm. */
export function SheetBar({ title, onCancel, confirmLabel, onConfirm }: Props) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  // The right press area is drawn even without `onConfirm`, since its width balances the cancel
  // button and keeps the title in the middle. On a row 360 wide with short labels the title gets
  // 360 - 2 × 88 = 184.
  return (
    <>
      <View style={styles.grabBar} />
      <View style={styles.bar}>
        <Touch onPress={onCancel} style={[styles.button, styles.left]}>
          <Text style={styles.cancel}>{t('common.cancel')}</Text>
        </Touch>
        <Text role="heading" numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Touch onPress={onConfirm} style={[styles.button, styles.right]}>
          {onConfirm && <Text style={styles.confirm}>{confirmLabel ?? t('common.confirm')}</Text>}
        </Touch>
      </View>
    </>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    grabBar: {
      alignSelf: 'center',
      width: 36,
      height: 4,
      marginTop: spacing.sm,
      borderRadius: radius.full,
      backgroundColor: colors.border,
    },
    bar: { flexDirection: 'row', alignItems: 'center' },
    button: { minWidth: 88, minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.base },
    left: { alignItems: 'flex-start' },
    right: { alignItems: 'flex-end' },
    cancel: { ...text.base, color: colors.textSecondary },
    confirm: { ...text.base, fontWeight: fontWeight.semibold, color: colors.primary },
    title: {
      ...text.base,
      flex: 1,
      textAlign: 'center',
      fontWeight: fontWeight.semibold,
      color: colors.textPrimary,
    },
  });
