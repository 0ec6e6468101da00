import { newDraft, orderBody, skusOf } from './newProductionOrder';

const style = { id: 4, code: 'K104', name: '' };

test('sends only what was chosen; a missing customer as null', () => {
  const days = { orderDate: '2024-03-05', planDeliveryDate: '2024-03-20' };
  const draft = { ...newDraft(), style, ...days, remark: '  ' };
  const body = orderBody(draft, {});
  expect(JSON.parse(JSON.stringify(body))).toEqual({
    styleId: 4,
    skus: [],
    customerId: null,
    ...days,
    isUrgent: 0,
  });
});

test('an order is dated by the day on which it is sent, not on which its form was opened', () => {
  jest.useFakeTimers({ now: new Date(2027, 2, 5, 23, 59) });
  const draft = newDraft();
  jest.setSystemTime(new Date(2027, 2, 6, 0, 1));
  expect(orderBody(draft, {}).orderDate).toBe('2027-03-06');
  jest.useRealTimers();
});

test('makes a line of each quantity, colours first', () => {
  const colors = [
    { sid: 7, name: '红' },
    { sid: 8, name: '', code: 'B2' },
  ];
  const sizes = [
    { sid: 1, name: 'S' },
    { sid: 2, name: '' },
  ];
  expect(skusOf({ colors, sizes }, { '8_1': 5, '7_2': 3, '9_9': 4 })).toEqual([
    { colorId: 7, colorName: '红', sizeId: 2, sizeName: '2', qty: 3 },
    { colorId: 8, colorName: 'B2', sizeId: 1, sizeName: 'S', qty: 5 },
  ]);
});
