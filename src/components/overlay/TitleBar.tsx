/*
 * Draws a one-line title and a close mark in a row, and takes the way to close from `useLayer`
 * instead of from its parent, so it belongs inside what `Modal` shows.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { useLayer } from './Modal';

/** The top of a sheet or dialog: what it is about, and the × that closes it. */
export function TitleBar({ title }: { title: string }) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { dismiss } = useLayer();
  // The label names the button for screen readers, to which the bare × would say little.
  return (
    <View style={styles.bar}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Touch aria-label={t('common.close')} onPress={dismiss} style={styles.close}>
        <Text style={styles.closeMark}>×</Text>
      </Touch>
    </View>
  );
}

/**
 * The row has no padding on the right: the press area of the mark, 52 wide, reaches the row's end
 * and centres the × within itself.
 */
const createStyles = ({ colors, fonts, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    bar: { flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.base },
    title: { ...text.base, flex: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    close: { width: 52, minHeight: 52, alignItems: 'center', justifyContent: 'center' },
    closeMark: { fontSize: fonts.xxl, color: colors.textSecondary },
  });
