import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import * as Light from '@/platform/lightViews';

type Props = { color: string; size: number; isRound?: boolean };

/** A colour to look at. The ring keeps white visible on a white card, and black on a dark one. */
export function Swatch({ color, size, isRound }: Props) {
  const styles = useStyles(createStyles);
  const shape = { width: size, height: size, borderRadius: isRound ? size / 2 : Math.min(8, size / 6) };
  return <Light.View style={[styles.swatch, shape, { backgroundColor: color }]} />;
}

const createStyles = ({ colors }: AppTheme) =>
  StyleSheet.create({
    swatch: { flexShrink: 0, borderStyle: 'solid', borderWidth: 1, borderColor: colors.border },
  });
