import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { useFault } from '@/components/form/FormPlaces';
import { QtyGrid } from '@/components/grid/QtyGrid';
import type { QtyGridProps } from '@/components/grid/QtyGridProps';
import { fillRowToPending, type QtyMatrix, setCellQty } from '@/components/values/QtyMatrix';
import { type SkuLine, skuCells } from './skuCells';

type Props = Pick<QtyGridProps, 'minimums' | 'maximums' | 'disabled'> & {
  title: string;
  /** An `Editor` whose draft holds the quantities. */
  form: { draft: { qty: QtyMatrix }; errors: { qty?: string } };
  /** Other cells than those of these lines take no input; with `maximums`, only those that have one. */
  lines: readonly SkuLine[];
  /** Colours and sizes stand in the order of their ids, not of the lines. */
  isSorted?: boolean;
  /** What is still to come or to go, shown in empty cells. */
  pending: QtyMatrix;
  /** What has come back, told below the cells. */
  received?: QtyMatrix;
  /** What has gone out while something was entered here, told likewise. */
  sentMeanwhile?: QtyMatrix;
  /** Gives every row a button that enters what is pending. */
  canFill?: boolean;
  /** Stands in place of a grid without lines. */
  emptyText: string;
  errorText?: string;
};

const byId = (a: { id: number }, b: { id: number }) => a.id - b.id;

/** Takes the pieces of each colour and size. */
export const SkuQtyCard = observer((props: Props) => {
  const { title, form, lines, isSorted, pending, canFill, emptyText } = props;
  const { minimums, maximums, received = {}, sentMeanwhile = {}, disabled } = props;
  // Nobody can set right what takes no input.
  const errorText = disabled ? undefined : (props.errorText ?? form.errors.qty);
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const place = useFault(!!errorText);
  const { rows, columns, lineAt } = skuCells(lines);
  const notes = [
    ...Object.entries(received).map(([cell, n]) => [cell, t('outsourceOrder.form.received', { n })]),
    ...Object.entries(sentMeanwhile).map(([cell, n]) => [cell, t('outsourceOrder.create.sent', { n })]),
  ];
  const change = (act: () => void) =>
    runInAction(() => {
      act();
      delete form.errors.qty;
    });
  const fillRow = (colorId: number) =>
    change(() => {
      form.draft.qty = fillRowToPending(form.draft.qty, pending, colorId, columns);
    });
  return (
    <View ref={place}>
      <Card title={title}>
        {rows.length ? (
          <QtyGrid
            minimums={minimums}
            maximums={maximums}
            disabled={disabled}
            notes={Object.fromEntries(notes)}
            rows={isSorted ? rows.toSorted(byId) : rows}
            columns={isSorted ? columns.toSorted(byId) : columns}
            qty={form.draft.qty}
            hints={pending}
            editableKeys={new Set(maximums ? Object.keys(maximums) : lineAt.keys())}
            onChange={(colorId, sizeId, qty) =>
              change(() => setCellQty(form.draft.qty, colorId, sizeId, qty))
            }
            onFillRow={canFill ? fillRow : undefined}
            keepNamesInView
          />
        ) : (
          <Text style={styles.empty}>{emptyText}</Text>
        )}
        {!!errorText && (
          <Text role="alert" style={styles.error}>
            {errorText}
          </Text>
        )}
      </Card>
    </View>
  );
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    empty: { ...text.md, padding: spacing.xl, textAlign: 'center', color: colors.textTertiary },
    error: { ...text.sm, paddingHorizontal: spacing.base, paddingVertical: spacing.sm, color: colors.danger },
  });
