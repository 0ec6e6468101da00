/*
 * Opens a sheet for one stock card: a head with its total, then the rows behind it. Finished goods
 * become a table of colours against sizes; fabric and accessories get a line per row with quantity
 * and unit. It works on the card handed over and fetches nothing itself.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { InventoryStock } from '@/api/InventoryApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { EmptyView } from '@/components/basic/EmptyView';
import { GridTable } from '@/components/grid/GridTable';
import { MaterialHead, Sku } from '@/components/material/MaterialHead';
import { dotColor } from '@/components/material/materialKind';
import { Sheet, showSheet } from '@/components/overlay/Sheet';
import { withUnit } from '@/components/values/quantity';
import type { StockTab } from './StockTab';
import { colorSizeMatrix, formatQuantity, type StockCard } from './stockCards';

/**
 * The two fields reach the sheet by spreading the object, so they must be its own properties: a
 * getter on the prototype of `StockTab` would not be copied.
 */
type Kind = Pick<StockTab, 'kind' | 'unit'>;

/** Shows what lies there by colour and size. */
export const showInventoryDetail = (card: StockCard, kind: Kind) =>
  showSheet(<InventoryDetail card={card} {...kind} />);

function InventoryDetail({ card, kind, unit }: Kind & { card: StockCard }) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  return (
    <Sheet title={t('inventoryQuery.detailModal.title')} isTall>
      <View style={styles.head}>
        <MaterialHead
          line={card}
          pictureSize={60}
          isGroup
          note={card.warehouseName}
          end={withUnit(card.totalQuantity, card.unitName)}
        />
      </View>
      {kind === 'finished' ? (
        <ColorSizeMatrix skus={card.skus} />
      ) : (
        card.skus.map(sku => (
          <View key={sku.id} style={styles.line}>
            <Sku
              line={{ colorHex: dotColor(kind, sku.colorHex) }}
              text={kind === 'fabric' ? fabricColor(sku) : accessoryKind(sku)}
            />
            <Text style={styles.quantity}>
              {withUnit(formatQuantity(sku.quantity), sku.unitName || unit)}
            </Text>
          </View>
        ))
      )}
    </Sheet>
  );
}

/**
 * With the code `K01` and no name it reads `(K01)`: the default keeps the word `undefined` out,
 * and `trim` takes off the leading space.
 */
const fabricColor = ({ colorName = '', colorCode }: InventoryStock) =>
  (colorCode ? `${colorName} (${colorCode})` : colorName).trim();

/**
 * Drops whichever part is missing, so no separator stands alone: `红` and `5mm` give `红 · 5mm`, the
 * spec by itself `5mm`.
 */
const accessoryKind = ({ colorName, spec }: InventoryStock) => [colorName, spec].filter(Boolean).join(' · ');

/**
 * Shows the quantities without a unit. A pair of colour and size that no row has reads 0.
 */
function ColorSizeMatrix({ skus }: Pick<StockCard, 'skus'>) {
  const { t } = useI18n();
  const { colors, sizes, quantity } = colorSizeMatrix(skus);
  // Colours alone are not enough: rows without a `spec` add no size, and a table without columns
  // would have no cell to show a quantity in.
  if (!colors.length || !sizes.length) return <EmptyView title={t('inventoryQuery.matrix.empty')} />;
  // The name doubles as the id, which is why `renderCell` can hand the ids straight to `quantity`.
  // It also means that names must not repeat within an axis.
  const axis = (names: string[]) => names.map(name => ({ id: name, name }));
  return (
    <GridTable
      rows={axis(colors)}
      columns={axis(sizes)}
      renderCell={(color, size) => quantity(color.id, size.id)}
      keepNamesInView
    />
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    head: { paddingHorizontal: spacing.base, paddingBottom: spacing.md },
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.md,
      minHeight: 40,
      marginHorizontal: spacing.base,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.divider,
    },
    quantity: { ...text.md, color: colors.textPrimary, fontVariant: ['tabular-nums'] },
  });
