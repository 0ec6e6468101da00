/*
 * Renders each entry of `pieces` inside a real navigator and checks that its page heading appears.
 * An entry added to `pieces` is therefore tested without further work here.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { FormPage } from '@/components/form/FormPage';
import { ModalProvider } from '@/components/overlay/ModalProvider';
import { pieces } from './index';

/**
 * Given up front because no native side measures the insets in a test, and the provider draws no
 * children until it knows them.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const Stack = createNativeStackNavigator();

// The browser has variants of its own for some of these; this is what phones draw.
test.each(Object.entries(pieces))('%s is drawn on phones', async (name, Piece) => {
  // The title is the key itself, which is what the heading is looked up by below.
  const Screen = () => (
    <FormPage title={name}>
      <Piece />
    </FormPage>
  );
  await render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ModalProvider>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Piece" component={Screen} />
          </Stack.Navigator>
        </NavigationContainer>
      </ModalProvider>
    </SafeAreaProvider>,
  );
  // Lists go on drawing for a moment.
  await act(() => new Promise(done => setTimeout(done)));
  expect(screen.getByRole('heading', { name })).toBeOnTheScreen();
});
