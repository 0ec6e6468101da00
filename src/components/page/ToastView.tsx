/*
 * Shows the current toast in the middle of the area it fills. `ToastView` reads the observable
 * `shownToast` and, being an observer, renders again whenever that changes; it has no timer and
 * never clears the toast itself. `ToastBox` draws the text with a spinner or a mark according to
 * the kind.
 */
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { Palette } from '@/app/theme/tokens';
import { useStyles } from '@/app/theme/useTheme';
import { Icon, type IconName } from '@/components/basic/Icon';
import { type ShownToast, shownToast, type ToastKind } from '@/components/message/Toast';

/**
 * A kind without an entry gets no icon; `loading` has none because it shows a spinner instead.
 */
const marks: Partial<Record<ToastKind, IconName>> = {
  success: 'check',
  fail: 'alert-triangle',
  info: 'info',
};

export const ToastView = observer(() => {
  const toast = shownToast.get();
  // The layer with the text lets touches through, so the screen stays usable under a toast. Only
  // `loading` puts a view below it that catches them.
  return (
    <>
      {/* Takes every touch. */}
      {toast?.kind === 'loading' && <View style={StyleSheet.absoluteFill} />}
      {/* Always there, because screen readers announce only what changes inside a region they know. */}
      <View style={styles.layer} pointerEvents="none" aria-live="polite" role="status">
        {toast && <ToastBox {...toast} />}
      </View>
    </>
  );
});

function ToastBox({ kind, text }: ShownToast) {
  const styles = useStyles(createStyles);
  const mark = marks[kind];
  return (
    <View style={styles.toast}>
      {kind === 'loading' && <ActivityIndicator color="white" />}
      {mark && <Icon name={mark} color="white" size={28} />}
      {/* What a server says may be as long as the screen. */}
      <Text numberOfLines={6} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

/**
 * Needs nothing from the theme, so it is built once. Inside `ToastBox` the themed styles of the
 * same name hide it.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 32 },
});

/**
 * White text and icons rely on the fixed dark background, so these colours have to change
 * together.
 */
const createStyles = ({ radius, spacing, shadow, text }: AppTheme) =>
  StyleSheet.create({
    toast: {
      minWidth: 112,
      maxWidth: 320,
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.lg,
      paddingVertical: spacing.base,
      borderRadius: radius.lg,
      // Stands out from the cards of either theme.
      backgroundColor: Palette.gray700,
      ...shadow.lg,
    },
    text: { ...text.md, color: 'white', textAlign: 'center' },
  });
