import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { TextField, type TextFieldProps } from '@/components/form/TextField';
import { useNumberEntry } from '@/components/form/useNumberEntry';
import { countingQty, matrixKey } from '@/components/values/QtyMatrix';
import * as Light from '@/platform/lightViews';
import type { AxisItem } from './axis';
import type { QtyGridProps } from './QtyGridProps';

type Props = { grid: QtyGridProps; row: AxisItem<number>; column: AxisItem<number> };

/**
 * One cell of an editable grid. It is a text until somebody enters it: hundreds of text fields would slow
 * down every keystroke in one of them.
 */
export const QtyCell = observer(({ grid, row, column }: Props) => {
  const styles = useStyles(createStyles);
  const [isEntered, setEntered] = useState(false);
  const key = matrixKey(row.id, column.id);
  if (grid.editableKeys && !grid.editableKeys.has(key)) return <Light.Text style={styles.none}>—</Light.Text>;

  const qty = countingQty(grid.qty[key]);
  const hint = countingQty(grid.hints?.[key]) || '';
  const note = grid.notes?.[key];
  const isDisabled = grid.disabled || (grid.isFramed && !hint);
  const isTooLow = !isDisabled && qty < countingQty(grid.minimums?.[key]);
  const field = {
    'aria-label': `${row.name} ${column.name}`,
    style: [styles.field, isDisabled && styles.disabled, isTooLow && styles.tooLow],
  };
  return (
    <>
      {isEntered ? (
        <QtyEntry
          {...field}
          qty={qty}
          most={grid.maximums?.[key]}
          takesFractions={grid.takesFractions}
          placeholder={String(hint)}
          tellsOnLeave={grid.isFramed}
          onEnter={entered => grid.onChange(row.id, column.id, entered)}
          onBlur={() => setEntered(false)}
        />
      ) : (
        <Light.IdleField
          {...field}
          aria-disabled={isDisabled}
          value={String(qty || hint)}
          textStyle={[styles.text, isDisabled && styles.disabledText, !qty && styles.hint]}
          onEnter={() => setEntered(!isDisabled)}
        />
      )}
      {!!note && <Light.Text style={[styles.note, isTooLow && styles.tooLowNote]}>{note}</Light.Text>}
    </>
  );
});

type EntryProps = TextFieldProps & {
  qty: number;
  most?: number;
  takesFractions?: boolean;
  tellsOnLeave?: boolean;
  onEnter: (qty: number | undefined) => void;
};

function QtyEntry({ qty, most, takesFractions, tellsOnLeave, onEnter, onBlur, style, ...field }: EntryProps) {
  const styles = useStyles(createStyles);
  const [untold, setUntold] = useState(qty);
  const entry = useNumberEntry(
    (tellsOnLeave ? untold : qty) || undefined,
    (_, typed) => (tellsOnLeave ? setUntold(typed ?? 0) : onEnter(typed || undefined)),
    typed => (typed < 0 ? undefined : Math.min(takesFractions ? typed : Math.floor(typed), most ?? typed)),
  );
  return (
    <TextField
      {...field}
      {...entry}
      selectTextOnFocus
      autoFocus
      onBlur={event => {
        if (tellsOnLeave && untold !== qty) onEnter(untold || undefined);
        onBlur?.(event);
      }}
      style={[style, styles.text, styles.entry]}
    />
  );
}

const createStyles = ({ colors, radius, text }: AppTheme) =>
  StyleSheet.create({
    none: { ...text.md, color: colors.textDisabled },
    field: {
      alignSelf: 'stretch',
      justifyContent: 'center',
      minHeight: 44,
      backgroundColor: colors.bgInput,
      borderStyle: 'solid',
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.sm,
    },
    disabled: { backgroundColor: colors.bgDisabled },
    tooLow: { borderColor: colors.danger },
    text: { ...text.md, color: colors.textPrimary, textAlign: 'center' },
    disabledText: { color: colors.textSecondary },
    hint: { color: colors.textTertiary },
    entry: { flexGrow: 0, padding: 0 },
    note: { ...text.xs, color: colors.textSecondary, textAlign: 'center' },
    tooLowNote: { color: colors.danger },
  });
