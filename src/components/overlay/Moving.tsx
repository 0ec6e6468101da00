import { useEffect, useState } from 'react';
import { Animated, useWindowDimensions } from 'react-native';
import { type Entrance, type MovingProps, slides } from './entrances';

/** Moves a view in when it appears, and out the same way when it is no longer to be shown. */
export function Moving({ from, isShown, inMs, outMs, onLeft, style, children }: MovingProps) {
  const [progress] = useState(() => new Animated.Value(inMs ? 0 : 1));
  const window = useWindowDimensions();

  // biome-ignore lint/correctness/useExhaustiveDependencies: only showing and hiding start a movement
  useEffect(() => {
    const movement = { toValue: isShown ? 1 : 0, duration: isShown ? inMs : outMs, useNativeDriver: true };
    Animated.timing(progress, movement).start(() => {
      if (!isShown) onLeft?.();
    });
  }, [isShown]);

  return (
    <Animated.View pointerEvents="box-none" style={[style, lookAt(progress, from, window)]}>
      {children}
    </Animated.View>
  );
}

function lookAt(progress: Animated.Value, from: Entrance, window: { width: number; height: number }) {
  if (from === 'fadeIn') return { opacity: progress };
  const { axis, from: start } = slides[from];
  const distance = start * (axis === 'Y' ? window.height : window.width);
  const offset = progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  return { transform: [axis === 'Y' ? { translateY: offset } : { translateX: offset }] };
}
