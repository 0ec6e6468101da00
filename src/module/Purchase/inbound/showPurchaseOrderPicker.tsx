import { StyleSheet, Text, View } from 'react-native';
import { PurchaseOrderApi, type PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import type { MaterialType } from '@/api/records';
import { container } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { showPickerModal } from '@/components/picker/showPickerModal';

type Options = {
  title?: string;
  materialType?: MaterialType;
  onSelect: (order: PurchaseOrderVO) => void;
};

const isOpen = ({ status }: PurchaseOrderVO) => status === 'DRAFT' || status === 'RECEIVING';

/** Lets the user choose an order of which something may still arrive. */
export function showPurchaseOrderPicker({ title = '选择采购单', materialType, onSelect }: Options) {
  const api = container.resolve(PurchaseOrderApi);
  return showPickerModal({
    title,
    searchPlaceholder: '搜索单号 / 供应商',
    emptyText: '暂无可选采购单',
    fetchPage: async query => {
      const page = await api.queryPage({ ...query, materialType });
      return { ...page, rows: page.rows.filter(isOpen) };
    },
    renderItem: ({ item }) => <PurchaseOrderRow order={item} />,
    onSelect,
  });
}

function PurchaseOrderRow({ order }: { order: PurchaseOrderVO }) {
  const styles = useStyles(createStyles);
  const { items, receivedQty = 0, totalQty = 0 } = order;
  return (
    <View style={styles.row}>
      <Text style={styles.code}>{order.purchaseOrderCode}</Text>
      <Text style={styles.supplier}>{order.supplierName || '-'}</Text>
      <Text style={styles.progress}>
        {`共 ${items?.length ?? '-'} 项 · 已收 ${receivedQty} / ${totalQty}`}
      </Text>
    </View>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    row: { gap: spacing.xxs },
    code: { ...text.base, fontWeight: fontWeight.semibold, color: colors.primary },
    supplier: { ...text.md, color: colors.textPrimary },
    progress: { ...text.sm, color: colors.textSecondary },
  });
