import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import {
  clearGlobalData,
  injectable,
  onGlobalDataClear,
  singleton,
  useGlobalData,
  useLocalStore,
  useModuleStore,
  withLocalStore,
  withModuleStore,
} from './storeContainer';

let made = 0;

@singleton()
class Shared {
  readonly id = ++made;
}

@injectable()
class Counter {
  readonly id = ++made;
  constructor(readonly shared: Shared) {}
}

class Basket extends Counter {
  static moduleName = 'basket';
}
injectable()(Basket);

@injectable()
class Panel extends Counter {
  constructor(
    shared: Shared,
    readonly screen: Counter,
  ) {
    super(shared);
  }
}

const seen: Record<string, Counter> = {};
const Show = ({ as }: { as: string }) => {
  seen[as] = useLocalStore<Counter>();
  return <Text>{as}</Text>;
};
const Screen = withLocalStore(Show, Counter);

const Page = withModuleStore(({ as }: { as: string }) => {
  seen[as] = useModuleStore<Basket>();
  return null;
}, Basket);

const Global = () => {
  seen.global = useGlobalData(Shared) as Counter;
  return null;
};

const Asking = ({ ask }: { ask: () => unknown }) => {
  ask();
  return null;
};

test('each open screen has a store of its own over shared singletons, and keeps it between draws', async () => {
  const open = () => (
    <>
      <Screen as="one" />
      <Screen as="two" />
    </>
  );
  const { rerender, unmount } = await render(open());
  const first = seen.one;
  expect(seen.two).not.toBe(first);
  expect(seen.two.shared).toBe(first.shared);
  await rerender(open());
  expect(seen.one).toBe(first);
  await unmount();
  await render(open());
  expect(seen.one).not.toBe(first);
  expect(screen.getByText('one')).toBeTruthy();
});

test('a panel has a store of its own, which can ask for that of the screen around it', async () => {
  const Nested = withLocalStore(() => {
    seen.panel = useLocalStore<Panel>();
    return null;
  }, Panel);
  const Outer = withLocalStore(() => {
    seen.screen = useLocalStore<Counter>();
    return <Nested />;
  }, Counter);
  await render(<Outer />);
  expect((seen.panel as Panel).screen).toBe(seen.screen);
});

test('the pages of a module share a store until the last one has gone', async () => {
  const { rerender, unmount } = await render(
    <>
      <Page as="one" />
      <Page as="two" />
    </>,
  );
  const first = seen.one;
  expect(seen.two).toBe(first);
  await rerender(<Page as="one" />);
  expect(seen.one).toBe(first);
  await unmount();
  await render(<Page as="one" />);
  expect(seen.one).not.toBe(first);
});

test('clearing drops the shared instances, then tells those who asked, once each', async () => {
  await render(<Global />);
  const before = seen.global;
  const told = jest.fn();
  const stop = onGlobalDataClear(told);
  onGlobalDataClear(told);
  clearGlobalData();
  stop();
  clearGlobalData();
  expect(told).toHaveBeenCalledTimes(1);
  await render(<Global />);
  expect(seen.global).not.toBe(before);
});

test.each([
  ['a store outside its screen', () => useLocalStore(), 'local store is not exist!'],
  ['a module store outside its pages', () => useModuleStore(), 'module store is not exist!'],
  ['a class that is no singleton', () => useGlobalData(Counter), 'Counter must be decorated with singleton!'],
])('%s is an error that says so', async (_, ask, message) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await expect(async () => render(<Asking ask={ask} />)).rejects.toThrow(message);
});
