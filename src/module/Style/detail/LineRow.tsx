import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

type Props = {
  /** Stands before the title. */
  mark?: ReactNode;
  title: string;
  note?: string;
  /** Stands at the right, with a second line under it. */
  end?: string;
  endNote?: string;
  isLast: boolean;
};

/** A line of a style's materials or steps. */
export function LineRow({ mark, title, note, end, endNote, isLast }: Props) {
  const styles = useStyles(createStyles);
  return (
    <View style={[styles.row, isLast && styles.last]}>
      {mark}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {title || '—'}
        </Text>
        {!!note && (
          <Text numberOfLines={2} style={styles.note}>
            {note}
          </Text>
        )}
      </View>
      {(!!end || !!endNote) && (
        <View style={styles.end}>
          {!!end && <Text style={styles.figure}>{end}</Text>}
          {!!endNote && <Text style={styles.note}>{endNote}</Text>}
        </View>
      )}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      marginHorizontal: spacing.base,
      paddingVertical: spacing.md,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.border,
    },
    last: { borderBottomWidth: 0 },
    texts: { flex: 1, minWidth: 0, gap: spacing.xs },
    title: { ...text.md, color: colors.textPrimary },
    note: { ...text.sm, color: colors.textSecondary },
    end: { maxWidth: '40%', alignItems: 'flex-end', gap: spacing.xs },
    figure: { ...text.md, fontWeight: fontWeight.semibold, textAlign: 'right', color: colors.textPrimary },
  });
