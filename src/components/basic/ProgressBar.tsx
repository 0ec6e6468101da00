import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from '@/app/theme/useTheme';
import * as Light from '@/platform/lightViews';

type Props = {
  /** From 0 to 1; what lies outside is cut off. */
  ratio: number;
  /** The theme's `primary` by default. */
  color?: string;
  height?: number;
  /** The filled part ends straight. */
  isSquare?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** How much of something is done. */
export function ProgressBar({ ratio, color, height = 6, isSquare, style }: Props) {
  const { colors } = useTheme();
  const shape = { height, borderRadius: height / 2 };
  const width = `${Math.min(Math.max(ratio, 0), 1) * 100}%` as const;
  return (
    <Light.View style={[shape, { overflow: 'hidden', backgroundColor: colors.divider }, style]}>
      <Light.View style={[!isSquare && shape, { width, height, backgroundColor: color ?? colors.primary }]} />
    </Light.View>
  );
}
