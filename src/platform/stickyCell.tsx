import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import { Animated, type ScrollViewProps, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

const ScrollX = createContext<Animated.Value | undefined>(undefined);

/** Scrolls the rows of a table sideways; the `StickyCell`s in them stay at the left edge. */
export function SidewaysTable({ children, onScroll, ...news }: PropsWithChildren<ScrollViewProps>) {
  const [x] = useState(() => new Animated.Value(0));
  return (
    <Animated.ScrollView
      {...news}
      horizontal
      bounces={false}
      persistentScrollbar
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ flexGrow: 1, flexDirection: 'column' }}
      scrollEventThrottle={16}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x } } }], {
        useNativeDriver: true,
        listener: onScroll,
      })}
    >
      <ScrollX.Provider value={x}>{children}</ScrollX.Provider>
    </Animated.ScrollView>
  );
}

export function StickyCell({ style, ...props }: ViewProps & { style?: StyleProp<ViewStyle> }) {
  const x = useContext(ScrollX);
  return <Animated.View {...props} style={[style, { zIndex: 1 }, x && { transform: [{ translateX: x }] }]} />;
}
