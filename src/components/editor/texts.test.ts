import { asRead, textsOf } from './texts';

test('an emptied text is sent where the record has one, and only there', () => {
  const draft = { name: ' 锦绣 ', phone: ' ', remark: '' };
  expect(textsOf(draft, { phone: '138' }, 'name', 'phone', 'remark')).toEqual({ name: '锦绣', phone: '' });
  expect(textsOf(draft, undefined, 'phone')).toEqual({});
});

test('what no form shows goes back as it was read', () => {
  const saved: { group?: number | null; kind?: string } = { group: undefined };
  expect(asRead(saved, 'group', 'kind')).toEqual({ group: null });
});
