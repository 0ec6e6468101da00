import { StyleSheet, Text, View } from 'react-native';
import type { Fabric } from '@/api/Material';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { fromZvDocCaptions } from '@/components/image/captions';
import type { StatusCardProps } from '@/components/statusList/StatusCard';
import { FabricColor } from '../color/FabricColor';
import { activeColors, boughtIn, getPriceRange, widthText } from '../fabricFacts';
import { MaterialCard } from './MaterialCard';

const SHOWN = 2;

type Props = Omit<StatusCardProps, 'title' | 'children'> & { fabric: Fabric };

export function FabricCard({ fabric, ...card }: Props) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const colors = activeColors(fabric);
  const price = getPriceRange(colors);
  const unit = boughtIn(fabric);
  return (
    <MaterialCard
      {...card}
      material={fabric}
      pictures={fromZvDocCaptions(fabric.zvDocCaptions, 'imgIds')}
      facts={[fabric.categoryName, widthText(fabric.width, t), fabric.supplierName]}
    >
      <View style={styles.colors}>
        {colors.slice(0, SHOWN).map(sku => (
          <FabricColor key={sku.id} sku={sku} />
        ))}
        {colors.length > SHOWN && <Text style={styles.more}>{`+${colors.length - SHOWN}`}</Text>}
        {!colors.length && <Text style={styles.more}>-</Text>}
      </View>
      {!!price && (
        <Text style={styles.price}>{t('fabricList.card.currency') + price + (unit ? `/${unit}` : '')}</Text>
      )}
    </MaterialCard>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    colors: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      flexShrink: 1,
      columnGap: spacing.sm,
    },
    more: { ...text.sm, color: colors.textTertiary },
    price: { ...text.md, marginLeft: 'auto', fontWeight: fontWeight.semibold, color: colors.textPrimary },
  });
