import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useState } from 'react';
import { type Navigation, useFilledIn, useFocus, useNavigation } from './useNavigation';

const Stack = createNativeStackNavigator();
const container = createNavigationContainerRef<Record<string, object | undefined>>();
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

let inFront: Navigation;
const fillIn: Record<string, () => void> = {};
const Any = () => {
  const navigation = useNavigation();
  const [isFilledIn, setFilledIn] = useState(false);
  useFilledIn(isFilledIn);
  fillIn[useRoute().name] = () => setFilledIn(true);
  if (navigation.isInFront()) inFront = navigation;
  return null;
};

const Tab = createBottomTabNavigator();
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="Workbench" component={Any} />
  </Tab.Navigator>
);

describe('a route that is open already', () => {
  const open = () =>
    container
      .getRootState()
      ?.routes.map(({ name, params }) => [name, ...Object.values(params ?? {})].join(' '));

  beforeEach(async () => {
    await render(
      <NavigationContainer ref={container}>
        <Stack.Navigator>
          <Stack.Screen name="SupplierList" component={Any} />
          <Stack.Screen name="FabricEditor" component={Any} />
          <Stack.Screen name="FabricDetail" component={Any} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
    await act(() => inFront.navigate('FabricEditor'));
    await act(() => inFront.push('FabricDetail', { fabricId: 44 }));
  });

  test('is gone back to when it shows the same thing', async () => {
    await act(() => inFront.navigate('FabricEditor'));
    expect(open()).toEqual(['SupplierList', 'FabricEditor']);
  });

  test('opens anew when something has been entered in it: the next record starts from an empty form', async () => {
    await act(() => fillIn.FabricEditor());
    await act(() => inFront.navigate('FabricEditor'));
    expect(open()).toEqual(['SupplierList', 'FabricEditor', 'FabricDetail 44', 'FabricEditor']);
  });

  test('opens anew for anything else: no old form comes back as that of another record', async () => {
    await act(() => inFront.navigate('FabricEditor', { fabricId: 44 }));
    await act(() => inFront.navigate('FabricEditor', { fabricId: 44 }));
    expect(open()).toEqual(['SupplierList', 'FabricEditor', 'FabricDetail 44', 'FabricEditor 44']);
  });
});

test('a second tap on a tile of a tab does not open its screen again', async () => {
  await render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="MainTabs" component={Tabs} />
        <Stack.Screen name="SupplierList" component={Any} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const tile = inFront;
  await act(() => {
    tile.navigate('SupplierList');
    tile.navigate('SupplierList');
  });
  expect(container.getRootState()?.routes.map(({ name }) => name)).toEqual(['MainTabs', 'SupplierList']);
});
