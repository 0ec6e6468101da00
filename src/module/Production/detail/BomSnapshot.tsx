import { StyleSheet, Text, View } from 'react-native';
import type { MaterialItem, ProductionOrder } from '@/api/ProductionOrder';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { IconText } from '@/components/basic/IconText';
import { fromZvDocCaptions } from '@/components/image/captions';
import { Thumbnail } from '@/components/image/Thumbnail';
import { materialTypeText } from '@/components/material/materialKind';
import { qtyOf } from '@/components/values/quantity';
import { consumptionText, materialsOf, neededQty } from './consumption';

const groups = [
  { type: 'FABRIC', color: 'primary' },
  { type: 'ACCESSORY', color: 'accentPurple' },
] as const;

/** The materials of an order, as its style had them when it was placed. */
export function BomSnapshot({ order }: { order: ProductionOrder }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <>
      <View style={styles.tip}>
        <IconText
          icon="info"
          text="BOM 快照：下单时冻结，后续款号 BOM 变更不影响本单"
          style={styles.tipText}
        />
      </View>
      {groups.map(({ type, color }) => {
        const items = materialsOf(order.materialItems ?? [], type);
        if (items.length === 0) return null;
        return (
          <Card key={type} title={materialTypeText(type)} titleExtra={`${items.length} 项`}>
            {items.map((item, at) => (
              <View key={item.id} style={[styles.row, at > 0 && styles.divided]}>
                <Material item={item} orderedQty={qtyOf(order.totalQty)} color={colors[color]} />
              </View>
            ))}
          </Card>
        );
      })}
    </>
  );
}

type MaterialProps = { item: MaterialItem; orderedQty: number; color: string };

function Material({ item, orderedQty, color }: MaterialProps) {
  const styles = useStyles(createStyles);
  return (
    <View style={styles.material}>
      <Thumbnail size={48} pictures={fromZvDocCaptions(item.zvDocCaptions, 'centerDocIds')} disableBrowser />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          <Text style={[styles.code, { color }]}>{item.materialCode}</Text> {item.materialName || '-'}
        </Text>
        <Text style={styles.fact}>{consumptionText(item)}</Text>
      </View>
      {orderedQty > 0 && (
        <Text style={styles.fact}>
          需 <Text style={styles.needed}>{neededQty(item, orderedQty)}</Text>
        </Text>
      )}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    tip: {
      marginHorizontal: spacing.base,
      marginTop: spacing.md,
      padding: spacing.md,
      borderRadius: radius.md,
      backgroundColor: colors.warningLight,
    },
    tipText: { ...text.sm, color: colors.textWarning },
    row: { marginHorizontal: spacing.base },
    divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.divider },
    material: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.md,
    },
    texts: { flex: 1, gap: spacing.xs },
    name: { ...text.md, color: colors.textPrimary },
    code: { fontWeight: fontWeight.semibold },
    fact: { ...text.sm, color: colors.textSecondary },
    needed: { ...text.md, fontWeight: fontWeight.semibold, color: colors.textPrimary },
  });
