import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/app/theme/useTheme';
import { Icon, type IconName } from './Icon';

/** The colours that have a pale ground to go with them. */
export type Tint =
  | 'primary'
  | 'success'
  | 'warning'
  | 'danger'
  | 'accentPurple'
  | 'accentCyan'
  | 'accentPink'
  | 'accentIndigo';

type Props = { name: IconName; tint: Tint; size?: number };

/** An icon on a rounded square in a pale shade of its colour. */
export function TintedIcon({ name, tint, size = 44 }: Props) {
  const { colors, isDark, radius } = useTheme();
  const color = colors[tint];
  // The pale grounds of some colours are made for light surroundings only.
  const backgroundColor = isDark ? `${color}2E` : colors[`${tint}Light`];
  return (
    <View
      style={[
        styles.square,
        { width: size, height: size, borderRadius: radius.lg * (size / 44), backgroundColor },
      ]}
    >
      <Icon name={name} size={size / 2} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({ square: { alignItems: 'center', justifyContent: 'center' } });
