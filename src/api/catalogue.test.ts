import { container } from '@/app/storeContainer';
import { fakeServer } from '@/services/fakeServer';
import { CorePlatformApi } from './CorePlatformApi';
import { CustomerApi } from './CustomerApi';
import { DeviceAuthApi } from './DeviceAuthApi';
import { FabricProcessOrderApi } from './FabricProcessOrderApi';
import { FactoryApi } from './FactoryApi';
import { FeiTicketApi } from './FeiTicketApi';
import { InventoryApi } from './InventoryApi';
import { MaterialRequisitionApi } from './MaterialRequisitionApi';
import { MaterialWarehouseApi } from './MaterialWarehouseApi';
import { OutsourceApi } from './OutsourceApi';
import { ProductCenterApi } from './ProductCenterApi';
import { ProductionInboundApi } from './ProductionInboundApi';
import { ProductionOrderApi } from './ProductionOrderApi';
import { PurchaseOrderApi } from './PurchaseOrderApi';
import { StaffApi } from './StaffApi';
import { WorkerApi } from './WorkerApi';
import { WorkOrderApi } from './WorkOrderApi';

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 31, 0, 30) }));
afterEach(() => jest.useRealTimers());

const devices = container.resolve(DeviceAuthApi);
const fabricProcess = container.resolve(FabricProcessOrderApi);
const factories = container.resolve(FactoryApi);
const inbounds = container.resolve(ProductionInboundApi);
const inventory = container.resolve(InventoryApi);
const orders = container.resolve(ProductionOrderApi);
const outsource = container.resolve(OutsourceApi);
const platform = container.resolve(CorePlatformApi);
const products = container.resolve(ProductCenterApi);
const purchases = container.resolve(PurchaseOrderApi);
const requisitions = container.resolve(MaterialRequisitionApi);
const staff = container.resolve(StaffApi);
const tickets = container.resolve(FeiTicketApi);
const warehouses = container.resolve(MaterialWarehouseApi);
const workers = container.resolve(WorkerApi);
const workOrders = container.resolve(WorkOrderApi);

const receipt = { productionOrderId: 1, processId: 2, factoryId: 3, items: [] };

