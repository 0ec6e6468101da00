import { createContext, type PropsWithChildren, useContext, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** Knows how far a page has been scrolled, and tells the lists on it when its end comes near. */
class ScrollEnd {
  readonly listeners = new Set<() => void>();
  private height = 0;
  private contentHeight = 0;
  private scrolled = 0;

  readonly events: ScrollViewProps = {
    scrollEventThrottle: 100,
    onLayout: ({ nativeEvent }) => {
      this.height = nativeEvent.layout.height;
      this.look();
    },
    onContentSizeChange: (_, height) => {
      this.contentHeight = height;
      this.look();
    },
    onScroll: ({ nativeEvent }) => {
      this.scrolled = nativeEvent.contentOffset.y;
      this.look();
    },
  };

  look() {
    const below = this.contentHeight - this.scrolled - this.height;
    // Under another screen nothing has a height.
    if (this.height && below < this.height / 2) for (const tell of this.listeners) tell();
  }
}

const Place = createContext(new ScrollEnd());

/** A page that scrolls as a whole, with lists on it that read on. */
export function ScrollPage({ children, ...props }: PropsWithChildren<ScrollViewProps>) {
  const [end] = useState(() => new ScrollEnd());
  return (
    <ScrollView {...props} {...end.events}>
      <Place value={end}>{children}</Place>
    </ScrollView>
  );
}

/** Calls back while the end of the page is near: when it comes there, and when more stands above it. */
export function useScrollEnd(callback: () => void) {
  const end = useContext(Place);
  const latest = useRef(callback);
  latest.current = callback;
  useEffect(() => {
    const tell = () => latest.current();
    end.listeners.add(tell);
    end.look();
    return () => void end.listeners.delete(tell);
  }, [end]);
}
