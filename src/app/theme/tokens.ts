/** The named colours from which both themes draw. */
export const Palette = {
  blue50: '#E6F0FF',
  blue100: '#BAD3FF',
  blue200: '#8EB5FF',
  blue300: '#6298FF',
  blue400: '#3D7BFF',
  blue500: '#1677FF',
  blue600: '#0A5FD6',
  blue700: '#0549AD',
  blue800: '#033485',
  blue900: '#01205C',
  green50: '#F0FFF4',
  green100: '#C6F6D5',
  green500: '#22C55E',
  green600: '#16A34A',
  green700: '#15803D',
  orange50: '#FFF7ED',
  orange100: '#FFEDD5',
  orange500: '#F97316',
  orange600: '#EA580C',
  amber50: '#FFFBEB',
  amber500: '#F59E0B',
  amber600: '#D97706',
  red50: '#FFF5F5',
  red100: '#FED7D7',
  red500: '#EF4444',
  red600: '#DC2626',
  red700: '#B91C1C',
  purple50: '#F5F3FF',
  purple500: '#8B5CF6',
  cyan50: '#F0FDFF',
  cyan500: '#06B6D4',
  pink50: '#FDF2F8',
  pink500: '#EC4899',
  indigo50: '#EFF6FF',
  indigo500: '#3B82F6',
  gray0: '#FFFFFF',
  gray50: '#F9FAFB',
  gray100: '#F3F4F6',
  gray200: '#E5E7EB',
  gray300: '#D1D5DB',
  gray400: '#9CA3AF',
  gray500: '#6B7280',
  gray600: '#4B5563',
  gray700: '#374151',
  gray800: '#1F2937',
  gray900: '#111827',
  gray1000: '#000000',
  black50: 'rgba(0,0,0,0.05)',
  black100: 'rgba(0,0,0,0.1)',
  black300: 'rgba(0,0,0,0.3)',
  black500: 'rgba(0,0,0,0.5)',
  black800: 'rgba(0,0,0,0.8)',
  white50: 'rgba(255,255,255,0.05)',
  white300: 'rgba(255,255,255,0.3)',
  white500: 'rgba(255,255,255,0.5)',
  white800: 'rgba(255,255,255,0.8)',
  transparent: 'transparent',
} as const;

export const FontSize = { xs: 10, sm: 12, md: 14, base: 16, lg: 18, xl: 20, xxl: 24, display: 30 } as const;

/**
 * The sizes with their lines. Without a line height of its own a Chinese text sits lower than a Latin one
 * beside it.
 */
export const TextSize = {
  xs: { fontSize: FontSize.xs, lineHeight: 14 },
  sm: { fontSize: FontSize.sm, lineHeight: 18 },
  md: { fontSize: FontSize.md, lineHeight: 20 },
  base: { fontSize: FontSize.base, lineHeight: 22 },
  lg: { fontSize: FontSize.lg, lineHeight: 24 },
  xl: { fontSize: FontSize.xl, lineHeight: 28 },
  xxl: { fontSize: FontSize.xxl, lineHeight: 30 },
} as const;

export const FontWeight = { regular: '400', medium: '500', semibold: '600', bold: '700' } as const;

export const Radius = { xs: 2, sm: 4, md: 8, lg: 12, xl: 16, full: 9999 } as const;

export const Spacing = {
  xxs: 2,
  xs: 4,
  sm: 8,
  md: 12,
  base: 16,
  lg: 20,
  xl: 24,
  xxl: 32,
  xxxl: 40,
} as const;

const shadow = (height: number, shadowOpacity: number, shadowRadius: number, elevation: number) => ({
  shadowColor: '#000',
  shadowOffset: { width: 0, height },
  shadowOpacity,
  shadowRadius,
  elevation,
});

export const Shadow = {
  sm: shadow(1, 0.05, 2, 1),
  md: shadow(2, 0.08, 6, 3),
  lg: shadow(4, 0.12, 12, 6),
};
