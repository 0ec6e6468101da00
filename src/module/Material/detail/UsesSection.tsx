import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { PurchaseOrderItemRowVO } from '@/api/PurchaseOrderApi';
import type { RelatedStyle } from '@/api/Style';
import { useNavigation } from '@/app/navigation/useNavigation';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { EmptyView } from '@/components/basic/EmptyView';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { StatusTag } from '@/components/basic/StatusTag';
import { pictureAt } from '@/components/image/captions';
import { Thumbnail } from '@/components/image/Thumbnail';
import type { PagedList } from '@/components/list/PagedList';
import { PagedRows } from '@/components/list/PagedRows';
import { Loaded } from '@/components/load/Loaded';
import { useShown } from '@/components/load/useShown';
import { RecordCard } from '@/components/record/RecordCard';
import type { MaterialDetail } from './MaterialDetail';
import { type PurchaseRecord, purchaseRecords } from './purchaseRecords';

type Props = {
  detail: Pick<MaterialDetail<never>, 'tab' | 'select' | 'styles' | 'purchases'>;
  materialId: number;
  /** Names the tab of the colours or sizes, which are the children. */
  skuTitle: string;
  /** Stands after the quantities that were bought. */
  unit?: string;
  children: ReactNode;
};

/** What can be bought of a material, which styles are made of it, and when it was bought. */
export const UsesSection = observer(({ detail, materialId, skuTitle, unit, children }: Props) => {
  const styles = useStyles(createStyles);
  const { tab } = detail;
  return (
    <>
      <Card>
        <SegmentedTabs
          tabs={[
            { key: 'color', label: skuTitle },
            { key: 'style', label: '关联款号' },
            { key: 'purchase', label: '采购记录' },
          ]}
          selected={tab}
          onSelect={key => detail.select(key)}
        />
        {tab === 'color' && children}
      </Card>
      <View style={styles.records}>
        {tab === 'style' && (
          <Loaded of={detail.styles} id={materialId}>
            {related =>
              related.length ? (
                related.map(style => <StyleCard key={style.id} style={style} />)
              ) : (
                <EmptyView title="暂无关联款号" />
              )
            }
          </Loaded>
        )}
        {tab === 'purchase' && <Purchases lines={detail.purchases} unit={unit} />}
      </View>
    </>
  );
});

const Purchases = observer(({ lines, unit }: { lines: PagedList<PurchaseOrderItemRowVO>; unit?: string }) => {
  useShown(lines);
  return (
    <PagedRows
      list={lines}
      items={purchaseRecords(lines.rows)}
      renderItem={purchase => <PurchaseCard key={purchase.purchaseOrderId} purchase={purchase} unit={unit} />}
      empty={<EmptyView title="暂无采购记录" />}
    />
  );
});

function StyleCard({ style }: { style: RelatedStyle }) {
  const styles = useStyles(createStyles);
  const { styleCode, styleName, styleImageUrl, flag, flagLabel, productionOrderCount = 0 } = style;
  const isDisabled = Number(flag) === 1;
  return (
    <RecordCard
      title={styleCode || '—'}
      name={styleName || '—'}
      tag={
        <StatusTag
          tone={isDisabled ? 'neutral' : 'success'}
          label={flagLabel || (isDisabled ? '已停用' : '启用')}
        />
      }
      picture={<Thumbnail size={48} pictures={pictureAt(styleImageUrl)} disableBrowser />}
    >
      <Text style={styles.fact}>
        {productionOrderCount > 0 ? `已下单 ${productionOrderCount} 次` : '未下单'}
      </Text>
    </RecordCard>
  );
}

function PurchaseCard({ purchase, unit }: { purchase: PurchaseRecord; unit?: string }) {
  const styles = useStyles(createStyles);
  const { navigate } = useNavigation();
  const { purchaseOrderId, status, statusLabel, bizDate, createdDate, supplierName } = purchase;
  const isReceived = status === 'COMPLETED';
  return (
    <RecordCard
      title={purchase.purchaseOrderCode ?? ''}
      tag={
        <StatusTag
          tone={isReceived ? 'success' : 'primary'}
          label={statusLabel || (isReceived ? '已收货' : '在途')}
        />
      }
      onPress={() => navigate('PurchaseOrderDetail', { id: purchaseOrderId })}
    >
      <Text style={styles.fact}>
        {[(bizDate || createdDate || '').slice(5, 10), supplierName].filter(Boolean).join(' · ')}
      </Text>
      <Text style={styles.fact}>
        <Text style={styles.quantity}>{purchase.quantity}</Text>
        {unit ? ` ${unit}` : ''}
        {'  已入 '}
        <Text style={[styles.quantity, styles.received]}>{purchase.receivedQty}</Text>
        {' / 待入 '}
        <Text style={[styles.quantity, styles.pending]}>{purchase.pendingInboundQty}</Text>
      </Text>
    </RecordCard>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    records: { marginTop: spacing.md },
    fact: { ...text.sm, color: colors.textSecondary },
    quantity: { ...text.md, fontWeight: fontWeight.bold, color: colors.textPrimary },
    received: { color: colors.textSuccess },
    pending: { color: colors.textWarning },
  });
