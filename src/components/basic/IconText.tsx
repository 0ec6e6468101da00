import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Icon, type IconName } from './Icon';

type Props = {
  icon?: IconName;
  text: string;
  /** With a colour and a size, which the icon takes over. */
  style: StyleProp<TextStyle>;
  numberOfLines?: number;
};

/** A text that begins with an icon of its size. */
export function IconText({ icon, text, style, numberOfLines }: Props) {
  const { fontSize, color } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={styles.row}>
      {icon && <Icon name={icon} size={fontSize} color={color as string} />}
      <Text numberOfLines={numberOfLines} style={[styles.text, style]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1 },
});
