import { i18n } from '@/app/i18n/i18n';
import { fakeServer } from '@/services/fakeServer';
import { ConsignPurchaseApi } from './ConsignPurchaseApi';
import { ProductionOrderApi } from './ProductionOrderApi';

const api = new ProductionOrderApi();

test.each([
  ['the server’s text', { code: 3, msg: '生产单已完成' }, '生产单已完成', '生产单已完成'],
  ['a text of its own', { code: 3, msg: '' }, '请求失败', 'Request failed'],
  ['a text of its own', '<html>', '请求失败', 'Request failed'],
])('fails with %s for %j', async (_, reply, chinese, english) => {
  fakeServer(reply);
  const failure = () => api.completeProductionOrder(7).catch(error => error.message);
  expect(await failure()).toBe(chinese);
  i18n.locale = 'en';
  expect(await failure()).toBe(english);
  i18n.locale = 'zh-Hans-CN';
  await expect(api.getBomSnapshot(7)).rejects.toThrow(chinese);
  await expect(api.assignProductionOrderRole(7, { ver: 1, purchaserId: 2 })).rejects.toThrow(chinese);
});

test('an order without bill of materials has none, but a list without data has failed', async () => {
  fakeServer({ code: 0 });
  await expect(api.listProductionOrders()).rejects.toThrow();
  expect(await api.getBomSnapshot(7)).toBeNull();
});

test('keeps the consign summaries of known orders', async () => {
  const summary = { materialTypes: ['FABRIC'] };
  const sent = fakeServer({ code: 0, data: { 12: summary, 13: null, abc: summary } }, { code: 0 });
  const consign = new ConsignPurchaseApi();
  expect(await consign.getSummaryByProductionOrders([])).toEqual(new Map());
  expect(await consign.getSummaryByProductionOrders([12, 13])).toEqual(new Map([[12, summary]]));
  expect(await consign.getSummaryByProductionOrders([14])).toEqual(new Map());
  expect(sent.map(({ body }) => body)).toEqual([[12, 13], [14]]);
});
