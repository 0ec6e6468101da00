import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { EmptyView } from '@/components/basic/EmptyView';
import { LabelValue } from '@/components/basic/LabelValue';
import { EditorPage } from '@/components/editor/EditorPage';
import { LiveText } from '@/components/material/LiveText';
import { MaterialTable } from '@/components/material/MaterialTable';
import { materialTypeText } from '@/components/material/materialKind';
import { totalAmountOf } from '@/components/material/materialRow';
import { SourceOrderCard } from '@/components/record/SourceOrderCard';
import { formatNumber } from '@/components/values/number';
import { GeneratePurchaseFromOrderScreenStore } from './GeneratePurchaseFromOrderScreenStore';
import { SupplierHead } from './SupplierHead';

const GeneratePurchaseFromOrder = observer(() => {
  const store = useLocalStore<GeneratePurchaseFromOrderScreenStore>();
  const { orderId, orderCode, styleName } = useParams<'GeneratePurchaseFromOrder'>();
  return (
    <EditorPage title="生成采购单" form={store.editor} id={orderId} footer={<SubmitBar />}>
      <SourceOrderCard code={orderCode || `#${orderId ?? '-'}`} name={styleName}>
        <LiveText of={() => store.summary} />
      </SourceOrderCard>
      <ShortageCard />
      <PreviewCard />
    </EditorPage>
  );
});

export const GeneratePurchaseFromOrderScreen = withLocalStore(
  GeneratePurchaseFromOrder,
  GeneratePurchaseFromOrderScreenStore,
);

const ShortageCard = observer(() => {
  const store = useLocalStore<GeneratePurchaseFromOrderScreenStore>();
  const { t } = useI18n();
  const { rows, category } = store;
  return (
    <Card title={`缺料明细（${materialTypeText(category)}）`}>
      {rows.length ? (
        <MaterialTable
          rows={rows}
          qtyTitle="采购数"
          hasPrices
          hasTicks
          groupOf={row => row.supplierId || ''}
          renderHead={group => (
            <SupplierHead
              name={group[0].supplierId ? group[0].supplierName || '未配置' : undefined}
              onPress={title => store.pickSupplier(group, title)}
            />
          )}
          action={{ label: '改', onPress: row => store.pickSupplier([row], '修改本条供应商') }}
        />
      ) : (
        <EmptyView title={t('common.noData')} />
      )}
    </Card>
  );
});

const PreviewCard = observer(() => {
  const { orders } = useLocalStore<GeneratePurchaseFromOrderScreenStore>();
  if (!orders.length) return null;
  return (
    <Card title={`拆单预览 · ${orders.length} 张`}>
      {orders.map(({ supplierId, name, count, amount }) => (
        <LabelValue
          key={supplierId ?? ''}
          label={name}
          value={`${count} 项物料 · ¥ ${formatNumber(amount)}`}
        />
      ))}
    </Card>
  );
});

const SubmitBar = observer(() => {
  const styles = useStyles(createStyles);
  const store = useLocalStore<GeneratePurchaseFromOrderScreenStore>();
  const navigation = useNavigation();
  const { chosen, orders } = store;
  const { isBusy, isLeaving } = store.editor.submit;
  return (
    <ActionBar>
      <View>
        <Text style={styles.fact}>合计</Text>
        <Text style={styles.total}>{`¥ ${formatNumber(totalAmountOf(chosen))}`}</Text>
      </View>
      <Button
        label={isLeaving ? '已提交' : `生成 ${orders.length} 张采购单`}
        disabled={isBusy || !chosen.length}
        onPress={() => store.submit(navigation)}
      />
    </ActionBar>
  );
});

const createStyles = ({ colors, fontWeight, text }: AppTheme) =>
  StyleSheet.create({
    fact: { ...text.sm, color: colors.textSecondary },
    total: { ...text.lg, fontWeight: fontWeight.semibold, color: colors.danger },
  });
