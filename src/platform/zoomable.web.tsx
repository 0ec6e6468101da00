import { type MouseEvent, type TouchEvent, useRef, useState, type WheelEvent } from 'react';
import { Pressable } from 'react-native';
import type { ZoomableProps } from './zoomable';

const LARGEST = 5;
const SWIPE = 80;

/** A frame whose content the mouse wheel enlarges around the pointer. Browsers on phones enlarge any page. */
export function Zoomable({ width, height, onTap, onLongPress, onSwipeDown, children }: ZoomableProps) {
  const [scale, setScale] = useState(1);
  const [origin, setOrigin] = useState('center');
  const touched = useRef({ clientX: 0, clientY: 0 });

  const zoom = ({ deltaY }: WheelEvent) => setScale(Math.min(Math.max(scale * 1.002 ** -deltaY, 1), LARGEST));
  const follow = ({ clientX, clientY, currentTarget }: MouseEvent) => {
    const { left, top } = currentTarget.getBoundingClientRect();
    setOrigin(`${clientX - left}px ${clientY - top}px`);
  };
  const letGo = ({ changedTouches, touches }: TouchEvent) => {
    const [from, { clientX, clientY }] = [touched.current, changedTouches[0]];
    const isWhole = window.visualViewport?.scale === 1 && !touches.length;
    const down = clientY - from.clientY;
    if (isWhole && down > SWIPE && down > Math.abs(clientX - from.clientX)) onSwipeDown();
  };
  return (
    <Pressable
      tabIndex={-1}
      onPress={onTap}
      onLongPress={onLongPress}
      style={{ width, height, overflow: 'hidden' }}
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions: a closer look, nothing that has to be reached */}
      <div
        onWheel={zoom}
        onMouseMove={follow}
        onTouchStart={({ changedTouches }) => {
          touched.current = changedTouches[0];
        }}
        onTouchEnd={letGo}
      >
        <div style={{ transform: `scale(${scale})`, transformOrigin: origin }}>{children}</div>
      </div>
    </Pressable>
  );
}
