/*
 * Emits four events while two listeners come and go, and records the calls to show who was
 * listening at each moment.
 */
import { AppEvents, emitAppEvent, subscribeAppEvent } from './AppEvents';

test('reaches at once whoever listens at the time, in the order they came', () => {
  const heard: string[] = [];
  const add = (id: number) => emitAppEvent(AppEvents.supplierCreated, { id, name: '锦绣', type: 'FABRIC' });
  // Nobody listens yet, so 1 reaches no one, not even later subscribers.
  add(1);
  const first = subscribeAppEvent(AppEvents.supplierCreated, ({ id }) => heard.push(`first ${id}`));
  const second = subscribeAppEvent(AppEvents.supplierCreated, ({ id }) => heard.push(`second ${id}`));
  add(2);
  first.remove();
  add(3);
  second.remove();
  add(4);
  expect(heard).toEqual(['first 2', 'second 2', 'second 3']);
});
