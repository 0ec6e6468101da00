import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { Card } from '@/components/basic/Card';
import { EmptyView } from '@/components/basic/EmptyView';
import { today } from '@/components/date/day';
import { EditorPage } from '@/components/editor/EditorPage';
import { DayRow } from '@/components/form/DayRow';
import { FieldRow } from '@/components/form/FieldRow';
import { RemarkRow } from '@/components/form/RemarkRow';
import { LiveText } from '@/components/material/LiveText';
import { MaterialTable } from '@/components/material/MaterialTable';
import { materialTypeText } from '@/components/material/materialKind';
import { isCounted, totalQtyOf } from '@/components/material/materialRow';
import { SourceOrderCard } from '@/components/record/SourceOrderCard';
import { nameOrId } from '@/components/values/nameOrId';
import { formatNumber } from '@/components/values/number';
import { MaterialRequisitionEditorScreenStore } from './MaterialRequisitionEditorScreenStore';

const MaterialRequisitionEditor = observer(() => {
  const store = useLocalStore<MaterialRequisitionEditorScreenStore>();
  const opened = useParams<'MaterialRequisitionEditor'>();
  const navigation = useNavigation();
  const { t } = useI18n();
  const { mode, editId, orderId, orderCode, styleName } = opened;
  const { editor, handsOutSomething } = store;
  return (
    <EditorPage
      title={mode === 'edit' ? '编辑领料' : '新建领料'}
      form={editor}
      id={mode === 'edit' ? editId : orderId}
      rightItem={t(editor.submit.isLeaving ? 'common.saved' : 'common.save')}
      rightItemDisabled={!handsOutSomething}
      onRightItemClick={() => store.save(navigation)}
    >
      <SourceOrderCard code={orderCode || `#${orderId ?? '-'}`} name={styleName}>
        <Summary />
      </SourceOrderCard>
      <TermsCard />
      <LinesCard />
    </EditorPage>
  );
});

export const MaterialRequisitionEditorScreen = withLocalStore(
  MaterialRequisitionEditor,
  MaterialRequisitionEditorScreenStore,
);

const Summary = observer(() => {
  const { items } = useLocalStore<MaterialRequisitionEditorScreenStore>().editor.draft;
  return (
    <LiveText
      of={() => {
        const chosen = items.filter(isCounted);
        const total = formatNumber(totalQtyOf(chosen));
        return `共 ${items.length} 项 · 已选 ${chosen.length} 项 · 合计 ${total}`;
      }}
    />
  );
});

/** From which warehouse it goes to which factory. */
const TermsCard = observer(() => {
  const store = useLocalStore<MaterialRequisitionEditorScreenStore>();
  const { editor } = store;
  const { draft, errors } = editor;
  return (
    <Card title="领料信息">
      <FieldRow
        label="工厂"
        required
        value={nameOrId(draft.factoryName, draft.factoryId)}
        placeholder="请选择工厂"
        errorText={errors.factoryId}
        onPress={() => store.pickFactory()}
      />
      <FieldRow
        label="仓库"
        required
        value={nameOrId(draft.warehouseName, draft.warehouseId)}
        placeholder="请选择仓库"
        errorText={errors.warehouseId}
        onPress={() => store.pickWarehouse()}
      />
      <DayRow
        form={editor}
        field="requisitionDate"
        label="领料日期"
        required
        pickerTitle="选择领料日期"
        defaultDay={today()}
      />
      <RemarkRow form={editor} label="备注" placeholder="选填" maxLength={200} />
    </Card>
  );
});

const LinesCard = observer(() => {
  const { editor, materialType } = useLocalStore<MaterialRequisitionEditorScreenStore>();
  const { t } = useI18n();
  const { items } = editor.draft;
  return (
    <Card title={`领料明细（${materialTypeText(materialType)}）`}>
      {items.length ? (
        <MaterialTable rows={items} qtyTitle="领料数" hasTicks groupOf={() => ''} />
      ) : (
        <EmptyView title={t('common.noData')} />
      )}
    </Card>
  );
});
