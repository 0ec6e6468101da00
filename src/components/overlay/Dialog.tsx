/*
 * Draws a card whose title, message and footer stay in place while the children between them
 * scroll. `showDialog` puts it in a layer with animation on, which the caller's options can
 * override. Without a `containerStyle` that layer centres it.
 */
import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { useKeyboardHeight } from '@/platform/keyboard';
import { Modal, type ModalOptions } from './Modal';
import { TitleBar } from './TitleBar';

type Props = {
  title: string;
  message?: string;
  /** Stays below what scrolls, such as an `ActionBar`. */
  footer?: ReactNode;
  /**
   * Scrolls once the card has reached its greatest height.
   */
  children?: ReactNode;
};

/** Shows a `Dialog`. */
export const showDialog = (dialog: ReactElement, options?: ModalOptions) =>
  Modal.show(dialog, { animation: true, ...options });

/** A question with a few fields, or a small table, in the middle of the screen. */
export function Dialog({ title, message, footer, children }: Props) {
  const styles = useStyles(createStyles);
  const { width, height } = useWindowDimensions();
  // Takes 80% of what the keyboard leaves free, but at least 280. With 800 high and a keyboard of
  // 300 that is 400; with 600 high it would be 240, so 280 is used. The width leaves 32 in all
  // beside the card and stops at 480: 390 gives 358, 1024 gives 480.
  const maxHeight = Math.max(280, (height - useKeyboardHeight()) * 0.8);
  return (
    <View style={[styles.card, { width: Math.min(width - 32, 480), maxHeight }]}>
      <TitleBar title={title} />
      {!!message && <Text style={styles.message}>{message}</Text>}
      <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        {children}
      </ScrollView>
      {footer}
    </View>
  );
}

/**
 * `overflow` clips the scrolling content and the footer to the rounded corners.
 */
const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { borderRadius: radius.lg, backgroundColor: colors.bgCard, overflow: 'hidden' },
    message: {
      ...text.md,
      paddingHorizontal: spacing.base,
      paddingBottom: spacing.sm,
      color: colors.textSecondary,
    },
  });
