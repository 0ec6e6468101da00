import type { PropsWithChildren } from 'react';
import { Pressable, ScrollView, type StyleProp, Text, View, type ViewStyle } from 'react-native';

// The rows of long lists are made of these. On phones they are the toolkit's own views; the browser has
// lighter ones, with which a card full of small parts takes a third of the time.
export { Text, View };

export type TouchProps = PropsWithChildren<{
  onPress: () => void;
  /** Without one it is a card that can be pressed anywhere: something in it carries its name. */
  role?: 'button' | 'link';
  'aria-label'?: string;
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
