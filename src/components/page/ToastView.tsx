import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AppTheme } from '@/app/theme/themes';
import { Palette } from '@/app/theme/tokens';
import { useStyles } from '@/app/theme/useTheme';
import { Icon, type IconName } from '@/components/basic/Icon';
import { type ShownToast, shownToast, type ToastKind } from '@/components/message/Toast';
import { BACK_WIDTH, HEADER_HEIGHT } from './NavigationHeader';

const marks: Partial<Record<ToastKind, IconName>> = {
  success: 'check',
  fail: 'alert-triangle',
  info: 'info',
};

export const ToastView = observer(() => {
  const toast = shownToast.get();
  return (
    <>
      {toast?.kind === 'loading' && <Cover mayLeave={toast.mayLeave} />}
      {/* Always there, because screen readers announce only what changes inside a region they know. */}
      <View style={styles.layer} pointerEvents="none" aria-live="polite" role="status">
        {toast && <ToastBox {...toast} />}
      </View>
    </>
  );
});

/** Takes every touch, except on the corner where the way back is. */
function Cover({ mayLeave }: Pick<ShownToast, 'mayLeave'>) {
  const { top, left } = useSafeAreaInsets();
  const edge = top + HEADER_HEIGHT;
  if (!mayLeave) return <View style={StyleSheet.absoluteFill} />;
  return (
    <>
      <View style={[StyleSheet.absoluteFill, { top: edge }]} />
      <View style={[StyleSheet.absoluteFill, { bottom: undefined, height: edge, left: left + BACK_WIDTH }]} />
    </>
  );
}

function ToastBox({ kind, text }: ShownToast) {
  const styles = useStyles(createStyles);
  const mark = marks[kind];
  return (
    <View style={styles.toast}>
      {kind === 'loading' && <ActivityIndicator color="white" />}
      {mark && <Icon name={mark} color="white" size={28} />}
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 32 },
});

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
