import type { PropsWithChildren } from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

// The rows of long lists are made of these. On phones they are the toolkit's own views; the browser has
// lighter ones, with which a card full of small parts takes a third of the time.
export { Text, View };

export type TouchProps = PropsWithChildren<{
  onPress: () => void;
  /** Without one it is a card that can be pressed anywhere: something in it carries its name. */
  role?: 'button' | 'link';
  'aria-label'?: string;
  'aria-disabled'?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

export const Touch = ({ style, ...touch }: TouchProps) => (
  <Pressable
    {...touch}
    accessible={!!touch.role}
    // A finger that scrolls presses nothing.
    unstable_pressDelay={120}
    style={({ pressed }) => [style, pressed && !!touch.role && { opacity: 0.6 }]}
  />
);

export type IdleFieldProps = {
  'aria-label': string;
  'aria-disabled'?: boolean;
  value: string;
  /** Told when the user turns to it: then a text field has to take its place. */
  onEnter: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** Stands for a text field in which nobody types. */
export const IdleField = ({ value, onEnter, textStyle, ...field }: IdleFieldProps) => (
  <Pressable {...field} aria-valuetext={value} onPress={onEnter}>
    <Text style={textStyle}>{value}</Text>
  </Pressable>
);

export type StripProps = PropsWithChildren<{ gap: number }>;

/** A row that scrolls sideways. */
export const Strip = ({ gap, children }: StripProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={{ gap }}
  >
    {children}
  </ScrollView>
);
