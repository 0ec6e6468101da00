import { useIsFocused } from '@react-navigation/native';
import { StatusBar, type StatusBarStyle } from 'react-native';

export type ScreenStatusBarProps = { barStyle: StatusBarStyle };

/** Colours clock and battery for the screen around it. Screens below and other tabs stay mounted; only the one in front decides. */
export const ScreenStatusBar = ({ barStyle }: ScreenStatusBarProps) =>
  useIsFocused() && <StatusBar barStyle={barStyle} />;
