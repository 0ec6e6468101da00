import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { useKeyboardHeight } from '@/platform/keyboard';

/** Share of the room above the keyboard that a sheet takes at most: what lies behind stays in sight. */
const most = 0.9;

type Props = {
  /** Share of the window's height, for what is as high with little in it as with much. */
  heightRatio?: number;
  children: ReactNode;
};

/** What every sheet at the bottom of the screen lies on. */
export function SheetSurface({ heightRatio, children }: Props) {
  const styles = useStyles(createStyles);
  const { width, height } = useWindowDimensions();
  const { bottom, left, right } = useSafeAreaInsets();
  const maxHeight = Math.max(280, (height - useKeyboardHeight()) * most);
  const size = { width, height: heightRatio && height * heightRatio, maxHeight };
  const room = { paddingBottom: bottom, paddingLeft: left, paddingRight: right };
  return <View style={[styles.surface, size, room]}>{children}</View>;
}

const createStyles = ({ colors, radius }: AppTheme) =>
  StyleSheet.create({
    surface: {
      borderTopLeftRadius: radius.xl,
      borderTopRightRadius: radius.xl,
      backgroundColor: colors.bgCard,
    },
  });
