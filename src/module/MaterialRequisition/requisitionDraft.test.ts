import { checkRequisition, requisitionBody, requisitionDraft } from './requisitionDraft';

const button = {
  materialId: 7,
  materialType: 'ACCESSORY',
  materialCode: 'FL-7',
  materialName: '纽扣',
} as const;

test.each([
  [12.5, true, '12.5', '建议领 12.5 个'],
  [0, false, '', '建议领 - 个'],
  [undefined, false, '', '建议领 - 个'],
])('a need of %s proposes a line', (quantity, isTicked, text, note) => {
  const [line] = requisitionDraft({
    items: [{ ...button, materialSkuId: 71, unitName: '个', quantity }],
  }).items;
  expect(line).toMatchObject({ isTicked, quantity: text, note });
});

test('a change sends what is ticked and has a quantity, and the remark that was emptied', () => {
  const saved = {
    factoryId: 1,
    warehouseId: 2,
    requisitionDate: '2027-01-05 09:30:00',
    remark: '补料',
    items: [71, 72, 73, 74].map(materialSkuId => ({ ...button, materialSkuId, quantity: 5 })),
  };
  const draft = requisitionDraft(saved);
  const [whole, part, unreadable, leftOut] = draft.items;
  const items = [
    whole,
    { ...part, quantity: '2.5' },
    { ...unreadable, quantity: '1.2.3' },
    { ...leftOut, isTicked: false },
  ];
  expect(requisitionBody({ ...draft, remark: ' ', items }, saved)).toEqual({
    factoryId: 1,
    warehouseId: 2,
    requisitionDate: '2027-01-05',
    remark: '',
    items: [
      { materialSkuId: 71, materialId: 7, quantity: 5 },
      { materialSkuId: 72, materialId: 7, quantity: 2.5 },
    ],
  });
});

test.each([
  ['a new one needs a factory', {}, '请选择工厂'],
  ['one that exists may do without', { id: 3 }, undefined],
])('%s', (_, source, wrong) => {
  expect(checkRequisition(requisitionDraft(), source).factoryId).toBe(wrong);
});
