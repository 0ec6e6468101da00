import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Swatch } from '../color/Swatch';

type Props = {
  /** What the colour looks like, for materials that tell. */
  color?: string;
  name: string;
  code?: string;
  price?: number | null;
};

/** A colour or a specification of a material, and what it costs. */
export function SkuRow({ color, name, code, price }: Props) {
  const styles = useStyles(createStyles);
  return (
    <View style={styles.row}>
      {!!color && <Swatch size={28} color={color} isRound />}
      <View style={styles.names}>
        <Text style={styles.name}>{name}</Text>
        {!!code && <Text style={styles.code}>{code}</Text>}
      </View>
      {price != null && <Text style={styles.price}>{`¥${price}`}</Text>}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    row: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.sm,
      borderTopWidth: 1,
      borderTopColor: colors.divider,
    },
    names: { flex: 1, minWidth: 0 },
    name: { ...text.md, color: colors.textPrimary },
    code: { ...text.sm, color: colors.textSecondary },
    price: { ...text.md, fontWeight: fontWeight.semibold, color: colors.textDanger },
  });
