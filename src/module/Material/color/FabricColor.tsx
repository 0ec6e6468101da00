import { StyleSheet, Text, View } from 'react-native';
import type { FabricSku } from '@/api/Material';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Swatch } from './Swatch';
import { resolveColorSwatch } from './swatches';

/** A colour of a fabric in a few words. */
export function FabricColor({ sku: { colorCode, colorName, colorHex } }: { sku: FabricSku }) {
  const styles = useStyles(createStyles);
  return (
    <View style={styles.color}>
      <Swatch size={12} color={resolveColorSwatch(colorName, colorCode, colorHex)} />
      <Text numberOfLines={1} style={styles.code}>
        {colorCode}
        {!!colorName && <Text style={styles.name}>{` ${colorName}`}</Text>}
      </Text>
    </View>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    color: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, flexShrink: 1, minWidth: 0 },
    code: { ...text.sm, flexShrink: 1, fontWeight: fontWeight.medium, color: colors.textPrimary },
    name: { ...text.sm, color: colors.textTertiary },
  });
