import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { TickBox } from '@/components/TickBox';
import { Touch } from '@/components/Touch';
import type { MaterialRow } from './materialRow';

/** Ticks a group of rows, or takes their ticks away when all have one. */
export const TickAll = observer(({ rows, label }: { rows: readonly MaterialRow[]; label: string }) => {
  const styles = useStyles(createStyles);
  const isTicked = rows.every(row => row.isTicked);
  const tickAll = () =>
    runInAction(() => {
      for (const row of rows) row.isTicked = !isTicked;
    });
  return (
    <Touch role="checkbox" aria-label="全选" aria-checked={isTicked} onPress={tickAll} style={styles.touch}>
      <TickBox isTicked={isTicked} />
      <Text style={styles.label}>{label}</Text>
    </Touch>
  );
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    touch: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 44 },
    label: { ...text.sm, flexShrink: 1, color: colors.textSecondary },
  });
