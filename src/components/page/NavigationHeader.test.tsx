/*
 * Drives the header through a real native stack with two screens, where the first can open the
 * second. Each test renders the stack through `open`, finds buttons by role and name, and checks
 * what is on the screen or whether a callback ran.
 */
import { createStaticNavigation, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from '@/components/basic/Button';
import { Page, type PageProps } from './Page';

/**
 * `First` reads this while it renders, since the navigator creates the screen itself and the test
 * cannot hand it props directly.
 */
let header: Partial<PageProps> = {};

const First = () => {
  const navigation = useNavigation<{ navigate: (name: string) => void }>();
  return (
    <Page title="First" {...header}>
      <Button label="Open" onPress={() => navigation.navigate('Second')} />
    </Page>
  );
};
const Second = () => <Page title="Second" />;

/**
 * The options must be stored before rendering. A call without any stores an empty object, so
 * nothing is carried over from the test before.
 */
function open(options: Partial<PageProps> = {}) {
  header = options;
  const Navigation = createStaticNavigation(
    createNativeStackNavigator({
      screenOptions: { headerShown: false },
      screens: { First, Second },
    }),
  );
  return render(<Navigation />);
}

/**
 * Gives null when there is no such button, where `getByRole` would throw. The name is the
 * translated label, so these tests count on Chinese texts.
 */
const back = () => screen.queryByRole('button', { name: '返回' });

test('only a screen that was opened from another leads back', async () => {
  await open();
  expect(back()).toBeNull();
  await fireEvent.press(screen.getByRole('button', { name: 'Open' }));
  expect(screen.getByRole('heading', { name: 'Second' })).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('button', { name: '返回' }));
  expect(screen.queryByRole('heading', { name: 'Second' })).toBeNull();
});

// `First` has no screen behind it, so the button appears only through `alwaysShowBackItem`, and
// the press runs the callback in place of going back.
test('the first screen shows the way out when asked to', async () => {
  const leave = jest.fn();
  await open({ alwaysShowBackItem: true, onLeftItemClick: leave });
  await fireEvent.press(screen.getByRole('button', { name: '返回' }));
  expect(leave).toHaveBeenCalled();
});

test('a disabled action takes no press', async () => {
  const save = jest.fn();
  await open({ rightItem: 'Save', rightItemDisabled: true, onRightItemClick: save });
  await fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  expect(save).not.toHaveBeenCalled();
});
