import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Card } from '@/components/basic/Card';
import { today } from '@/components/date/day';
import type { Editor } from '@/components/editor/Editor';
import { DayRow } from '@/components/form/DayRow';
import { FieldRow } from '@/components/form/FieldRow';
import { RemarkRow } from '@/components/form/RemarkRow';
import { TextRow } from '@/components/form/TextRow';
import { MaterialTable } from '@/components/material/MaterialTable';
import { materialNumber } from '@/components/material/materialKind';
import { linesIn } from '@/components/material/materialRow';
import { showMaterialWarehousePicker } from '@/components/picker/showMaterialWarehousePicker';
import { showStaffPicker } from '@/components/picker/showStaffPicker';
import { nameOrId } from '@/components/values/nameOrId';
import { alert } from '@/platform/alert';
import { type InboundDraft, kindOf } from './inboundDraft';

type Props = {
  form: Pick<Editor<InboundDraft>, 'draft' | 'errors' | 'set'>;
  isNew?: boolean;
  /** What has been delivered, as far as it is known. */
  order?: PurchaseOrderVO;
  /** The rows that tell which order has been delivered. */
  children: ReactNode;
};

/** The form of a delivery: where it went, who took it in, and how much of what there was. */
export const DeliveryCards = observer(({ form, isNew = false, order, children }: Props) => {
  const { t } = useI18n();
  const { warehouseId, warehouseName, receiverId, receiverName, items } = form.draft;
  const kind = kindOf(items, order);

  const pickWarehouse = () => {
    if (!items.length) return alert('提示', '请先选择关联采购单，确定物料类型后再选仓库');
    showMaterialWarehousePicker({
      // What nobody names may lie in any of them.
      materialType: kind && materialNumber(kind),
      onSelect: ({ id, name }) => form.set({ warehouseId: id, warehouseName: name }),
    });
  };
  const pickReceiver = () =>
    showStaffPicker({
      title: '选择收货人',
      onSelect: ({ id, name }) => form.set({ receiverId: id, receiverName: name ?? '' }),
    });

  return (
    <>
      <Card title="基本信息">
        {children}
        <FieldRow
          label="入库仓库"
          required
          value={nameOrId(warehouseName, warehouseId)}
          placeholder={t('common.pleaseSelect')}
          errorText={form.errors.warehouseId}
          onPress={pickWarehouse}
        />
        <DayRow
          form={form}
          field="inboundDate"
          label="入库日期"
          placeholder={t('common.pleaseSelect')}
          defaultDay={isNew ? today() : undefined}
        />
        <TextRow form={form} field="supplierOrderNo" label="供应商单号" placeholder="选填" />
        <FieldRow
          label="收货人"
          value={nameOrId(receiverName, receiverId)}
          placeholder={t('common.pleaseSelect')}
          onPress={pickReceiver}
          isLast
        />
      </Card>
      <LinesCard items={items} isNew={isNew} isFabric={kind === 'FABRIC'} />
      <Card>
        <RemarkRow form={form} label="备注" placeholder="选填" maxLength={500} />
      </Card>
    </>
  );
});

type LinesProps = Pick<InboundDraft, 'items'> & { isNew: boolean; isFabric: boolean };

const LinesCard = observer(({ items, isNew, isFabric }: LinesProps) => (
  <Card title={`入库明细 · ${linesIn(items, isNew)} 项`}>
    <MaterialTable
      rows={items}
      nameTitle={isFabric ? '色号' : '颜色'}
      qtyTitle="数量"
      hasPrices
      omitsEmpty={isNew}
    />
  </Card>
));
