import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { useFault } from '@/components/form/FormPlaces';
import { MaterialLine } from '@/components/material/MaterialLine';
import { lineName } from '@/components/material/materialKind';
import { NumberCell } from '@/components/material/NumberCell';
import { RemarkCell } from '@/components/material/RemarkCell';
import type { TransferEditItem } from './transferDraft';

type Props = {
  item: TransferEditItem;
  /** What is wrong with the lines, if it is wrong with this one. */
  error?: string;
  onChange: (item: TransferEditItem, change: Partial<TransferEditItem>) => void;
  onRemove: () => void;
  isLast: boolean;
};

/** How much of a material is sent. */
export const TransferEditItemRow = observer(({ item, error, onChange, onRemove, isLast }: Props) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const row = useFault(!!error);
  const label = t('inventoryTransfer.edit.field.quantity');
  const remark = t('inventoryTransfer.edit.field.itemRemark');
  return (
    <View ref={row}>
      <MaterialLine line={item} pictureSize={72} onRemove={onRemove} isLast={isLast}>
        <View style={styles.entries}>
          <View style={styles.quantity}>
            <Text style={styles.text}>{label}</Text>
            <View style={styles.number}>
              <NumberCell
                label={`${lineName(item)} ${label}`}
                value={item.quantity}
                onChange={(_, quantity = 0) => onChange(item, { quantity })}
              />
            </View>
            {!!item.unitName?.trim() && <Text style={styles.text}>{item.unitName.trim()}</Text>}
          </View>
          <View style={styles.remark}>
            <RemarkCell
              label={`${lineName(item)} ${remark}`}
              placeholder={remark}
              value={item.remark}
              onChange={text => onChange(item, { remark: text })}
            />
          </View>
        </View>
        {!!error && (
          <Text role="alert" style={styles.error}>
            {error}
          </Text>
        )}
      </MaterialLine>
    </View>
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
    error: { ...text.sm, color: colors.danger },
  });
