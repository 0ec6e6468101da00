import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { useKeyboardHeight } from '@/platform/keyboard';
import { useLayer } from './Modal';
import { SheetBar } from './SheetBar';

type Props = {
  title: string;
  confirmLabel?: string;
  /** Closes nothing by itself; without it there is no confirm button. */
  onConfirm?: () => void;
  /** Closes the sheet, unless given. */
  onCancel?: () => void;
  /** Share of the window's height, for what is as high with little in it as with much. */
  heightRatio?: number;
  /** What may be longer than the sheet brings its own scroll view or list. */
  children: ReactNode;
};

/** A sheet in which something is chosen or entered, under cancel, title and confirm. For `showSheet`. */
export function ConfirmSheet({ heightRatio, onConfirm, onCancel, children, ...bar }: Props) {
  const styles = useStyles(createStyles);
  const layer = useLayer();
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const room = height - useKeyboardHeight();
  const size = heightRatio
    ? { height: Math.min(Math.round(height * heightRatio), room) }
    : { maxHeight: Math.max(280, room * 0.9) };
  // A second tap on a sheet that is closing confirms nothing.
  const confirm = onConfirm && (() => !layer.isLeaving && onConfirm());
  return (
    <View style={[styles.sheet, { width, paddingBottom: bottom }, size]}>
      <SheetBar {...bar} onCancel={onCancel ?? layer.hide} onConfirm={confirm} />
      {children}
    </View>
  );
}

const createStyles = ({ colors, radius }: AppTheme) =>
  StyleSheet.create({
    sheet: {
      borderTopLeftRadius: radius.xl,
      borderTopRightRadius: radius.xl,
      backgroundColor: colors.bgCard,
    },
  });
