/** Degrees on the colour wheel. Beside them stands grey, which has none. */
export const KEY_HUES = [0, 20, 40, 60, 100, 140, 170, 200, 220, 260, 285, 320] as const;

const GRAYSCALE = ['#FFFFFF', '#E5E7EB', '#D1D5DB', '#9CA3AF', '#6B7280', '#4B5563', '#374151', '#111827'];

/** Rows of shades from light to dark; the saturations of each grow to the right. */
const SHADES: [lightness: number, saturations: number[]][] = [
  [82, [5, 25, 50, 75, 95]],
  [62, [15, 40, 65, 82, 100]],
  [44, [30, 55, 75, 90, 100]],
  [26, [40, 60, 75, 88, 100]],
];

/** "#FF5500" for 20, 100, 50. */
export function hslToHex(hue: number, saturation: number, lightness: number) {
  const l = lightness / 100;
  const a = (saturation / 100) * Math.min(l, 1 - l);
  const channel = (n: number) => {
    const k = (n + hue / 30) % 12;
    const value = l - a * Math.max(-1, Math.min(k - 3, 9 - k, 1));
    // Without the noise of the calculation, which would round halves down.
    return Math.round(Number((value * 255).toFixed(6)))
      .toString(16)
      .padStart(2, '0');
  };
  return `#${channel(0)}${channel(8)}${channel(4)}`.toUpperCase();
}

export const generateShades = (hue: number) =>
  SHADES.flatMap(([lightness, saturations]) =>
    saturations.map(saturation => hslToHex(hue, saturation, lightness)),
  );

/** The shades of a hue, or the greys. */
export const shadesOf = (hue: number | undefined) => (hue === undefined ? GRAYSCALE : generateShades(hue));
