import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import type { InventoryAlert } from '@/api/DashboardApi';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { StatusTag } from '@/components/basic/StatusTag';
import { PagedListView } from '@/components/list/PagedListView';
import { materialTypeOf, materialTypeText } from '@/components/material/materialKind';
import { Page } from '@/components/page/Page';
import { InventoryAlertListScreenStore } from './InventoryAlertListScreenStore';

const InventoryAlertList = observer(() => {
  const { list } = useLocalStore<InventoryAlertListScreenStore>();
  return (
    <Page title="库存预警">
      <PagedListView
        list={list}
        emptyText="暂无库存告罄物料"
        renderItem={alert => <AlertCard alert={alert} />}
      />
    </Page>
  );
});

/** The materials that have run out. */
export const InventoryAlertListScreen = withLocalStore(InventoryAlertList, InventoryAlertListScreenStore);

function AlertCard({ alert }: { alert: InventoryAlert }) {
  const { materialType, materialName, skuSpec, quantity, onroadQuantity, unitName } = alert;
  const styles = useStyles(createStyles);
  const amount = (value?: number) => `${value ?? 0} ${unitName ?? ''}`.trim();
  return (
    <Card style={styles.card}>
      <StatusTag
        tone={materialTypeOf(materialType) === 'FABRIC' ? 'primary' : 'purple'}
        label={materialTypeText(materialType) || '物料'}
      />
      <View style={styles.texts}>
        <Text style={styles.name}>{materialName}</Text>
        {!!skuSpec && <Text style={styles.text}>{skuSpec}</Text>}
        <Text style={styles.text}>
          当前库存 <Text style={styles.stock}>{amount(quantity)}</Text> · 在途 {amount(onroadQuantity)}
        </Text>
      </View>
      <StatusTag tone="danger" label="告罄" />
    </Card>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md, padding: spacing.base },
    texts: { flex: 1, gap: spacing.xs },
    name: { ...text.base, fontWeight: fontWeight.medium, color: colors.textPrimary },
    text: { ...text.sm, color: colors.textSecondary },
    stock: { fontWeight: fontWeight.semibold, color: colors.textDanger },
  });
