import { type ReactNode, useEffect, useRef } from 'react';
import ReanimatedSwipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { ACTION_WIDTH, SwipeAction, type SwipeActionProps } from './SwipeAction';

type Props = SwipeActionProps & {
  /** The record on the card. A list uses its cards again for other records, and those begin closed. */
  recordId?: number;
  marginBottom?: number;
  /** The card. */
  children: ReactNode;
};

/** A list card with one action, which a swipe to the left uncovers. */
export function SwipeableActionCard({ recordId, marginBottom = 12, children, ...action }: Props) {
  const row = useRef<SwipeableMethods>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another record is all it waits for
  useEffect(() => row.current?.reset(), [recordId]);
  return (
    <ReanimatedSwipeable
      ref={row}
      friction={2}
      rightThreshold={40}
      overshootRight={false}
      renderRightActions={progress => (
        <Arriving progress={progress} marginBottom={marginBottom}>
          <SwipeAction
            {...action}
            onAction={() => {
              row.current?.close();
              action.onAction();
            }}
          />
        </Arriving>
      )}
    >
      {children}
    </ReanimatedSwipeable>
  );
}

type ArrivingProps = { progress: SharedValue<number>; marginBottom: number; children: ReactNode };

function Arriving({ progress, marginBottom, children }: ArrivingProps) {
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: ACTION_WIDTH * (1 - Math.min(Math.max(progress.value, 0), 1)) }],
  }));
  return <Animated.View style={[{ width: ACTION_WIDTH, marginBottom }, place]}>{children}</Animated.View>;
}
