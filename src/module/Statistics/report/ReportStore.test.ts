import { ReportStore } from './ReportStore';

const orders = [{ orderBy: 'rate', orderDir: 'asc', label: '' } as const];

function open() {
  const ask = jest.fn(async (_query: object) => ({ rows: [{}], total: 2 }));
  const store = new ReportStore({ ask, orders, idOf: () => undefined });
  const asked = async () => {
    await jest.advanceTimersByTimeAsync(0);
    return ask.mock.lastCall?.[0];
  };
  return { ask, store, asked };
}

beforeEach(() => jest.useFakeTimers({ now: new Date('2028-03-02T10:00:00') }));
afterEach(() => jest.useRealTimers());

test('the last seven days end today, also on the day after they were chosen', async () => {
  const { store, asked } = open();
  store.setPreset(7);
  expect(await asked()).toMatchObject({ dateFrom: '2028-02-25', dateTo: '2028-03-02' });
  jest.setSystemTime(new Date('2028-03-03T07:00:00'));
  store.list.loadMore();
  expect(await asked()).toMatchObject({ dateTo: '2028-03-02' });
  store.list.refresh();
  expect(await asked()).toMatchObject({ dateFrom: '2028-02-26', dateTo: '2028-03-03' });
  expect(store.range.dateTo).toBe('2028-03-03');
  // In the morning the owner opens the filter for another factory, and leaves the days alone.
  jest.setSystemTime(new Date('2028-03-04T07:00:00'));
  store.applyFilters({ ...store.range, id: 4 });
  expect(await asked()).toMatchObject({ dateTo: '2028-03-04', chosenId: 4 });
  expect(store.preset).toBe(7);
});

test.each([
  ['2028-02-25', '2028-03-02', 7],
  ['2028-02-24', '2028-03-01', undefined],
  ['2028-03-02', '2028-02-01', undefined],
])('days from %s to %s are asked for as chosen, and are the preset %s', async (dateFrom, dateTo, preset) => {
  const { store, asked } = open();
  store.setDateRange({ dateFrom, dateTo });
  expect(store.preset).toBe(preset);
  expect(await asked()).toMatchObject({ dateFrom, dateTo });
});

test('a new range keeps the factory, and what is in force already is not asked for again', async () => {
  const { ask, store, asked } = open();
  store.setChoice({ id: 4, name: '晨曦制衣' });
  await asked();
  store.setPreset(90);
  expect(await asked()).toMatchObject({ chosenId: 4, dateFrom: '2027-12-04' });
  store.setPreset(90);
  store.setMaterialType(undefined);
  await asked();
  expect(ask).toHaveBeenCalledTimes(2);
});
