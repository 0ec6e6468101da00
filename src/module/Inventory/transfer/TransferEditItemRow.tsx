import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { MaterialLine } from '@/components/material/MaterialLine';
import { lineName } from '@/components/material/materialKind';
import { NumberCell } from '@/components/material/NumberCell';
import { RemarkCell } from '@/components/material/RemarkCell';
import type { InventoryTransferEditStore } from './InventoryTransferEditStore';
import type { TransferEditItem } from './transferDraft';

type Props = {
  store: InventoryTransferEditStore;
  item: TransferEditItem;
  /** Leads the user to its quantity. */
  call?: object;
  isLast: boolean;
};

/** How much of a material is sent. */
export const TransferEditItemRow = observer(({ store, item, call, isLast }: Props) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const label = t('inventoryTransfer.edit.field.quantity');
  const remark = t('inventoryTransfer.edit.field.itemRemark');
  return (
    <MaterialLine
      line={item}
      pictureSize={72}
      errorText={item.quantity > 0 ? undefined : store.editor.errors.items}
      onRemove={() => store.removeItem(item.key)}
      isLast={isLast}
    >
      <View style={styles.entries}>
        <View style={styles.quantity}>
          <Text style={styles.text}>{label}</Text>
          <View style={styles.number}>
            <NumberCell
              label={`${lineName(item)} ${label}`}
              value={item.quantity}
              onChange={(_, quantity = 0) => store.changeItem(item, { quantity })}
              call={call}
            />
          </View>
          {!!item.unitName?.trim() && <Text style={styles.text}>{item.unitName.trim()}</Text>}
        </View>
        <View style={styles.remark}>
          <RemarkCell
            label={`${lineName(item)} ${remark}`}
            placeholder={remark}
            value={item.remark}
            onChange={text => store.changeItem(item, { remark: text })}
          />
        </View>
      </View>
    </MaterialLine>
  );
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    // The remark goes under the quantity where it finds no room beside it.
    entries: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    quantity: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    number: { width: 88 },
    remark: { flexGrow: 1, flexBasis: 120 },
    text: { ...text.md, color: colors.textSecondary },
  });
