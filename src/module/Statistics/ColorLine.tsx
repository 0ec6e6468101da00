import { StyleSheet } from 'react-native';
import type { SkuNames } from '@/api/records';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import * as Light from '@/platform/lightViews';

const HEX = /^#[0-9A-F]{6}$/i;

/** What tells a material from others of its name: its colour and its size, as far as it has them. */
export function ColorLine({ sku }: { sku: SkuNames }) {
  const styles = useStyles(createStyles);
  const { colorName, colorCode, colorHex = '', spec } = sku;
  if (!colorName && !colorCode && !spec) return null;
  return (
    <Light.View style={styles.line}>
      {HEX.test(colorHex) && <Light.View style={[styles.dot, { backgroundColor: colorHex }]} />}
      <Light.Text numberOfLines={1} style={styles.text}>
        {`${colorName || colorCode || ''}${spec ? ` · ${spec}` : ''}`}
      </Light.Text>
    </Light.View>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
    dot: {
      width: 12,
      height: 12,
      borderStyle: 'solid',
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: colors.border,
      borderRadius: 6,
    },
    text: { ...text.sm, flexShrink: 1, color: colors.textSecondary },
  });
