import type { GestureResponderEvent } from 'react-native';
import { type Hit, isSecondTap, isStrayTap } from './isStrayTap';

/**
 * For the root view: the second tap of a double tap is meant for what the first one hit, and does nothing
 * when another screen, sheet or button has come into its place.
 */
export const strayTapGuard = {
  onStartShouldSetResponderCapture({ nativeEvent, target }: GestureResponderEvent) {
    const { timestamp, pageX, pageY } = nativeEvent;
    return isStrayTap(target as unknown as Hit, isSecondTap({ time: timestamp, x: pageX, y: pageY }));
  },
};
