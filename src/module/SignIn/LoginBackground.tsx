/*
 * Paints the picture behind the sign-in in layers: a ground colour with three radial glows, a
 * layer of dots stretched over the window, and line drawings at fixed places on top. The dot and
 * grid paths are put together once, when the module loads.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { iconPaths } from '@/components/basic/iconPaths';
import { Path, Svg } from '@/platform/svg';
import { LOGIN_BG } from './loginPalette';

/** A glow that fades out at 70 % of its size. */
const glow = (size: string, place: string, color: string, opacity: number) =>
  `radial-gradient(${size} at ${place}, rgba(${color},${opacity}), rgba(${color},0) 70%)`;

/**
 * Nine dots in a 100 by 100 view box, the first being M18 30h.01. So short a stroke shows just its
 * round caps, and the non-scaling stroke keeps them round while the box is stretched.
 */
const dots = [30, 52, 74].flatMap(top => [18, 48, 78].map(left => `M${left} ${top}h.01`)).join('');
/**
 * Five upright and five level lines, 18 apart, make four by four cells. For 18 the part is M18
 * 0v72M0 18h72.
 */
const grid = [0, 18, 36, 54, 72].map(at => `M${at} 0v72M0 ${at}h72`).join('');
const spool =
  'M22 10a14 5 0 1 0 28 0a14 5 0 1 0-28 0M28 16L12 130a24 7 0 0 0 48 0L44 16M25 38q11 6 22 0M22 60q14 7 28 0M19 82q17 8 34 0M16 104q20 9 40 0';

/**
 * The size is in the units of the path, and scale enlarges the drawing: 24 by 5 gives 120. The
 * stroke is divided by scale, 0.24 units here, so it comes out 1.2 thick on each motif.
 */
type Motif = { path: string; size: [number, number]; place: ViewStyle; opacity: number; scale?: number };

/**
 * The path also serves as the React key, so no two motifs may share one.
 */
const motifs: Motif[] = [
  { path: iconPaths.settings, size: [24, 24], scale: 5, place: { top: 76, right: -24 }, opacity: 0.09 },
  { path: spool, size: [72, 144], place: { bottom: 84, right: 20 }, opacity: 0.09 },
  { path: grid, size: [72, 72], place: { bottom: 96, left: 20 }, opacity: 0.06 },
];

/** Factory motifs behind the sign-in. They follow the window's size and take no touches. */
export const LoginBackground = () => (
  <View style={styles.picture} pointerEvents="none" aria-hidden>
    <Svg
      width="100%"
      height="100%"
      viewBox="0 0 100 100"
      preserveAspectRatio="none"
      stroke="rgba(147,197,253,0.18)"
      strokeWidth={3}
      strokeLinecap="round"
    >
      <Path d={dots} vectorEffect="non-scaling-stroke" />
    </Svg>
    {motifs.map(({ path, size: [width, height], scale = 1, place, opacity }) => (
      <Svg
        key={path}
        width={width * scale}
        height={height * scale}
        viewBox={`0 0 ${width} ${height}`}
        fill="none"
        stroke="white"
        strokeWidth={1.2 / scale}
        opacity={opacity}
        style={{ position: 'absolute', overflow: 'visible', ...place }}
      >
        <Path d={path} />
      </Svg>
    ))}
  </View>
);

/**
 * Hidden overflow cuts off the motif that hangs 24 over the right edge. The glow colours are bare
 * channel triples, as glow puts them into rgba() itself.
 */
const styles = StyleSheet.create({
  picture: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    backgroundColor: LOGIN_BG,
    backgroundImage: [
      glow('circle 130px', '18% 9%', '22,119,255', 0.38),
      glow('circle 100px', '90% 15%', '56,158,255', 0.22),
      glow('ellipse 120px 80px', '20% 87%', '9,88,217', 0.28),
    ].join(', '),
  },
});