test.each<[request: string, body: unknown, call: () => Promise<unknown>]>([
  // Production orders
  ['POST api/v1/production/orders/list?pageNo=1&pageSize=20', {}, () => orders.listProductionOrders()],
  [
    'POST api/v1/production/orders/list?pageNo=2&pageSize=50',
    { id: 42, keyword: 'K1', statuses: ['ORDERED'], orderDateStart: '2024-05-01', isUrgent: 1 },
    () =>
      orders.listProductionOrders({
        pageNo: 2,
        pageSize: 50,
        id: '42',
        keyword: ' K1 ',
        statuses: ['ORDERED'],
        orderDateStart: '2024-05-01',
        orderDateEnd: '',
        orderBy: ' ',
        isUrgent: 1,
      }),
  ],
  [
    'POST api/v1/production/orders/list?pageNo=1&pageSize=20',
    { id: 0 },
    () => orders.listProductionOrders({ id: 0, keyword: '  ', statuses: [], isUrgent: 0 }),
  ],
  [
    'POST api/v1/production/orders/list?pageNo=1&pageSize=20',
    {},
    () => orders.listProductionOrders({ id: '' }),
  ],
  [
    'POST api/v1/fabric-process-orders/list?pageNo=1&pageSize=20',
    { status: 'PROCESSING' },
    () => fabricProcess.listFabricProcessOrders({ status: 'PROCESSING' }),
  ],

  // People
  [
    'GET mdm/staff?flag=0&pageNo=1',
    undefined,
    () => staff.queryStaffPage({ name: '', flag: 0, includeDisabled: false, pageNo: 1 }),
  ],
  ['GET mdm/staff?includeDisabled=true', undefined, () => staff.queryStaffPage({ includeDisabled: true })],
  [
    'PUT api/v1/mdm/staff-authorizations/7/revoke',
    { revokeReason: null },
    () => staff.revokeStaffAuthorization(7),
  ],
  [
    'POST product-center/processes/list?pageNo=1&pageSize=20',
    { nameLike: '缝', parentId: null },
    () => workers.listProcesses({ keyword: '缝', parentId: null }, { pageNo: 1, pageSize: 20 }),
  ],
  ['POST product-center/processes/list', {}, () => workers.listProcesses({ keyword: '' }, {})],

  // Outsourcing and work orders
  [
    'POST api/v1/outsource/orders/default-qty?productionOrderId=7',
    {},
    () => outsource.getOutsourceDefaultQty(7, null),
  ],
  [
    'POST api/v1/outsource/orders/7/recover',
    { recoveryDate: '2024-05-31', skuItems: [] },
    () => outsource.recoverOutsourceOrder(7, { recoveryDate: '', skuItems: [] }),
  ],
  [
    'POST api/v1/outsource/orders/7/recover',
    { recoveryDate: '2024-01-02', skuItems: [] },
    () => outsource.recoverOutsourceOrder(7, { recoveryDate: '2024-01-02', skuItems: [] }),
  ],
  [
    'POST api/v1/outsource/orders/recover-with-create',
    { ...receipt, recoveryDate: '2024-05-31', feiTicketMode: 'SIMPLE' },
    () => outsource.recoverWithCreateOutsourceOrder(receipt),
  ],
  ['POST api/v1/work-orders/list?pageNo=1&pageSize=20', {}, () => workOrders.list()],
  [
    'POST api/v1/work-orders/list?pageNo=1&pageSize=50',
    { receiveTimeStart: '2024-05-01', receiveTimeEnd: '2024-05-31 23:59:59' },
    () => workOrders.list({ pageSize: 50, receiveTimeStart: '2024-05-01', receiveTimeEnd: '2024-05-31' }),
  ],
  [
    'POST api/v1/work-orders/list?pageNo=1&pageSize=20',
    { receiveTimeEnd: '2024-05-31 12:00:00' },
    () => workOrders.list({ receiveTimeEnd: '2024-05-31 12:00:00' }),
  ],
  [
    'POST api/v1/fei-tickets/list?pageNo=1&pageSize=20',
    { isDissolved: 0, orderCreatedDateStart: '2024-03-02', orderCreatedDateEnd: '2024-05-31' },
    () => tickets.list({ isDissolved: 0 }),
  ],

  // Master data
  [
    'POST config/dict/list?pageSize=20',
    { typeid: 13004, delflag: 0, orderBy: { field: 'disorder', direction: 'asc' } },
    () => platform.listDict({ typeid: 13004, pageNo: 0, pageSize: 20 }),
  ],
  [
    'POST config/dict/listColor',
    { delflag: 0, orderBy: 'disorder ASC', parentid: 0 },
    () => platform.listColors({ parentid: 0 }),
  ],
  [
    'POST config/dict/listSize',
    { delflag: 0, orderBy: 'disorder ASC' },
    () => platform.listSizes({ parentid: null }),
  ],
  [
    'GET mdm/customers?keyword=张&pageNo=1',
    undefined,
    () => container.resolve(CustomerApi).getPage({ keyword: '张', phone: '', pageNo: 1 }),
  ],
  [
    'POST api/v1/outsource-factories/list',
    { orderBy: 'id ASC', processingType: 'MATERIAL' },
    () => factories.queryFactoryPage({ orderBy: 'id ASC', processingType: 'MATERIAL' }),
  ],
  [
    'POST product-center/dres-style/page',
    { brandid: null, flag: 0 },
    () => products.queryDresStylePage({ brandid: null, flag: 0, codeLike: '' }),
  ],
  [
    'POST product-center/fabric/list?pageNo=1&pageSize=30',
    { flag: 0, nameLike: '棉' },
    () => products.queryFabricPage({ flag: 0, nameLike: '棉', pageNo: 1, pageSize: 30 }),
  ],

  // Purchases
  [
    'POST purchase/orders/list?pageSize=20',
    { status: 'DRAFT', isOverdue: false },
    () =>
      purchases.queryPage({
        pageNo: 0,
        pageSize: 20,
        status: 'DRAFT',
        isOverdue: false,
        keyword: '',
        supplierKeyword: '',
        id: 0,
      }),
  ],
  ['POST purchase/orders/list', {}, () => purchases.queryPage({})],

  // Stock
  [
    'POST api/v1/material-requisition/list-by-order?pageNo=1&pageSize=20',
    { orderId: 7, type: 'FABRIC' },
    () => requisitions.queryByOrder(7, 'FABRIC'),
  ],
  [
    'POST api/v1/production/inbounds/list',
    { productionOrderId: 7 },
    () => inbounds.queryPage({ productionOrderId: 7, keyword: '' }),
  ],
  [
    'POST inventory/stocks/list?pageNo=1&pageSize=20',
    { warehouseType: 'FABRIC', onlyPositiveStock: false },
    () =>
      inventory.queryInventoryStockPage({
        warehouseType: 'FABRIC',
        onlyPositiveStock: false,
        pageNo: 1,
        pageSize: 20,
      }),
  ],
  [
    'GET mdm/inventories?delflag=0&pageNo=1',
    undefined,
    () => inventory.queryFinishedWarehousePage({ delflag: 0, pageNo: 1, name: '' }),
  ],
  [
    'POST inventory/warehouses/list',
    { type: 2, flag: 1 },
    () => warehouses.queryPage({ type: 2, flag: 1, factoryId: null }),
  ],

  // Devices
  [
    'POST api/v1/device/list',
    { status: ['pending'], pageNo: 1, pageSize: 100 },
    () => devices.list({ status: ['pending'], pageNo: 1, pageSize: 100 }),
  ],
  ['GET api/v1/device/status?token=a/b&unitId=8', undefined, () => devices.status('a/b', 8)],
])('%s %j', async (request, body, call) => {
  const sent = fakeServer({ code: 0, data: { rows: [] } });
  await call();
  expect(sent).toEqual([{ request, body }]);
});
