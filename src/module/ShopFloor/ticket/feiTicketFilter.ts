import type { FeiTicketQuery, FeiTicketStatus } from '@/api/FeiTicketApi';
import { t } from '@/app/i18n/i18n';
import { today } from '@/components/date/day';
import type { FilterField } from '@/components/filter/filterField';
import { ListFilter } from '@/components/filter/ListFilter';

const STATUSES: FeiTicketStatus[] = ['PENDING', 'IN_PROGRESS', 'COMPLETED', 'SCRAPPED'];
const texts = ['styleKeyword', 'orderCode', 'ticketCode'] as const;

/** The days are those on which the production orders were made. */
type FeiTicketFilterValue = Pick<
  FeiTicketQuery,
  (typeof texts)[number] | 'statusList' | 'isDissolved' | 'orderCreatedDateStart' | 'orderCreatedDateEnd'
>;

const fields = (): FilterField<FeiTicketFilterValue>[] => [
  {
    key: 'orderCreatedDate',
    type: 'dateRange',
    group: 'date',
    label: t('feiTicketFilter.orderCreatedDate'),
    startKey: 'orderCreatedDateStart',
    endKey: 'orderCreatedDateEnd',
    shortcuts: ['last7', 'last30', 'thisMonth', 'lastMonth'],
    required: true,
  },
  {
    key: 'status',
    type: 'chipGroup',
    group: 'status',
    label: t('feiTicketFilter.status'),
    valueKey: 'statusList',
    multiple: true,
    options: STATUSES.map(value => ({ value, label: t(`feiTicketFilter.statusValues.${value}`) })),
  },
  {
    key: 'isDissolved',
    type: 'chipGroup',
    group: 'status',
    label: t('feiTicketFilter.dissolved'),
    valueKey: 'isDissolved',
    options: [
      { value: 1, label: t('feiTicketFilter.dissolvedValues.dissolved') },
      { value: 0, label: t('feiTicketFilter.dissolvedValues.notDissolved') },
    ],
  },
  ...texts.map(key => ({
    key,
    type: 'text' as const,
    label: t(`feiTicketFilter.${key}`),
    valueKey: key,
    placeholder: t(`feiTicketFilter.${key}Placeholder`),
    maxLength: 60,
  })),
];

/** The earliest day that can be picked. */
const firstDay = () => `${new Date().getFullYear() - 10}-01-01`;

/** `isOfOneOrder` tells whether the list shows the tickets of one order, which may be of any age. */
export const feiTicketFilter = (isOfOneOrder: () => boolean, onChange: () => unknown) =>
  new ListFilter<FeiTicketFilterValue>({
    fields,
    defaults: () => ({
      orderCreatedDateStart: isOfOneOrder() ? firstDay() : today(-90),
      orderCreatedDateEnd: today(),
    }),
    onChange,
  });
