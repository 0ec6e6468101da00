/** Colours that are chosen at a tap. */
export const QUICK_COLORS = [
  { label: '白', value: '#FFFFFF' },
  { label: '黑', value: '#111827' },
  { label: '红', value: '#DC2626' },
  { label: '蓝', value: '#2563EB' },
  { label: '绿', value: '#16A34A' },
  { label: '黄', value: '#EAB308' },
  { label: '橙', value: '#EA580C' },
  { label: '紫', value: '#9333EA' },
  { label: '粉', value: '#EC4899' },
  { label: '灰', value: '#6B7280' },
  { label: '藏青', value: '#1E3A8A' },
  { label: '米', value: '#D6C6A5' },
] as const;

const HEX_REGEX = /^#[0-9a-f]{6}$/i;

/** Whether a text is a colour as it is stored, "#12AB3C". */
export const isHex = (text: string | null | undefined): text is string => HEX_REGEX.test(text ?? '');

/** The colours by the names that people give them: 红 and 红色. 米 alone is a length. */
const COLOR_SWATCH_MAP = new Map<string, string>(
  QUICK_COLORS.flatMap(({ label, value }) =>
    [label, `${label}色`]
      .filter(name => name !== '米' && name !== '藏青色')
      .map(name => [name, value] as const),
  ),
);

const NO_COLOR = '#E5E7EB';

/** Stands for a colour that nobody has chosen, while one is looked for. */
export const UNKNOWN_COLOR = '#CCCCCC';

/** What a colour looks like: as it was chosen, else as its name or its code says. */
export function resolveColorSwatch(colorName = '', colorCode = '', colorHex = '') {
  const [name, code, hex] = [colorName, colorCode, colorHex].map(text => (text ?? '').trim());
  if (isHex(hex)) return hex;
  return COLOR_SWATCH_MAP.get(name) ?? (isHex(code) ? code : NO_COLOR);
}
