import 'react-native-gesture-handler/jestSetup';
import { act, render } from '@testing-library/react-native';
import { createGestureController } from 'react-native-gesture-handler/jest-utils';
import { GestureRoot } from './gestures';
import { Zoomable } from './zoomable';

jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));

test('a pinch enlarges, and only a long way down is a swipe', async () => {
  const heard = { onTap: jest.fn(), onLongPress: jest.fn(), onSwipeDown: jest.fn(), onZoom: jest.fn() };
  await render(
    <GestureRoot>
      <Zoomable width={390} height={844} {...heard} />
    </GestureRoot>,
  );
  const make = (name: string, event: object) =>
    act(async () => {
      const gesture = createGestureController(name);
      gesture.begin();
      gesture.activate();
      gesture.update(event);
      gesture.end(event);
    });

  await make('swipe', { translationY: 40 });
  expect(heard.onSwipeDown).not.toHaveBeenCalled();
  await make('swipe', { translationY: 120 });
  expect(heard.onSwipeDown).toHaveBeenCalledTimes(1);
  await make('pinch', { scale: 2, scaleChange: 2 });
  expect(heard.onZoom).toHaveBeenLastCalledWith(true);
});
