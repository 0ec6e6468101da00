import { AppEvents, emitAppEvent, subscribeAppEvent } from './AppEvents';

test('reaches at once whoever listens at the time, in the order they came', () => {
  const heard: string[] = [];
  emitAppEvent(AppEvents.productionOrderRefreshOne, 1);
  const first = subscribeAppEvent(AppEvents.productionOrderRefreshOne, id => heard.push(`first ${id}`));
  const second = subscribeAppEvent(AppEvents.productionOrderRefreshOne, id => heard.push(`second ${id}`));
  subscribeAppEvent(AppEvents.productionOrderReload, () => heard.push('reload'));
  emitAppEvent(AppEvents.productionOrderRefreshOne, 2);
  first.remove();
  emitAppEvent(AppEvents.productionOrderRefreshOne, 3);
  second.remove();
  emitAppEvent(AppEvents.productionOrderReload);
  expect(heard).toEqual(['first 2', 'second 2', 'second 3', 'reload']);
});
