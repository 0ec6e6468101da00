/*
 * Renders tabs within a native stack and checks which status bar style reaches the rendered output
 * as the tabs change.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStaticNavigation, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import type { StatusBarStyle } from 'react-native';
import { ScreenStatusBar } from './ScreenStatusBar';

type Go = { navigate: (name: string) => void; goBack: () => void };
let go: Go;

const screenWith = (barStyle: StatusBarStyle) => () => {
  const navigation = useNavigation<Go>();
  // The first screen to render supplies the navigation that the test later uses to switch tabs.
  go ??= navigation;
  return <ScreenStatusBar barStyle={barStyle} />;
};

test('the route in front tells an iPhone how to colour its status bar, for its tabs as well', async () => {
  jest.useFakeTimers();
  const Tabs = createBottomTabNavigator({
    screens: { Home: screenWith('light-content'), Work: screenWith('dark-content') },
  });
  // The stack around the tabs is needed because the style is an option of its route, not of a tab.
  const Navigation = createStaticNavigation(createNativeStackNavigator({ screens: { Tabs } }));
  await render(<Navigation />);
  // Collects every style in the output, so the expected single match also shows that no second one
  // is set.
  const asked = () => JSON.stringify(screen.toJSON()).match(/"statusBarStyle":"\w+"/g);
  expect(asked()).toEqual(['"statusBarStyle":"light"']);
  await act(() => go.navigate('Work'));
  expect(asked()).toEqual(['"statusBarStyle":"dark"']);
  jest.useRealTimers();
});
