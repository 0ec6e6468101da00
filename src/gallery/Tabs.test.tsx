/*
 * Follows the tab page through a failed load, a retry and a return to the tab, inside a real
 * navigation container.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { TabPieces } from './Tabs';

const Stack = createNativeStackNavigator();

test('a tab loads when it is first chosen, says when that fails, and keeps what came', async () => {
  await render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Tabs" component={TabPieces} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const choose = (name: RegExp) => fireEvent.press(screen.getByRole('tab', { name }));
  // No error yet, although the first request would fail: the stock has not been asked.
  expect(screen.queryByText(/No answer/)).toBeNull();

  await choose(/Stock/);
  expect(await screen.findByText(/No answer/)).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('重试'));
  // 2 is the number of requests: the refused one and the retry.
  expect(await screen.findByText('2')).toBeOnTheScreen();

  await choose(/Order/);
  expect(screen.queryByText('2')).toBeNull();
  await choose(/Stock/);
  // `getByText` does not wait, so the value must be there at once; a further request would have
  // shown 3.
  expect(screen.getByText('2')).toBeOnTheScreen();
});
