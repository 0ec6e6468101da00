/*
 * Builds the page around the sign-in by SMS: background, brand, SignInCard, the developers' corner
 * and a footer. It shares its MobileLoginStore with the card and itself uses it only to start
 * over, when the screen goes away or another server is chosen. The ornaments are drawn in a second
 * pass, shortly after the form.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { appVersion } from '@/app/appVersion';
import { deployment } from '@/app/deployment';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { KeyboardAwareScrollView } from '@/platform/keyboard';
import { ScreenStatusBar } from '@/platform/ScreenStatusBar';
import { BottomTags } from './BottomTags';
import { Brand } from './Brand';
import { DeveloperCorner } from './DeveloperCorner';
import { LoginBackground } from './LoginBackground';
import { LOGIN_BG, VERSION_FAINT } from './loginPalette';
import { MobileLoginStore } from './MobileLoginStore';
import { SignInCard } from './SignInCard';

/** The first screen of whoever is not signed in. */
function MobileLogin() {
  const store = useLocalStore<MobileLoginStore>();
  const { t, locale } = useI18n();
  // Follows the window, also when it is turned. The space above the brand takes at most 14 % of
  // it, 112 of a height of 800.
  const { height } = useWindowDimensions();
  // On a slow phone the form can be used sooner when the ornaments follow.
  const [isFormOut, setFormOut] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setFormOut(true), 50);
    // Clearing the timer prevents a late redraw. backToPhone also stops the countdown's interval
    // and makes pending answers void, so that nothing works on for a screen that is gone.
    return () => {
      clearTimeout(timer);
      store.backToPhone();
    };
  }, [store]);
  // With "handled", a tap on a button counts at once although the keyboard is open. The corner
  // comes after the content so that it lies above it and receives the taps.
  return (
    <View style={[styles.fill, styles.ground]}>
      <ScreenStatusBar barStyle="light-content" />
      {isFormOut && <LoginBackground />}
      <SafeAreaView style={styles.fill}>
        <KeyboardAwareScrollView
          bottomOffset={20}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.scrolled}
        >
          <View style={styles.content}>
            {/* Gives way where the window is low. */}
            <View style={{ flexGrow: 1, maxHeight: height * 0.14 }} />
            <Brand />
            <SignInCard />
            {isFormOut && <BottomTags />}
          </View>
          <DeveloperCorner onServerChange={() => store.backToPhone()} />
        </KeyboardAwareScrollView>
        <Text style={styles.footer}>
          {t('login.brand.title')} · {appVersion}
          {'\n'}
          {deployment.about.icpNumber[locale]}
        </Text>
      </SafeAreaView>
    </View>
  );
}

/**
 * The card finds this same store through useLocalStore, so it must be rendered inside this screen.
 */
export const MobileLoginScreen = withLocalStore(MobileLogin, MobileLoginStore);

/**
 * The growing scroll content fills a tall window and scrolls in a low one. On a wide window the
 * column stops at 440 and stays centred.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  ground: { backgroundColor: LOGIN_BG },
  scrolled: { flexGrow: 1 },
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 440,
    alignSelf: 'center',
    gap: 32,
    paddingHorizontal: 24,
    paddingBottom: 32,
  },
  footer: {
    paddingHorizontal: 24,
    paddingBottom: 12,
    fontSize: 11,
    lineHeight: 18,
    textAlign: 'center',
    color: VERSION_FAINT,
  },
});
