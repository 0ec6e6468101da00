import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { EditorPage } from '@/components/editor/EditorPage';
import { FieldRow } from '@/components/form/FieldRow';
import { colorText, sizeText } from '@/components/grid/axis';
import { useShown } from '@/components/load/useShown';
import { PickedName } from '@/components/picker/PickedName';
import { showPickerModal } from '@/components/picker/showPickerModal';
import { SourceOrderCard } from '@/components/record/SourceOrderCard';
import { Banner } from '../Banner';
import { SkuQtyCard } from '../SkuQtyCard';
import { keyOf } from '../skuCells';
import { EditOutsourceOrderStore } from './EditOutsourceOrderStore';
import { TermsCards } from './TermsCards';

/** Changes an order that has gone out. */
export const EditOutsourceOrder = withLocalStore(
  observer(({ id }: { id: number }) => {
    const store = useLocalStore<EditOutsourceOrderStore>();
    const navigation = useNavigation();
    const { t } = useI18n();
    return (
      <EditorPage
        title={t('outsourceOrder.form.editTitle')}
        form={store.editor}
        id={id}
        footer={
          <ActionBar>
            <Button label={t('common.save')} onPress={() => store.save(navigation)} />
          </ActionBar>
        }
      >
        <OrderCard />
        <PaidBanner />
        <TermsCards form={store.editor} isPaid={store.isPaid} />
        <Quantities />
        {!store.isPaid && <AddSkuCard />}
      </EditorPage>
    );
  }),
  EditOutsourceOrderStore,
);

const OrderCard = observer(() => {
  const { saved: order } = useLocalStore<EditOutsourceOrderStore>().editor;
  const { t } = useI18n();
  return (
    <SourceOrderCard
      label={t('outsourceOrder.receive.orderSection')}
      code={order?.orderCode || '-'}
      name={[order?.productionOrderCode, order?.processName].filter(Boolean).join(' · ')}
    />
  );
});

const PaidBanner = observer(() => {
  const { isPaid, editor } = useLocalStore<EditOutsourceOrderStore>();
  const { t } = useI18n();
  const billNo = editor.saved?.paidBillNo;
  if (!isPaid) return null;
  const text = billNo
    ? t('outsourceOrder.form.paidBannerWithBill', { billNo })
    : t('outsourceOrder.form.paidBanner');
  return <Banner tone="warning" text={text} />;
});

const Quantities = observer(() => {
  const store = useLocalStore<EditOutsourceOrderStore>();
  const { t } = useI18n();
  return (
    <SkuQtyCard
      title={t('outsourceOrder.form.skuMatrixEditTitle')}
      form={store.editor}
      lines={store.lines}
      pending={store.hints}
      minimums={store.received}
      received={store.received}
      disabled={store.isPaid}
      emptyText={t('outsourceOrder.create.noPending')}
      errorText={store.tooFew && t('outsourceOrder.form.skuErrorsHint')}
    />
  );
});

const AddSkuCard = observer(() => {
  const store = useLocalStore<EditOutsourceOrderStore>();
  const { t } = useI18n();
  useShown(store.unsent);
  if (!store.mayAdd) return null;
  const pick = () =>
    showPickerModal({
      title: t('outsourceOrder.form.addSkuTitle'),
      emptyText: t('outsourceOrder.form.noSkuToAdd'),
      fetchPage: () => store.listAddable(),
      keyExtractor: keyOf,
      renderItem: ({ item }) => (
        <PickedName
          name={`${colorText(item)} / ${sizeText(item)}`}
          code={t('outsourceOrder.form.addSkuRemain', { n: item.remainingQty ?? 0 })}
        />
      ),
      onSelect: line => store.addSku(line),
    });
  return (
    <Card>
      <FieldRow
        label={t('outsourceOrder.form.addSkuLabel')}
        placeholder={t('outsourceOrder.form.addSkuPlaceholder')}
        onPress={pick}
        isLast
      />
    </Card>
  );
});
