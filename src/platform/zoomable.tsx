import { type PropsWithChildren, useState } from 'react';
import {
  GestureDetector,
  useCompetingGestures,
  useLongPressGesture,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

export type ZoomableProps = PropsWithChildren<{
  width: number;
  height: number;
  onTap: () => void;
  onLongPress: () => void;
  onSwipeDown: () => void;
  /** Told when the picture becomes larger than its frame, and when it is whole again. */
  onZoom: (isZoomed: boolean) => void;
}>;

const LARGEST = 5;
const SWIPE = 80;

/** A frame whose content is enlarged with two fingers and then moved with one. */
export function Zoomable(props: ZoomableProps) {
  const { width, height, onTap, onLongPress, onSwipeDown, onZoom, children } = props;
  const [isZoomed, setZoomed] = useState(false);
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);

  const zoomed = (now: boolean) => {
    setZoomed(now);
    onZoom(now);
  };
  const within = (offset: number, size: number) => {
    'worklet';
    const room = (size * (scale.value - 1)) / 2;
    return Math.min(Math.max(offset, -room), room);
  };

  const pinch = usePinchGesture({
    testID: 'pinch',
    onUpdate: ({ scaleChange }) => {
      'worklet';
      scale.value = Math.min(Math.max(scale.value * scaleChange, 1), LARGEST);
      x.value = within(x.value, width);
      y.value = within(y.value, height);
    },
    onDeactivate: () => {
      'worklet';
      if (scale.value < 1.05) scale.value = withTiming(1);
      scheduleOnRN(zoomed, scale.value >= 1.05);
    },
  });
  const move = usePanGesture({
    enabled: isZoomed,
    onUpdate: ({ changeX, changeY }) => {
      'worklet';
      x.value = within(x.value + changeX, width);
      y.value = within(y.value + changeY, height);
    },
  });
  const swipe = usePanGesture({
    testID: 'swipe',
    enabled: !isZoomed,
    activeOffsetY: 24,
    failOffsetX: [-16, 16],
    onDeactivate: ({ translationY }) => {
      'worklet';
      if (translationY > SWIPE) scheduleOnRN(onSwipeDown);
    },
  });
  const press = useLongPressGesture({
    onActivate: () => {
      'worklet';
      scheduleOnRN(onLongPress);
    },
  });
  const tap = useTapGesture({
    onActivate: () => {
      'worklet';
      scheduleOnRN(onTap);
    },
  });
  const gesture = useSimultaneousGestures(pinch, useCompetingGestures(move, swipe, press, tap));
  const look = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }],
  }));

  return (
    <GestureDetector gesture={gesture}>
      <Animated.View style={[{ width, height }, look]}>{children}</Animated.View>
    </GestureDetector>
  );
}
