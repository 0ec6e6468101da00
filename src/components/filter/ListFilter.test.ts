import { today } from '@/components/date/day';
import { ListFilter } from './ListFilter';

type Value = { statuses?: string[]; from?: string; to?: string };

const open = (chosen?: Partial<Value>) =>
  new ListFilter<Value>({
    chosen,
    fields: () => [],
    defaults: () => ({ statuses: ['OPEN', 'STARTED'], from: today(-90), to: today() }),
    onChange: () => {},
  });

beforeEach(() => jest.useFakeTimers({ now: new Date(2027, 2, 5, 23, 59) }));

test('over night, days that nobody chose move on and chosen ones stay', () => {
  const filter = open();
  filter.apply({ ...filter.read(), from: '2027-02-01' });
  jest.setSystemTime(new Date(2027, 2, 6, 8, 0));
  expect(filter.read()).toMatchObject({ from: '2027-02-01', to: '2027-03-06' });
});

test.each<[string, Partial<Value>, boolean]>([
  ['the defaults in another order', { statuses: ['STARTED', 'OPEN'] }, false],
  ['one status less', { statuses: ['OPEN'] }, true],
  ['cleared statuses', { statuses: undefined }, true],
  ['cleared days', { from: undefined, to: undefined }, false],
  ['one other day', { from: '2027-02-01' }, true],
])('%s', (_, changes, isChanged) => {
  const filter = open();
  filter.apply({ ...filter.read(), ...changes });
  const { statuses } = { statuses: ['OPEN', 'STARTED'], ...changes };
  for (const { isChanged: isMarked, read } of [filter, open(changes)]) {
    expect(isMarked).toBe(isChanged);
    expect(read().statuses?.toSorted()).toEqual(statuses?.toSorted());
  }
});
