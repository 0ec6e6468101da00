import type { StyleBom } from '@/api/Style';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Card } from '@/components/basic/Card';
import { GridTable } from '@/components/grid/GridTable';
import { buildPivot, type SizeSpecPivotRow } from './buildPivot';
import { Note } from './Note';

type Column = { id: string; name: string; read: (row: SizeSpecPivotRow) => unknown };

/** How long and wide the garment is in each size. */
export function SizeSpecTab({ bom }: { bom?: StyleBom }) {
  const { t } = useI18n();
  const { rows, sizeColumns } = buildPivot(bom?.sizeSpecs);
  if (!rows.length) return <Note text={t('common.noData')} />;
  const columns: Column[] = [
    { id: '/method', name: t('styleDetail.sizeSpec.measureMethodCol'), read: row => row.measureMethod },
    { id: '/tolerance', name: t('styleDetail.sizeSpec.toleranceCol'), read: row => row.tolerance },
    { id: '/grading', name: t('styleDetail.sizeSpec.gradingCol'), read: row => row.grading },
    ...sizeColumns.map(size => ({
      id: size,
      name: size,
      read: (row: SizeSpecPivotRow) => row.values.get(size),
    })),
  ];
  return (
    <Card title={t('styleDetail.tabs.spec')}>
      <GridTable
        rows={rows.map(row => ({ ...row, id: row.positionName, name: row.positionName }))}
        columns={columns}
        corner={t('styleDetail.sizeSpec.positionCol')}
        renderCell={(row, { read }) => String(read(row) ?? '') || '—'}
        keepNamesInView
      />
    </Card>
  );
}
