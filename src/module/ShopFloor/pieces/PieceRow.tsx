import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { TickBox } from '@/components/basic/TickBox';
import { Touch } from '@/components/basic/Touch';

type PieceRowProps = {
  name: ReactNode;
  detail: string;
  isTicked: boolean;
  onTick: () => void;
  /** There is nothing more to do with it. */
  isDone?: boolean;
  /** Stands at the right, outside what ticks the row. */
  end?: ReactNode;
  /** Stands below, in the whole width. */
  children?: ReactNode;
};

/** One piece of a bundle, or a report of one, in a list in which some are ticked. */
export function PieceRow({ name, detail, isTicked, onTick, isDone = false, end, children }: PieceRowProps) {
  const styles = useStyles(createStyles);
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Touch
          role="checkbox"
          aria-checked={isTicked}
          disabled={isDone}
          onPress={onTick}
          style={styles.touchArea}
        >
          <View style={isDone && styles.doneBox}>
            <TickBox isTicked={isTicked} />
          </View>
          <View style={styles.texts}>
            <Text style={[styles.name, isDone && styles.done]}>{name}</Text>
            <Text style={styles.detail}>{detail}</Text>
          </View>
        </Touch>
        {end}
      </View>
      {children}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    row: {
      paddingHorizontal: spacing.base,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.divider,
    },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    touchArea: {
      flex: 1,
      minWidth: 0,
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
    },
    doneBox: { opacity: 0.4 },
    texts: { flex: 1, minWidth: 0 },
    name: { ...text.md, fontWeight: fontWeight.medium, color: colors.textPrimary },
    done: { color: colors.textTertiary },
    detail: { ...text.sm, color: colors.textSecondary },
  });
