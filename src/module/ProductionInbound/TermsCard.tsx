import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { TextKey } from '@/app/i18n/i18n';
import { Card } from '@/components/basic/Card';
import { today } from '@/components/date/day';
import type { Editor } from '@/components/editor/Editor';
import { DayRow } from '@/components/form/DayRow';
import { FieldRow } from '@/components/form/FieldRow';
import { RemarkRow } from '@/components/form/RemarkRow';
import { showFinishedWarehousePicker } from '@/components/picker/showFinishedWarehousePicker';
import { showStaffPicker } from '@/components/picker/showStaffPicker';
import { nameOrId } from '@/components/values/nameOrId';
import type { InboundTerms } from './terms';

const texts = {
  one: {
    title: 'productionInbound.formSection',
    warehouse: 'productionInbound.warehouse',
    noWarehouse: 'productionInbound.warehousePlaceholder',
    pickWarehouse: 'productionInbound.selectWarehouse',
    date: 'productionInbound.inboundDate',
    pickDate: 'productionInbound.selectDate',
    staff: 'productionInbound.inboundUser',
    noStaff: 'productionInbound.staffPlaceholder',
    pickStaff: 'productionInbound.selectStaff',
    remark: 'terms.remark',
    noRemark: 'common.optional',
  },
  batch: {
    title: 'productionInbound.summary.formSection',
    warehouse: 'productionInbound.summary.warehouse',
    noWarehouse: 'productionInbound.summary.warehousePlaceholder',
    pickWarehouse: 'productionInbound.summary.warehousePickerTitle',
    date: 'productionInbound.summary.inboundDate',
    pickDate: 'productionInbound.summary.datePickerTitle',
    staff: 'productionInbound.summary.inboundUser',
    noStaff: 'productionInbound.summary.staffPlaceholder',
    pickStaff: 'productionInbound.summary.staffPickerTitle',
    remark: 'productionInbound.summary.remark',
    noRemark: 'productionInbound.summary.remarkPlaceholder',
  },
} as const satisfies Record<string, Record<string, TextKey>>;

type Props = { form: Pick<Editor<InboundTerms>, 'draft' | 'errors' | 'set'>; of: keyof typeof texts };

export const TermsCard = observer(({ form, of }: Props) => {
  const { t } = useI18n();
  const text = texts[of];
  return (
    <Card title={t(text.title)}>
      <FieldRow
        label={t(text.warehouse)}
        required
        value={form.draft.warehouseName}
        placeholder={t(text.noWarehouse)}
        onPress={() =>
          showFinishedWarehousePicker({
            title: t(text.pickWarehouse),
            onSelect: ({ id, warehouseName }) => form.set({ warehouseId: id, warehouseName }),
          })
        }
      />
      <DayRow
        form={form}
        field="inboundDate"
        label={t(text.date)}
        pickerTitle={t(text.pickDate)}
        defaultDay={today()}
        required
      />
      <FieldRow
        label={t(text.staff)}
        required
        value={form.draft.staffName}
        placeholder={t(text.noStaff)}
        errorText={form.errors.staffId}
        onPress={() =>
          showStaffPicker({
            title: t(text.pickStaff),
            onSelect: ({ id, name }) => form.set({ staffId: id, staffName: nameOrId(name, id) }),
          })
        }
      />
      <RemarkRow form={form} label={t(text.remark)} placeholder={t(text.noRemark)} maxLength={200} />
    </Card>
  );
});
