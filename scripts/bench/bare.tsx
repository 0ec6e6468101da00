/*
 * Registers a small app of two screens: a start screen with a field bound to a store, a button
 * that posts the note and one that leads to a list of 500 rows. The benchmark finds its way by the
 * names "List" and "Back", the text field and the test ID "list", so these must stay as they are.
 * `reflect-metadata` comes first because tsyringe needs it in place when it loads.
 */
import 'reflect-metadata';
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import axios from 'axios';
import { registerRootComponent } from 'expo';
import Constants from 'expo-constants';
import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { FlatList, Pressable, Text, TextInput, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { container, singleton } from 'tsyringe';

// The app is compared with this page: the same libraries, each put to its use once, and nothing more.

type Navigation = { navigate: (name: string) => void };

/**
 * The container gives the same store at each `resolve`, so the note outlives a new render of the
 * start screen.
 */
@singleton()
class NoteStore {
  note = '';

  constructor() {
    // Fields are set before the constructor's body runs, so `note` and `send` are both there to be
    // made observable.
    makeAutoObservable(this);
  }

  send = () => axios.post('/notes', { note: this.note });
}

const rows = Array.from({ length: 500 }, (_, i) => `SC${String(i).padStart(4, '0')}`);

/**
 * A typed letter goes into the store and comes back as the field's value through the render that
 * `observer` starts.
 */
const Start = observer(() => {
  const { navigate } = useNavigation<Navigation>();
  const store = container.resolve(NoteStore);
  return (
    <SafeAreaView>
      <TextInput
        aria-label="Note"
        value={store.note}
        onChangeText={text => {
          store.note = text;
        }}
      />
      <Pressable role="button" onPress={store.send}>
        <Text>Send</Text>
      </Pressable>
      <Pressable role="button" onPress={() => navigate('List')}>
        <Text>List</Text>
      </Pressable>
      <Text>{Constants.expoConfig?.version}</Text>
    </SafeAreaView>
  );
});

/**
 * At 96 or more a row, the list is at least 48,000 high, far more than the 10,000 that the
 * benchmark scrolls.
 */
function List() {
  const { goBack } = useNavigation();
  return (
    <>
      <Pressable role="button" onPress={goBack}>
        <Text>Back</Text>
      </Pressable>
      <FlatList
        testID="list"
        data={rows}
        keyExtractor={row => row}
        renderItem={({ item }) => (
          <View style={{ padding: 16, minHeight: 96 }}>
            <Text>{item}</Text>
            <Text>1200</Text>
          </View>
        )}
      />
    </>
  );
}

const Stack = createNativeStackNavigator();

registerRootComponent(() => (
  <SafeAreaProvider>
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Start" component={Start} />
        <Stack.Screen name="List" component={List} />
      </Stack.Navigator>
    </NavigationContainer>
  </SafeAreaProvider>
));
