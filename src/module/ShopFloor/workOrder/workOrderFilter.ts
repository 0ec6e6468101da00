import type { WorkOrderQuery } from '@/api/WorkOrderApi';
import { t } from '@/app/i18n/i18n';
import { today } from '@/components/date/day';
import type { FilterField } from '@/components/filter/filterField';
import { ListFilter } from '@/components/filter/ListFilter';

const texts = ['styleCode', 'styleName', 'workerName', 'productionOrderNo', 'workOrderCode'] as const;

/** The days are those on which workers took their work. */
type WorkOrderFilterValue = Pick<
  WorkOrderQuery,
  (typeof texts)[number] | 'receiveTimeStart' | 'receiveTimeEnd'
>;

const defaults = (): WorkOrderFilterValue => ({ receiveTimeStart: today(-30), receiveTimeEnd: today() });

const fields = (): FilterField<WorkOrderFilterValue>[] => [
  {
    key: 'receiveTime',
    type: 'dateRange',
    group: 'date',
    label: t('workOrderFilter.receiveTime'),
    startKey: 'receiveTimeStart',
    endKey: 'receiveTimeEnd',
    shortcuts: ['last7', 'last30', 'thisMonth', 'lastMonth'],
  },
  ...texts.map(key => ({
    key,
    type: 'text' as const,
    label: t(`workOrderFilter.${key}`),
    valueKey: key,
    placeholder: t(`workOrderFilter.${key}Placeholder`),
    maxLength: 60,
  })),
];

export const workOrderFilter = (onChange: () => unknown) =>
  new ListFilter<WorkOrderFilterValue>({ fields, defaults, onChange });
