import { useState } from 'react';
import { Button } from '@/components/basic/Button';
import { LabelValue } from '@/components/basic/LabelValue';
import type { FilterField } from '@/components/filter/filterField';
import { showFilterModal } from '@/components/filter/showFilterModal';
import { Shelf, State } from './Shelf';

type OrderFilter = {
  startDate?: string;
  endDate?: string;
  dueFrom?: string;
  dueTo?: string;
  status?: string[];
  kind?: number;
  factoryId?: number;
  factoryName?: string;
  code?: string;
};

const schema: FilterField<OrderFilter>[] = [
  {
    key: 'ordered',
    type: 'dateRange',
    group: 'date',
    label: '下单日期 Order date',
    startKey: 'startDate',
    endKey: 'endDate',
    shortcuts: ['today', 'yesterday', 'last7', 'last30', 'thisMonth', 'lastMonth'],
  },
  {
    key: 'due',
    type: 'dateRange',
    group: 'date',
    label: '交期 Due',
    startKey: 'dueFrom',
    endKey: 'dueTo',
    required: true,
  },
  {
    key: 'status',
    type: 'chipGroup',
    label: '状态 Status',
    valueKey: 'status',
    multiple: true,
    options: ['草稿 Draft', '生产中 In production', '已完成 Completed'].map(label => ({
      label,
      value: label,
    })),
  },
  {
    key: 'kind',
    type: 'chipGroup',
    label: '类型 Kind',
    valueKey: 'kind',
    options: [
      { label: '面料 Fabric', value: 1 },
      { label: '辅料 Accessory', value: 2 },
    ],
  },
  {
    key: 'factory',
    type: 'picker',
    group: 'more',
    label: '加工厂 Factory',
    valueKey: 'factoryId',
    nameKey: 'factoryName',
    open: (_current, pick) => pick({ value: 7, name: '宏达制衣 Hongda' }),
  },
  { key: 'code', type: 'text', group: 'more', label: '单号 Code', valueKey: 'code', maxLength: 6 },
];

export function FilterPieces() {
  const [filter, setFilter] = useState<OrderFilter>({ dueFrom: '2024-03-01', status: ['草稿 Draft'] });
  return (
    <Shelf>
      <State name="Filter sheet">
        <LabelValue label="Confirmed" value={JSON.stringify(filter)} />
        <Button
          label="Show the filter"
          onPress={() =>
            showFilterModal({ schema, initialValue: filter, resetValue: { kind: 1 }, onConfirm: setFilter })
          }
        />
      </State>
    </Shelf>
  );
}
