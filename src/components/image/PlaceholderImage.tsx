import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Path, Svg } from '@/platform/svg';

const FRAME = 'M7 8H41A3 3 0 0 1 44 11V37A3 3 0 0 1 41 40H7A3 3 0 0 1 4 37V11A3 3 0 0 1 7 8Z';
const SUN = 'M13 18A3 3 0 1 0 19 18A3 3 0 1 0 13 18Z';
const HILLS = 'M6 34 L18 22 L28 30 L36 24 L44 32 L44 38 L6 38 Z';

/** Stands where a record has no picture. */
export function PlaceholderImage({ size = 72, style }: { size?: number; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles(createStyles);
  const { textTertiary } = useTheme().colors;
  return (
    <View style={[styles.square, { width: size, height: size }, style]}>
      <Svg width={size * 0.6} height={size * 0.6} viewBox="0 0 48 48" fill="none" aria-hidden>
        <Path d={FRAME} stroke={textTertiary} strokeWidth={2} />
        <Path d={SUN} fill={textTertiary} />
        <Path d={HILLS} fill={textTertiary} opacity={0.7} />
      </Svg>
    </View>
  );
}

const createStyles = ({ colors, radius }: AppTheme) =>
  StyleSheet.create({
    square: {
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
      backgroundColor: colors.bgPage,
    },
  });
