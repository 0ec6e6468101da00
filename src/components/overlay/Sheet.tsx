import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { useKeyboardHeight } from '@/platform/keyboard';
import type { ModalOptions } from './Modal';
import { SlideModal } from './SlideModal';
import { TitleBar } from './TitleBar';

type Props = {
  title: string;
  /** Stays below what scrolls, such as an `ActionBar`. */
  footer?: ReactNode;
  /** As high with little in it as with much: nothing moves when rows arrive or another tab is chosen. */
  isTall?: boolean;
  children?: ReactNode;
};

/** Shows a `Sheet`, or another view as wide as the screen. */
export const showSheet = (sheet: ReactElement, options?: ModalOptions) =>
  SlideModal.show(sheet, {
    slideModalType: 'bottom',
    containerStyle: { alignItems: 'stretch' },
    ...options,
  });

/** A short form or list at the bottom of the screen, closed by its × or by a tap beside it. */
export function Sheet({ title, footer, isTall, children }: Props) {
  const styles = useStyles(createStyles);
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const maxHeight = Math.max(280, (height - useKeyboardHeight()) * 0.9);
  return (
    <View style={[styles.sheet, { maxHeight, paddingBottom: bottom }, isTall && { height: maxHeight }]}>
      <TitleBar title={title} />
      <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        {children}
      </ScrollView>
      {footer}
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
