import { StyleSheet, Text, useWindowDimensions } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import type { IconName } from './Icon';
import { type Tint, TintedIcon } from './TintedIcon';
import { Touch } from './Touch';

type Props = { icon: IconName; tint: Tint; label: string; onPress: () => void };

/** An entry of a launcher: an icon on a coloured square, and its name. Four stand in a row, three when enlarged names need the room. */
export function Tile({ icon, tint, label, onPress }: Props) {
  const styles = useStyles(createStyles);
  const { width, fontScale } = useWindowDimensions();
  return (
    <Touch aria-label={label} onPress={onPress} style={[styles.tile, width / fontScale < 320 && styles.wide]}>
      <TintedIcon name={icon} tint={tint} />
      <Text style={styles.label}>{label}</Text>
    </Touch>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    tile: { width: '25%', alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.sm },
    wide: { width: '33.3%' },
    label: { ...text.sm, maxWidth: '100%', textAlign: 'center', color: colors.textPrimary },
  });
