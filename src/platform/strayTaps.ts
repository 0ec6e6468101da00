import type { GestureResponderEvent } from 'react-native';
import { type Hit, isStrayTap, SOON } from './isStrayTap';

/** How near a tap follows another to be the second of a double tap. */
const NEAR = 24;

let last = { timestamp: 0, pageX: 0, pageY: 0 };

/**
 * For the root view: the second tap of a double tap is meant for what the first one hit, and does nothing
 * when another screen, sheet or button has come into its place.
 */
export const strayTapGuard = {
  onStartShouldSetResponderCapture({ nativeEvent, target }: GestureResponderEvent) {
    const { timestamp, pageX, pageY } = nativeEvent;
    const isNear = Math.hypot(pageX - last.pageX, pageY - last.pageY) < NEAR;
    const isRepeated = isNear && timestamp - last.timestamp < SOON;
    last = { timestamp, pageX, pageY };
    return isStrayTap(target as unknown as Hit, isRepeated);
  },
};
