import type { StyleDetail } from '@/api/Style';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Card } from '@/components/basic/Card';
import { GridTable } from '@/components/grid/GridTable';
import { sortMatrixAxesByDisorder } from '../axisOrder';

/** The style is made in each of its colours and each of its sizes. */
export function SkuMatrixSection({ style }: { style: StyleDetail }) {
  const { t } = useI18n();
  const colors = sortMatrixAxesByDisorder(style.colorItems);
  const sizes = sortMatrixAxesByDisorder(style.sizeItems);
  if (!colors.length || !sizes.length) return null;
  return (
    <Card
      title={t('styleDetail.skuMatrix.title')}
      titleExtra={t('styleDetail.skuMatrix.count', { color: colors.length, size: sizes.length })}
    >
      <GridTable
        rows={colors}
        columns={sizes}
        corner={t('terms.color')}
        renderCell={() => '✓'}
        keepNamesInView
        hasMarks
      />
    </Card>
  );
}
