import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore } from '@/app/storeContainer';
import { Card } from '@/components/basic/Card';
import { DayRow } from '@/components/form/DayRow';
import { FieldRow } from '@/components/form/FieldRow';
import { RemarkRow } from '@/components/form/RemarkRow';
import { SwitchRow } from '@/components/form/SwitchRow';
import { showCustomerPicker } from '@/components/picker/showCustomerPicker';
import { nameOrId } from '@/components/values/nameOrId';
import { namedText, orderDateOf, styleText } from './newProductionOrder';
import type { ProductionOrderCreateScreenStore } from './ProductionOrderCreateScreenStore';
import { showOptionPicker } from './showOptionPicker';

/** What is ordered, from whom, for whom and by when. */
export const OrderBasics = observer(() => {
  const store = useLocalStore<ProductionOrderCreateScreenStore>();
  const { editor, colorSizes } = store;
  const { draft } = editor;
  const { style } = draft;
  const { navigate } = useNavigation();
  const { t } = useI18n();
  const choose = (kind: 'factory' | 'purchaser' | 'merchandiser') =>
    showOptionPicker({
      kind,
      chosenId: draft[kind]?.id,
      onSelect: item => editor.set({ [kind]: item }),
    });
  const staffRow = (role: 'purchaser' | 'merchandiser', placeholder: string) => (
    <FieldRow
      label={t(`terms.${role}`)}
      onPress={() => choose(role)}
      value={namedText(draft[role])}
      placeholder={placeholder}
    />
  );
  return (
    <Card>
      <FieldRow
        label={t('terms.style')}
        required
        onPress={() => navigate('StyleList', { pickerMode: true })}
        value={colorSizes.loading.kind ? '...' : style && styleText(style)}
        placeholder={t('common.placeholder.select', { field: t('terms.style') })}
        errorText={colorSizes.loading.error}
      />
      <FieldRow
        label={t('terms.factory')}
        onPress={() => choose('factory')}
        value={namedText(draft.factory)}
        placeholder={t('productionOrder.create.placeholders.factory')}
      />
      <FieldRow
        label={t('productionOrder.create.fields.customer')}
        onPress={() => showCustomerPicker({ onSelect: customer => editor.set({ customer }) })}
        onClear={draft.customer && (() => editor.set({ customer: undefined }))}
        value={nameOrId(draft.customer?.name, draft.customer?.id)}
        placeholder={t('productionOrder.create.placeholders.customer')}
      />
      <DayRow
        form={editor}
        field="orderDate"
        label={t('terms.orderDate')}
        pickerTitle={t('productionOrder.create.picker.orderDateTitle')}
        defaultDay={orderDateOf(draft)}
      />
      <DayRow
        form={editor}
        field="planDeliveryDate"
        label={t('terms.planDeliveryDate')}
        pickerTitle={t('productionOrder.create.picker.deliveryDateTitle')}
        startDay={orderDateOf(draft)}
        placeholder="YYYY-MM-DD"
      />
      {staffRow('purchaser', t('common.placeholder.select', { field: t('terms.purchaser') }))}
      {staffRow('merchandiser', t('productionOrder.create.placeholders.merchandiser'))}
      <SwitchRow
        label={t('productionOrder.create.fields.isUrgent')}
        value={draft.isUrgent}
        onChange={isUrgent => editor.set({ isUrgent })}
        texts={{ on: t('productionOrder.create.urgentYes'), off: t('productionOrder.create.urgentNo') }}
      />
      <RemarkRow
        form={editor}
        label={t('terms.remark')}
        placeholder={t('productionOrder.create.placeholders.remark')}
      />
    </Card>
  );
});
