import { Text } from 'react-native';
import { InventoryApi, type InventoryStock } from '@/api/InventoryApi';
import { t } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import { useTheme } from '@/app/theme/useTheme';
import { Thumbnail } from '@/components/image/Thumbnail';
import { MaterialHead } from '@/components/material/MaterialHead';
import { materialPictures } from '@/components/material/materialKind';
import { showPickerModal } from '@/components/picker/showPickerModal';
import { withUnit } from '@/components/values/quantity';

type Options = {
  title?: string;
  /** 1 fabric, else accessories. */
  materialType: number;
  fromWarehouseId: number;
  onSelect: (stock: InventoryStock) => void;
};

/** Lets the user choose a colour or size of what lies in a warehouse. */
export function showInventoryStockPicker({ title, materialType, fromWarehouseId, onSelect }: Options) {
  const api = container.resolve(InventoryApi);
  return showPickerModal({
    title: title || t('materialSkuPicker.title'),
    searchPlaceholder: t('materialSkuPicker.searchPlaceholder'),
    emptyText: t('materialSkuPicker.empty'),
    fetchPage: ({ keyword, ...page }) =>
      api.queryInventoryStockPage({
        ...page,
        warehouseType: materialType === 1 ? 'FABRIC' : 'ACCESSORY',
        warehouseId: fromWarehouseId,
        onlyPositiveStock: true,
        materialKeyword: keyword,
      }),
    renderPicture: ({ zvDocCaptions }) => <Thumbnail size={56} pictures={materialPictures(zvDocCaptions)} />,
    renderItem: ({ item }) => <StockSku stock={item} />,
    onSelect,
  });
}

function StockSku({ stock }: { stock: InventoryStock }) {
  const { colors, text } = useTheme();
  const { quantity, unitName } = stock;
  return (
    <MaterialHead
      line={stock}
      end={
        <Text style={[text.md, { color: colors.textSuccess }]}>
          {`${t('materialSkuPicker.availablePrefix')} ${withUnit(quantity ?? 0, unitName)}`}
        </Text>
      }
    />
  );
}
