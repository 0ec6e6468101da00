/*
 * Starts an app that shows the entries of `pieces` one at a time. A contents screen draws one row
 * for each key, and pressing a row navigates to the route of the same name, because the navigator
 * registers a screen for each key too. Two further rows switch the theme mode and the locale. The
 * providers wrap the navigator, so the contents and the pieces can use theme, texts, modals and
 * navigation alike.
 */
import '@/app/storeContainer';
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AppLocaleProvider, useI18n } from '@/app/i18n/AppLocaleProvider';
import { LocaleStore } from '@/app/i18n/LocaleStore';
import { container, useGlobalData } from '@/app/storeContainer';
import { ThemeStore } from '@/app/theme/ThemeStore';
import { AppThemeProvider } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { MenuRow } from '@/components/basic/MenuRow';
import { ModalProvider } from '@/components/overlay/ModalProvider';
import { Page } from '@/components/page/Page';
import { GestureRoot } from '@/platform/gestures';
import { KeyboardProvider } from '@/platform/keyboard';
import { pieces } from './index';

/**
 * Route names are plain strings here, since they come from the keys of `pieces` at run time.
 */
type Navigation = { navigate: (name: string) => void };

const Contents = observer(() => {
  const theme = useGlobalData(ThemeStore);
  const { locale, setLocale } = useI18n();
  const { navigate } = useNavigation<Navigation>();
  // The row names the mode it leads to: in 'dark' it offers 'light', and in anything else it
  // offers 'dark'.
  const nextMode = theme.mode === 'dark' ? 'light' : 'dark';
  const nextLocale = locale === 'en' ? 'zh-Hans-CN' : 'en';
  return (
    <Page title="Gallery">
      <ScrollView>
        <Card>
          <MenuRow label={`Show in ${nextMode}`} onPress={() => theme.setMode(nextMode)} />
          <MenuRow label={`Show in ${nextLocale}`} onPress={() => setLocale(nextLocale)} isLast />
        </Card>
        <Card>
          {Object.keys(pieces).map(name => (
            <MenuRow key={name} label={name} onPress={() => navigate(name)} />
          ))}
        </Card>
      </ScrollView>
    </Page>
  );
});

const Stack = createNativeStackNavigator();

/**
 * A key of `pieces` must not be `Contents`, as route names have to be unique within a navigator.
 */
function Gallery() {
  return (
    <GestureRoot style={{ flex: 1 }}>
      <SafeAreaProvider>
        <KeyboardProvider>
          <AppThemeProvider>
            <AppLocaleProvider>
              <ModalProvider>
                <NavigationContainer>
                  <Stack.Navigator screenOptions={{ headerShown: false }}>
                    <Stack.Screen name="Contents" component={Contents} />
                    {Object.entries(pieces).map(([name, Piece]) => (
                      <Stack.Screen key={name} name={name}>
                        {() => (
                          <Page title={name}>
                            <Piece />
                          </Page>
                        )}
                      </Stack.Screen>
                    ))}
                  </Stack.Navigator>
                </NavigationContainer>
              </ModalProvider>
            </AppLocaleProvider>
          </AppThemeProvider>
        </KeyboardProvider>
      </SafeAreaProvider>
    </GestureRoot>
  );
}

// Both stores are told to hydrate before the root is registered. Neither call is awaited, so
// whatever they do asynchronously may end after the first drawing.
container.resolve(ThemeStore).hydrate();
container.resolve(LocaleStore).hydrate();
registerRootComponent(Gallery);
