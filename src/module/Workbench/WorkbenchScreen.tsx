/*
 * Lays out the workbench as a hub page with three sections: production, purchase and inventory.
 * The page is a plain description handed to `HubPage`: each entry has a label, an icon, a tint and
 * the route it opens. It keeps no state and loads nothing itself, so adding or moving an entry
 * means editing the list here.
 */
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { HubPage } from '@/components/page/HubPage';

/** The way into every list of production, purchase and stock. */
export function WorkbenchScreen() {
  // Taken from the hook within the component, so the translated titles are looked up at each
  // render and not once when the module loads.
  const { t } = useI18n();
  // `opens` has the name of the route first and, where the list needs them, its params second.
  // Fabric and accessory purchase both lead to `PurchaseOrderList` and differ there just by
  // `materialType`, so dropping the params would make the two entries open the same thing. The
  // stocktaking entries borrow the titles of their lists, so a changed translation there shows
  // here as well.
  return (
    <HubPage
      title={t('workbench.title')}
      sections={[
        {
          title: t('workbench.sections.production'),
          entries: [
            { label: '排产单', icon: 'clock', tint: 'success', opens: ['PendingScheduleList'] },
            { label: '生产单', icon: 'clipboard', tint: 'primary', opens: ['ProductionOrderList'] },
            { label: '工单管理', icon: 'package', tint: 'accentPink', opens: ['WorkOrderList'] },
            { label: '菲票管理', icon: 'archive', tint: 'warning', opens: ['FeiTicketList'] },
            { label: '裁床单', icon: 'scissors', tint: 'success', opens: ['ClaimRecord'] },
            { label: '外协', icon: 'factory', tint: 'accentIndigo', opens: ['OutsourceOrderList'] },
            {
              label: t('workbench.menu.materialRequisition'),
              icon: 'clipboard',
              tint: 'danger',
              opens: ['MaterialRequisitionList'],
            },
            {
              label: t('workbench.menu.productionInbound'),
              icon: 'shirt',
              tint: 'primary',
              opens: ['ProductionInboundList'],
            },
          ],
        },
        {
          title: t('workbench.sections.purchase'),
          entries: [
            {
              label: t('workbench.menu.fabricPurchase'),
              icon: 'scissors',
              tint: 'accentIndigo',
              opens: ['PurchaseOrderList', { materialType: 'FABRIC' }],
            },
            {
              label: t('workbench.menu.accessoryPurchase'),
              icon: 'layers',
              tint: 'danger',
              opens: ['PurchaseOrderList', { materialType: 'ACCESSORY' }],
            },
            {
              label: t('workbench.menu.purchaseInbound'),
              icon: 'shopping-cart',
              tint: 'success',
              opens: ['PurchaseInboundList'],
            },
          ],
        },
        {
          title: t('workbench.sections.inventory'),
          entries: [
            {
              label: t('workbench.menu.inventoryQuery'),
              icon: 'package',
              tint: 'primary',
              opens: ['InventoryQuery'],
            },
            {
              label: t('workbench.menu.stockTransfer'),
              icon: 'arrow-right-left',
              tint: 'accentIndigo',
              opens: ['InventoryTransferListScreen'],
            },
            {
              label: t('stocktaking.plan.list.title'),
              icon: 'clipboard',
              tint: 'accentPink',
              opens: ['StocktakingPlanList'],
            },
            {
              label: t('stocktaking.order.list.title'),
              icon: 'check-square',
              tint: 'warning',
              opens: ['StocktakingOrderList'],
            },
            {
              label: t('stocktaking.process.list.title'),
              icon: 'archive',
              tint: 'accentPurple',
              opens: ['StocktakingProcessList'],
            },
          ],
        },
      ]}
    />
  );
}
