import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import * as Light from '@/platform/lightViews';

const tones = {
  primary: 'textLink',
  success: 'textSuccess',
  warning: 'textWarning',
  danger: 'textDanger',
  purple: 'accentPurple',
  neutral: 'accentNeutral',
} as const;

export type Tone = keyof typeof tones;

/** On dark cards the theme's own purple is too dark to be read. */
const PURPLE_ON_DARK = '#A78BFA';

/** A status word on a pale ground of its own colour. */
export function StatusTag({ tone, label, dot = false }: { tone: Tone; label: string; dot?: boolean }) {
  const styles = useStyles(createStyles);
  const { colors, isDark } = useTheme();
  const color = isDark && tone === 'purple' ? PURPLE_ON_DARK : colors[tones[tone]];
  return (
    <Light.View style={[styles.tag, { backgroundColor: `${color}1A` }]}>
      {dot && <Light.View style={[styles.dot, { backgroundColor: color }]} />}
      <Light.Text style={[styles.label, { color }]}>{label}</Light.Text>
    </Light.View>
  );
}

const createStyles = ({ fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    tag: {
      maxWidth: '100%',
      minHeight: 22,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.sm,
      paddingVertical: spacing.xxs,
      borderRadius: radius.full,
    },
    dot: { width: 6, height: 6, borderRadius: 3 },
    label: { ...text.sm, flexShrink: 1, fontWeight: fontWeight.medium },
  });
