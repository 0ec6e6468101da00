import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { Card } from '@/components/basic/Card';
import { CardButton } from '@/components/basic/CardButton';
import { EmptyView } from '@/components/basic/EmptyView';
import { EditorPage } from '@/components/editor/EditorPage';
import { QtyGrid } from '@/components/grid/QtyGrid';
import { LiveText } from '@/components/material/LiveText';
import { SourceOrderCard } from '@/components/record/SourceOrderCard';
import { setCellQty } from '@/components/values/QtyMatrix';
import { axesOf, orderedQty, takenInQty } from '../garments';
import { TermsCard } from '../TermsCard';
import { ProductionInboundCreateScreenStore } from './ProductionInboundCreateScreenStore';

const ProductionInboundCreate = observer(() => {
  const store = useLocalStore<ProductionInboundCreateScreenStore>();
  const { orderId } = useParams<'ProductionInboundCreate'>();
  const navigation = useNavigation();
  const { t } = useI18n();
  const { editor, canSave } = store;
  return (
    <EditorPage
      title={t('productionInbound.createTitle')}
      form={editor}
      id={orderId}
      rightItem={t(editor.submit.isLeaving ? 'common.saved' : 'common.save')}
      rightItemDisabled={!canSave}
      onRightItemClick={() => store.save(navigation)}
    >
      <SourceCard />
      <TermsCard of="one" form={editor} />
      <GarmentsCard />
    </EditorPage>
  );
});

export const ProductionInboundCreateScreen = withLocalStore(
  ProductionInboundCreate,
  ProductionInboundCreateScreenStore,
);

const SourceCard = observer(() => {
  const store = useLocalStore<ProductionInboundCreateScreenStore>();
  const { orderId, orderCode, styleName } = useParams<'ProductionInboundCreate'>();
  const { t } = useI18n();
  return (
    <SourceOrderCard
      label={t('productionInbound.sourceOrder')}
      code={orderCode || `#${orderId || '-'}`}
      name={styleName}
    >
      <LiveText of={() => t('productionInbound.totalQtyLabel', { n: store.totalQty })} />
    </SourceOrderCard>
  );
});

/** How many pieces of each colour and size come in; more than were ordered may come. */
const GarmentsCard = observer(() => {
  const store = useLocalStore<ProductionInboundCreateScreenStore>();
  const { t } = useI18n();
  const { saved: order, draft } = store.editor;
  const { rows, columns } = axesOf(order);
  const notes = Object.entries(takenInQty(order)).map(([cell, n]) => [
    cell,
    t('productionInbound.inboundedHint', { n }),
  ]);
  const hasCells = rows.length > 0;
  return (
    <Card
      title={t('productionInbound.matrixSection')}
      titleExtra={hasCells && <CardButton label={t('skuQtyGrid.fillAll')} onPress={() => store.fillAll()} />}
    >
      {hasCells ? (
        <QtyGrid
          rows={rows}
          columns={columns}
          qty={draft.qty}
          hints={orderedQty(order)}
          notes={Object.fromEntries(notes)}
          onChange={(colorId, sizeId, qty) => runInAction(() => setCellQty(draft.qty, colorId, sizeId, qty))}
          keepNamesInView
        />
      ) : (
        <EmptyView title={t('common.noData')} />
      )}
    </Card>
  );
});
