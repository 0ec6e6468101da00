import { useTheme } from '@/app/theme/useTheme';
import { Path, Svg } from '@/platform/svg';
import { type IconName, iconPaths } from './iconPaths';

export type { IconName };

type Props = { name: IconName; size?: number; color?: string };

/** A line icon. It says nothing to screen readers: what it stands in carries the name. */
export function Icon({ name, size = 24, color }: Props) {
  const { colors } = useTheme();
  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      stroke={color ?? colors.textPrimary}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden
      style={{ flexShrink: 0 }}
    >
      <Path d={iconPaths[name]} />
    </Svg>
  );
}
