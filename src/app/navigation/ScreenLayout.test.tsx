import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { reportError } from '@/platform/crashReporter';
import { setLogInterceptor } from '@/platform/logModule';
import { ScreenLayout } from './ScreenLayout';

jest.mock('@/platform/crashReporter', () => ({ reportError: jest.fn() }));

const Stack = createNativeStackNavigator();
const container = createNavigationContainerRef<Record<string, undefined>>();

const List = () => <Text>生产单</Text>;

/** What the server sends: at first something that can't be drawn. */
let sent = '{"token":"S3cret"';
class OrderStore {
  readonly reply = sent;
}
const Order = withLocalStore(() => {
  const { reply } = useLocalStore<OrderStore>();
  if (!reply.endsWith('}')) throw new Error(`No end: ${reply}`);
  return <Text>{JSON.parse(reply).name}</Text>;
}, OrderStore);

test('a screen that fails while it is drawn says so, starts anew, and leaves the others alone', async () => {
  const lines: string[] = [];
  setLogInterceptor(line => lines.push(line));
  jest.spyOn(console, 'error').mockImplementation();
  await render(
    <NavigationContainer ref={container}>
      <Stack.Navigator screenLayout={({ children }) => <ScreenLayout>{children}</ScreenLayout>}>
        <Stack.Screen name="List" component={List} />
        <Stack.Screen name="Order" component={Order} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(() => container.navigate('Order'));
  expect(screen.getByText('加载失败')).toBeOnTheScreen();
  expect(reportError).toHaveBeenCalledTimes(1);
  expect(lines).toEqual([expect.stringContaining('[CRASH] fatal=false msg=No end: {"token":"***"')]);

  sent = '{"name":"白布"}';
  await fireEvent.press(screen.getByText('重试'));
  expect(screen.getByText('白布')).toBeOnTheScreen();

  sent = '';
  await act(() => container.goBack());
  await act(() => container.navigate('Order'));
  await fireEvent.press(screen.getByLabelText('返回'));
  expect(screen.getByText('生产单')).toBeOnTheScreen();
  expect(container.getCurrentRoute()?.name).toBe('List');
});
