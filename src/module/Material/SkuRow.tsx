import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { useFault } from '@/components/form/FormPlaces';

type Props = {
  /** What the colour looks like, for materials that tell. */
  swatch?: ReactNode;
  title: string;
  text?: string;
  price?: number | string | null;
  errorText?: string;
  onPress?: () => void;
  /** A button at the right. */
  action?: ReactNode;
  isDimmed?: boolean;
};

/** A colour or a size of a material, and what it costs. */
export function SkuRow({ swatch, title, text, price, errorText, onPress, action, isDimmed }: Props) {
  const styles = useStyles(createStyles);
  const row = useFault(!!errorText);
  return (
    <View ref={row} style={styles.row}>
      {swatch}
      <Touch onPress={onPress} style={[styles.main, isDimmed && styles.dimmed]}>
        <View style={styles.names}>
          <Text style={styles.title}>{title}</Text>
          {!!text && <Text style={styles.text}>{text}</Text>}
          {!!errorText && (
            <Text role="alert" style={styles.error}>
              {errorText}
            </Text>
          )}
        </View>
        {price != null && price !== '' && <Text style={styles.price}>{`¥${price}`}</Text>}
      </Touch>
      {action}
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
      borderTopWidth: 1,
      borderTopColor: colors.divider,
    },
    main: {
      flex: 1,
      minWidth: 0,
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingVertical: spacing.sm,
    },
    dimmed: { opacity: 0.6 },
    names: { flex: 1, minWidth: 0 },
    title: { ...text.md, color: colors.textPrimary },
    text: { ...text.sm, color: colors.textSecondary },
    error: { ...text.sm, color: colors.danger },
    price: { ...text.md, fontWeight: fontWeight.semibold, color: colors.textDanger },
  });
