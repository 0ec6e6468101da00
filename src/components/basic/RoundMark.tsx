import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

type Props = { label: string | number; color: string; backgroundColor: string };

/** A number or a sign in a small circle. */
export function RoundMark({ label, color, backgroundColor }: Props) {
  const styles = useStyles(createStyles);
  return (
    <View style={[styles.circle, { backgroundColor }]}>
      <Text maxFontSizeMultiplier={1.3} style={[styles.label, { color }]}>
        {label}
      </Text>
    </View>
  );
}

const createStyles = ({ radius, text }: AppTheme) =>
  StyleSheet.create({
    circle: {
      width: 24,
      height: 24,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.full,
    },
    label: text.sm,
  });
