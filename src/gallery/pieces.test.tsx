import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen } from '@testing-library/react-native';
import { FormPage } from '@/components/FormPage';
import { ModalProvider } from '@/components/overlay/ModalProvider';
import { pieces } from './index';

const Stack = createNativeStackNavigator();

// The browser has variants of its own for some of these; this is what phones draw.
test.each(Object.entries(pieces))('%s is drawn on phones', async (name, Piece) => {
  const Screen = () => (
    <FormPage title={name}>
      <Piece />
    </FormPage>
  );
  await render(
    <ModalProvider>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Piece" component={Screen} />
        </Stack.Navigator>
      </NavigationContainer>
    </ModalProvider>,
  );
  expect(screen.getByRole('heading', { name })).toBeOnTheScreen();
});
