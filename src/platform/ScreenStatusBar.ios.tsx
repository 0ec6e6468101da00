import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import type { ScreenStatusBarProps } from './ScreenStatusBar';

/** An iPhone asks the route in front; the toolkit's own status bar changes nothing there. */
export function ScreenStatusBar({ barStyle }: ScreenStatusBarProps) {
  const navigation = useNavigation();
  const isInFront = useIsFocused();
  useLayoutEffect(() => {
    if (!isInFront) return;
    // Tabs have no such option: the route that holds them does.
    const route = navigation.getState()?.type === 'tab' ? navigation.getParent() : navigation;
    route?.setOptions({ statusBarStyle: barStyle === 'light-content' ? 'light' : 'dark' });
  }, [navigation, isInFront, barStyle]);
  return null;
}
