import { useLayoutEffect, useRef } from 'react';
import { type HostInstance, View } from 'react-native';
import { type Entrance, type MovingProps, slides } from './entrances';

/** As on phones, but moved by the browser itself, which stays smooth while scripts are busy. */
export function Moving({ from, isShown, inMs, outMs, onLeft, style, children }: MovingProps) {
  const box = useRef<HostInstance>(null);
  const last = useRef<Animation>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only showing and hiding start a movement
  useLayoutEffect(() => {
    const element = box.current as unknown as HTMLElement;
    // Each way is a movement of its own: Chromium may not tell the end of one that is played backwards.
    const frames = isShown ? framesOf(from) : framesOf(from).reverse();
    const duration = Math.max(isShown ? inMs : outMs, 1);
    const movement = element.animate(frames, { duration, easing: 'ease-in-out', fill: 'both' });
    // One that turns round half way begins where the other has come to.
    if (last.current) movement.currentTime = (1 - progressOf(last.current)) * duration;
    last.current?.cancel();
    last.current = movement;
    movement.onfinish = () => {
      if (!isShown) onLeft?.();
    };
  }, [isShown]);

  return (
    <View ref={box} pointerEvents="box-none" style={style}>
      {children}
    </View>
  );
}

const progressOf = ({ currentTime, effect }: Animation) =>
  Number(currentTime) / Number(effect?.getTiming().duration);

function framesOf(from: Entrance) {
  if (from === 'fadeIn') return [{ opacity: 0 }, { opacity: 1 }];
  const { axis, from: start } = slides[from];
  return [
    { transform: `translate${axis}(${start * 100}${axis === 'Y' ? 'vh' : 'vw'})` },
    { transform: 'none' },
  ];
}
