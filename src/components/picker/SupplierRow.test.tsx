import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { type Supplier, SupplierApi } from '@/api/SupplierApi';
import { AppEvents, emitAppEvent } from '@/components/message/AppEvents';
import { SupplierRow } from './SupplierRow';
import { showSupplierPicker } from './showSupplierPicker';

jest.mock('./showSupplierPicker', () => ({ showSupplierPicker: jest.fn() }));

const Stack = createNativeStackNavigator();
const container = createNavigationContainerRef<Record<string, undefined>>();

function Editor({ name }: { name: string }) {
  const [supplier, setSupplier] = useState({ id: 7, name: '锦绣' });
  return (
    <>
      <SupplierRow
        type="FABRIC"
        supplierId={supplier.id}
        supplierName={supplier.name}
        onChange={(id, newName) => setSupplier({ id, name: newName })}
      />
      <Text>{`${name}: ${supplier.id} ${supplier.name}`}</Text>
    </>
  );
}

const openEditors = async () => {
  await render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="Order">{() => <Editor name="order" />}</Stack.Screen>
        <Stack.Screen name="Fabric">{() => <Editor name="fabric" />}</Stack.Screen>
        <Stack.Screen name="SupplierEditor">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(() => container.navigate('Fabric'));
};

const add = (type: string) =>
  act(async () => {
    jest.mocked(showSupplierPicker).mock.lastCall?.[0].onQuickAdd?.('新桥');
    emitAppEvent(AppEvents.supplierCreated, { id: 8, name: '新桥', type });
    container.goBack();
  });

const shown = (text: string) => screen.findByText(text, { includeHiddenElements: true });

test('a supplier added on the way goes to the editor right below its form, and to no other', async () => {
  await openEditors();
  await fireEvent.press(screen.getByLabelText('请选择 供应商'));
  await add('ACCESSORY');
  await shown('fabric: 7 锦绣');
  await add('ACCESSORY,FABRIC');
  await shown('fabric: 8 新桥');
  await shown('order: 7 锦绣');
});

test('a supplier opened by its name shows the name that it was given there', async () => {
  const read = jest.spyOn(SupplierApi.prototype, 'getSupplierById');
  const answer = (supplierName: string) => read.mockResolvedValueOnce({ supplierName } as Supplier);
  await openEditors();
  answer('锦绣');
  await fireEvent.press(screen.getByRole('link'));
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'SupplierEditor',
    params: { mode: 'edit', supplier: { id: 7 } },
  });
  answer('锦绣布行');
  await act(() => container.goBack());
  await shown('fabric: 7 锦绣布行');
});
