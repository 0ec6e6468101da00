import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { LocaleStore } from '@/app/i18n/LocaleStore';
import { useGlobalData } from '@/app/storeContainer';
import { ThemeStore } from '@/app/theme/ThemeStore';
import { UserStore } from '@/app/UserStore';
import { lazyScreen } from './lazyScreen';
import { ScreenLayout } from './ScreenLayout';
import { signedOutScreens } from './signedOutScreens';

const Stack = createNativeStackNavigator();

/** What a signed-in user can open. The first screen brings the others along. */
const signedIn = observable.box<Record<string, ComponentType>>(
  { MainTabs: lazyScreen(loadScreens, 'MainTabs') },
  { deep: false },
);

async function loadScreens() {
  const { screens } = await import('./screens');
  runInAction(() => signedIn.set({ ...screens, ...signedIn.get() }));
  return screens;
}

/** The screens of the signed-out or of the signed-in user; changing between the two leaves no old screen open. */
export const AppMain = observer(() => {
  const { hydrated, isLoggedIn } = useGlobalData(UserStore);
  const theme = useGlobalData(ThemeStore);
  const language = useGlobalData(LocaleStore);
  if (!hydrated || !theme.hydrated || !language.hydrated) return null;
  return (
    <Stack.Navigator
      screenLayout={({ children }) => <ScreenLayout>{children}</ScreenLayout>}
      screenOptions={{ headerShown: false, animation: 'slide_from_right' }}
    >
      {Object.entries(isLoggedIn ? signedIn.get() : signedOutScreens).map(([name, screen]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={screen}
          options={name === 'Login' ? { animation: 'none' } : undefined}
        />
      ))}
    </Stack.Navigator>
  );
});
