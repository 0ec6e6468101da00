import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useFocus } from './useNavigation';

const Stack = createNativeStackNavigator();
const container = createNavigationContainerRef<Record<string, undefined>>();
let seen: string[] = [];

const screenNamed = (name: string) => () => {
  useFocus(() => seen.push(name));
  return null;
};
const [List, Detail] = [screenNamed('list'), screenNamed('detail')];

test('a screen is told once each time it comes to the front', async () => {
  const seenAfter = async (step: () => unknown) => {
    seen = [];
    await step();
    return seen;
  };
  const app = (
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="List" component={List} />
        <Stack.Screen name="Detail" component={Detail} />
      </Stack.Navigator>
    </NavigationContainer>
  );
  expect(await seenAfter(() => render(app))).toEqual(['list']);
  expect(await seenAfter(() => act(() => container.navigate('Detail')))).toEqual(['detail']);
  expect(await seenAfter(() => act(() => container.goBack()))).toEqual(['list']);
});
