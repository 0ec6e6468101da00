import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Icon, type IconName } from './Icon';
import { shownToast, type ToastKind } from './Toast';

const marks: Partial<Record<ToastKind, IconName>> = {
  success: 'check',
  fail: 'alert-triangle',
  info: 'info',
};

export const ToastView = observer(() => {
  const styles = useStyles(createStyles);
  const toast = shownToast.get();
  const isBusy = toast?.kind === 'loading';
  const mark = toast && marks[toast.kind];
  return (
    // Always there, because screen readers announce only what changes inside a region they know.
    <View style={styles.layer} pointerEvents={isBusy ? 'auto' : 'none'} aria-live="polite" role="status">
      {toast && (
        <View style={styles.toast}>
          {isBusy && <ActivityIndicator color="white" />}
          {mark && <Icon name={mark} color="white" size={28} />}
          <Text style={styles.text}>{toast.text}</Text>
        </View>
      )}
    </View>
  );
});

const createStyles = ({ radius, spacing, shadow, text }: AppTheme) =>
  StyleSheet.create({
    layer: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      padding: spacing.xxl,
    },
    toast: {
      minWidth: 112,
      maxWidth: 320,
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.lg,
      paddingVertical: spacing.base,
      borderRadius: radius.lg,
      backgroundColor: 'rgba(31,41,55,0.94)',
      ...shadow.lg,
    },
    text: { ...text.md, color: 'white', textAlign: 'center' },
  });
