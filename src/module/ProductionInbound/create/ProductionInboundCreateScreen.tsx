import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/Card';
import { CardButton } from '@/components/CardButton';
import { EmptyView } from '@/components/EmptyView';
import { EditorPage } from '@/components/editor/EditorPage';
import { QtyGrid } from '@/components/grid/QtyGrid';
import { LiveText } from '@/components/material/LiveText';
import { setCellQty } from '@/components/QtyMatrix';
import { StatusTag } from '@/components/StatusTag';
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
      editor={editor}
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
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  return (
    <Card style={styles.source}>
      <View style={styles.order}>
        <StatusTag tone="primary" label={t('productionInbound.sourceOrder')} />
        <Text role="heading" style={styles.code}>
          {orderCode || `#${orderId || '-'}`}
        </Text>
      </View>
      {!!styleName && <Text style={styles.style}>{styleName}</Text>}
      <LiveText of={() => t('productionInbound.totalQtyLabel', { n: store.totalQty })} style={styles.total} />
    </Card>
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

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    source: { gap: spacing.xs, padding: spacing.base },
    order: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
    code: { ...text.lg, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    style: { ...text.md, color: colors.textPrimary },
    total: { ...text.sm, color: colors.textSecondary },
  });
