import type { ThemeColors } from '@/app/theme/themes';

/** More than the books say is amber, less is red. */
export function differenceColor(difference: unknown, colors: ThemeColors) {
  const value = Number(difference) || 0;
  if (value === 0) return colors.textTertiary;
  return value > 0 ? colors.textWarning : colors.textDanger;
}
