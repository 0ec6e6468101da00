import { StyleSheet, Text } from 'react-native';
import type { StocktakingOrderItemVO } from '@/api/StocktakingApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { BillLines } from '@/components/material/BillLines';
import { Figure, Figures } from '@/components/material/Figures';
import { MaterialLine } from '@/components/material/MaterialLine';
import { differenceColor, differenceText } from '../difference';

/** What was counted, line by line, as the server has it. */
export function CountedItems({ items }: { items: StocktakingOrderItemVO[] }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  return (
    <Card title={t('stocktaking.order.detail.sectionItems')}>
      {items.length === 0 && <Text style={styles.empty}>{t('stocktaking.common.empty')}</Text>}
      <BillLines
        lines={items}
        keyOf={({ id }) => id}
        renderLine={(item, isLast) => (
          <MaterialLine line={item} note={item.remark} isLast={isLast}>
            <Figures>
              <Figure label={t('stocktaking.order.edit.bookQty')} value={item.bookQty} />
              <Figure label={t('stocktaking.order.edit.countQty')} value={item.countQty} />
              <Figure
                label={t('stocktaking.order.edit.diffQty')}
                value={differenceText(item.diffQty)}
                color={differenceColor(item.diffQty, colors)}
              />
            </Figures>
          </MaterialLine>
        )}
      />
    </Card>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    empty: { ...text.md, padding: spacing.lg, textAlign: 'center', color: colors.textTertiary },
  });
