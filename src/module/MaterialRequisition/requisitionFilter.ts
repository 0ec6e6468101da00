import type { RequisitionFilter, RequisitionStatus } from '@/api/MaterialRequisitionApi';
import { t } from '@/app/i18n/i18n';
import { today } from '@/components/date/day';
import type { FilterField } from '@/components/filter/filterField';
import { ListFilter } from '@/components/filter/ListFilter';

type MaterialRequisitionFilterValue = Omit<RequisitionFilter, 'materialType' | 'orderCodeLike'>;

const statuses: RequisitionStatus[] = ['ACTIVE', 'CANCELLED'];

const textField = (name: 'productionOrderCode' | 'styleCode' | 'remark') =>
  ({
    key: name,
    type: 'text',
    label: t(`materialRequisitionFilter.${name}`),
    valueKey: `${name}Like`,
    placeholder: t(`materialRequisitionFilter.${name}Placeholder`),
    maxLength: 60,
  }) as const;

const fields = (): FilterField<MaterialRequisitionFilterValue>[] => [
  {
    key: 'requisitionDate',
    type: 'dateRange',
    label: t('materialRequisitionFilter.requisitionDate'),
    startKey: 'requisitionDateStart',
    endKey: 'requisitionDateEnd',
    shortcuts: ['last7', 'last30', 'thisMonth', 'lastMonth'],
    required: true,
  },
  {
    key: 'status',
    type: 'chipGroup',
    label: t('materialRequisitionFilter.status'),
    valueKey: 'status',
    options: statuses.map(value => ({ value, label: t(`materialRequisitionFilter.statusValues.${value}`) })),
  },
  textField('productionOrderCode'),
  textField('styleCode'),
  textField('remark'),
];

export const requisitionFilter = (onChange: () => unknown) =>
  new ListFilter<MaterialRequisitionFilterValue>({
    fields,
    defaults: () => ({ requisitionDateStart: today(-30), requisitionDateEnd: today() }),
    onChange,
  });
