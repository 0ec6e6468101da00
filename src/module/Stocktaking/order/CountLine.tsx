/*
 * Draws one material of a stocktaking count with its book quantity, the counted quantity, the
 * difference and a remark. The component keeps no state: what is typed goes to the store through
 * `setCount` and `setRemark`, and the observed values bring the line up to date. Removing a line
 * asks the user first.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Figure, Figures } from '@/components/material/Figures';
import { MaterialLine } from '@/components/material/MaterialLine';
import { skuText } from '@/components/material/materialKind';
import { NumberCell } from '@/components/material/NumberCell';
import { RemarkCell } from '@/components/material/RemarkCell';
import { confirm } from '@/components/message/confirm';
import * as Light from '@/platform/lightViews';
import { differenceColor, qtyText, signedQty } from '../difference';
import type { Count, StocktakingOrderEditStore } from './StocktakingOrderEditStore';

type Props = {
  store: StocktakingOrderEditStore;
  /**
   * Serves as the handle of the line: the store is given this object to look up, change or remove
   * it.
   */
  item: Count;
  /** Leads the user to its quantity. */
  call?: object;
  isLast: boolean;
};

/** One line of a count, to fill in. It redraws alone when something is typed into it. */
export const CountLine = observer(({ store, item, call, isLast }: Props) => {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  // The item holds what the user enters, while the codes, names and book quantity come from this
  // material.
  const line = store.materials.of(item);
  // May be undefined, which is drawn as "-" in the tertiary colour, the same colour as for 0. A
  // difference of 5 reads "+5".
  const difference = store.differenceOf(item);
  // Goes into the labels of both cells, so that the inputs of one line can be told from those of
  // another. Absent parts are dropped.
  const name = [line.materialCode, line.materialName, skuText(line)].filter(Boolean).join(' ');
  const remove = async () => {
    const question = {
      title: t('stocktaking.order.confirm.deleteItemTitle'),
      message: t('stocktaking.order.confirm.deleteItemMessage'),
      isDangerous: true,
    };
    // The store is touched only after the user has agreed; a refusal leaves the line as it was.
    if (await confirm(question)) store.remove(item);
  };
  // The error of the items is one message for the whole count, so it is shown only at lines with a
  // negative quantity. When the number cell reports no quantity, 0 is stored, which keeps
  // `countQty` a number.
  return (
    <MaterialLine
      line={line}
      errorText={item.countQty < 0 ? store.editor.errors.items : undefined}
      onRemove={remove}
      isLast={isLast}
    >
      <Figures>
        <Figure label={t('stocktaking.order.edit.bookQty')} value={qtyText(line.bookQty)} />
        <Figure label={t('stocktaking.order.edit.countQty')}>
          <NumberCell
            label={`${name} ${t('stocktaking.order.edit.countQty')}`}
            value={item.countQty}
            onChange={(_, qty = 0) => store.setCount(item, qty)}
            call={call}
          />
        </Figure>
        <Figure
          label={t('stocktaking.order.edit.diffQty')}
          value={signedQty(difference)}
          color={differenceColor(difference, colors)}
        />
      </Figures>
      <Light.View style={styles.remark}>
        <Light.Text style={styles.label}>{t('stocktaking.order.edit.itemRemark')}</Light.Text>
        <Light.View style={styles.entry}>
          <RemarkCell
            label={`${name} ${t('stocktaking.order.edit.itemRemark')}`}
            value={item.remark}
            onChange={remark => store.setRemark(item, remark)}
            placeholder={t('stocktaking.order.edit.itemRemarkPlaceholder')}
          />
        </Light.View>
      </Light.View>
    </MaterialLine>
  );
});

/**
 * `entry` lets the remark fill the width that its label leaves.
 */
const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    remark: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    label: { ...text.sm, color: colors.textSecondary },
    entry: { flex: 1 },
  });
