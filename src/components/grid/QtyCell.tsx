import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { TextField } from '@/components/form/TextField';
import { useNumberEntry } from '@/components/form/useNumberEntry';
import { parseNumber } from '@/components/number';
import { countingQty, matrixKey } from '@/components/QtyMatrix';
import type { AxisItem } from './axis';
import type { QtyGridProps } from './QtyGridProps';

type Props = { grid: QtyGridProps; row: AxisItem<number>; column: AxisItem<number> };

/** One cell of an editable grid. */
export const QtyCell = observer(({ grid, row, column }: Props) => {
  const styles = useStyles(createStyles);
  const key = matrixKey(row.id, column.id);
  const qty = countingQty(grid.qty[key]);
  const most = grid.maximums?.[key];
  const takeText = (text: string) => {
    const typed = Math.min(parseNumber(text) ?? 0, most ?? Number.POSITIVE_INFINITY);
    const counts = grid.takesFractions || Number.isInteger(typed);
    grid.onChange(row.id, column.id, counts ? typed || undefined : undefined);
  };
  const entry = useNumberEntry(qty || undefined, takeText, most);
  if (grid.editableKeys && !grid.editableKeys.has(key)) return <Text style={styles.none}>—</Text>;

  const hint = countingQty(grid.hints?.[key]);
  const note = grid.notes?.[key];
  const isTooLow = !grid.disabled && qty < countingQty(grid.minimums?.[key]);
  return (
    <>
      <TextField
        {...entry}
        aria-label={`${row.name} ${column.name}`}
        placeholder={hint ? String(hint) : ''}
        readOnly={grid.disabled}
        selectTextOnFocus
        style={[styles.field, grid.disabled && styles.disabled, isTooLow && styles.tooLow]}
      />
      {!!note && <Text style={[styles.note, isTooLow && styles.tooLowNote]}>{note}</Text>}
    </>
  );
});

const createStyles = ({ colors, fonts, radius, text }: AppTheme) =>
  StyleSheet.create({
    none: { ...text.md, color: colors.textDisabled },
    field: {
      alignSelf: 'stretch',
      flexGrow: 0,
      minHeight: 44,
      padding: 0,
      textAlign: 'center',
      fontSize: fonts.md,
      color: colors.textPrimary,
      backgroundColor: colors.bgInput,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.sm,
    },
    disabled: { backgroundColor: colors.bgDisabled, color: colors.textSecondary },
    tooLow: { borderColor: colors.danger },
    note: { ...text.xs, color: colors.textTertiary, textAlign: 'center' },
    tooLowNote: { color: colors.danger },
  });
