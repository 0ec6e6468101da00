import { fakeServer } from '@/services/fakeServer';
import { ScheduleApi } from './ScheduleApi';

const api = new ScheduleApi();
const schedule = { id: '5', scheduleCode: 'PC0005', styleId: 1, status: 'CONVERTED' };

test('turns a bare record into one without holes', async () => {
  fakeServer({ code: 0, data: { ...schedule, items: [{ salesOrderId: 3, styleId: 1 }] } });
  expect(await api.getById(5)).toEqual({
    scheduleId: 5,
    ver: 0,
    scheduleCode: 'PC0005',
    styleId: 1,
    styleCode: '-',
    styleName: '-',
    styleCenterDocIds: null,
    styleImageUrl: null,
    planQty: 0,
    planDeliveryDate: null,
    status: 'CONVERTED',
    productionOrderId: null,
    productionOrderCode: null,
    remark: null,
    scheduleTime: null,
    orderTime: null,
    orderUserName: null,
    hasNewOrdersAvailable: false,
    items: [
      {
        scheduleItemId: 0,
        scheduleId: 5,
        salesOrderId: 3,
        orderNo: null,
        salesOrderLineId: null,
        styleId: 1,
        styleColorName: null,
        sizeName: null,
        planQty: 0,
      },
    ],
  });
});

test.each([
  ['productionOrderId', 0, null],
  ['productionOrderId', '0', null],
  ['productionOrderId', -1, null],
  ['productionOrderId', '15', 15],
  ['planDeliveryDate', '2024-05-01T00:00:00', '2024-05-01'],
  ['planDeliveryDate', '2024-05-01', '2024-05-01'],
  ['planDeliveryDate', '', null],
  ['planQty', '12.5', 12.5],
])('reads %s %j as %j', async (field, value, expected) => {
  fakeServer({ code: 0, data: { ...schedule, [field]: value } });
  expect(await api.getById(5)).toHaveProperty(field, expected);
});

test.each([
  ['without a count', { rows: [schedule] }, 1],
  ['with one', { rows: [schedule], count: '46' }, 46],
  ['without rows', { count: 0 }, 0],
])('gives the total of a page %s', async (_, data, total) => {
  const sent = fakeServer({ code: 0, data });
  expect(await api.list()).toMatchObject({ total });
  expect(sent).toEqual([{ request: 'POST api/v1/schedules/list?pageNo=1&pageSize=20', body: {} }]);
});

const lines = (length: number, count?: number) => ({
  code: 0,
  data: { rows: Array(length).fill({ salesOrderId: 1, salesOrderLineId: 2, styleId: 1 }), count },
});

test.each([
  ['a short last page', [lines(200, 450), lines(200, 450), lines(50, 450)], 450],
  ['the total', [lines(200, 400), lines(200, 400)], 400],
  ['a full page without a total', [lines(200)], 200],
  ['an empty page', [lines(200, 300), lines(0, 300)], 200],
])('collects the lines of a style until %s', async (_, pages, expected) => {
  const sent = fakeServer(...pages);
  expect(await api.listSourceOrderLines(1)).toHaveLength(expected);
  expect(sent.map(({ request }) => request)).toEqual(
    pages.map((_, i) => `POST api/v1/schedules/source-orders/lines/list?pageNo=${i + 1}&pageSize=200`),
  );
  expect(sent[0].body).toEqual({ styleId: 1, orderBy: 'd.id ASC' });
});

test('voids the production order that the schedule names', async () => {
  const sent = fakeServer(
    { code: 0, data: { ...schedule, productionOrderId: 15 } },
    { code: 0, data: schedule },
  );
  expect(await api.voidProductionOrder(5)).toMatchObject({ productionOrderId: null });
  expect(sent[1]).toEqual({ request: 'POST api/v1/orders/15/void', body: {} });
});

test.each<[string, Parameters<typeof fakeServer>, () => Promise<unknown>]>([
  ['库存不足', [{ code: 3, msg: '库存不足' }], () => api.convertToProduction(5)],
  ['转生产失败', [{ code: 3, msg: '' }], () => api.convertToProduction(5)],
  ['转生产失败', [{ code: 0 }], () => api.convertToProduction(5)],
  ['转生产失败', ['<html>'], () => api.convertToProduction(5)],
  ['作废排产单失败', [{ code: 3 }], () => api.voidSchedule(5)],
  ['未找到可作废的生产单', [{ code: 0, data: schedule }], () => api.voidProductionOrder(5)],
  ['查询可排产明细失败', [lines(200, 300), { code: 3 }], () => api.listSourceOrderLines(1)],
])('fails with "%s" for %j', async (message, replies, call) => {
  fakeServer(...replies);
  await expect(call()).rejects.toThrow(message);
});

test('takes a void without data as done', async () => {
  fakeServer({ code: 0 });
  await expect(api.voidSchedule(5)).resolves.toBeUndefined();
});
