import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ProgressBar } from '@/components/basic/ProgressBar';
import { RoundMark } from '@/components/basic/RoundMark';
import { StatusTag, type Tone } from '@/components/basic/StatusTag';

type Props = {
  /** Its place in the order of steps, or a sign. */
  mark: string | number;
  name: string;
  /** Stands beside the name. */
  tag?: ReactNode;
  status: string;
  tone: Tone;
  /** Of the mark and the progress bar. */
  color: string;
  /** The ground of the mark, pale; that of `color`, unless given. */
  markColor?: string;
  ratio: number;
  /** The progress in figures. */
  progress: string;
  /** Who did it, and when. */
  foot?: string;
  isFirst: boolean;
};

/** One of the steps that an order or a bundle goes through. */
export function StepRow(props: Props) {
  const { mark, name, tag, status, tone, color, markColor = color, ratio, progress, foot, isFirst } = props;
  const styles = useStyles(createStyles);
  return (
    <View style={[styles.step, !isFirst && styles.divided]}>
      <View style={styles.line}>
        <RoundMark label={mark} color={color} backgroundColor={`${markColor}1A`} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {tag}
        <View style={styles.status}>
          <StatusTag tone={tone} label={status} dot />
        </View>
      </View>
      <View style={styles.line}>
        <ProgressBar ratio={ratio} color={color} height={5} style={styles.bar} />
        <Text style={styles.progress}>{progress}</Text>
      </View>
      {!!foot && (
        <Text numberOfLines={1} style={styles.foot}>
          {foot}
        </Text>
      )}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    step: { gap: spacing.sm, marginHorizontal: spacing.base, paddingVertical: spacing.md },
    divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.divider },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    name: { ...text.md, flexShrink: 1, fontWeight: fontWeight.medium, color: colors.textPrimary },
    status: { marginLeft: 'auto' },
    bar: { flex: 1 },
    progress: { ...text.sm, color: colors.textSecondary },
    foot: { ...text.sm, color: colors.textTertiary },
  });
