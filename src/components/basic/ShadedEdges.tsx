import { type ReactNode, useRef, useState } from 'react';
import { type ScrollViewProps, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/app/theme/useTheme';

/** What a scroll view has to tell for its edges to be shaded. */
type ScrollNews = Pick<ScrollViewProps, 'onLayout' | 'onContentSizeChange' | 'onScroll'>;

type Props = {
  /** Draws the scroll view, which takes these. */
  children: (news: ScrollNews) => ReactNode;
  /** Where the shade at the left begins, when something stays in place there. */
  insetLeft?: number;
};

/** Shows at its edges that a view which scrolls sideways holds more than can be seen. */
export function ShadedEdges({ children, insetLeft = 0 }: Props) {
  const { isDark } = useTheme();
  const seen = useRef({ from: 0, width: 0, of: 0 });
  const [hides, setHides] = useState({ left: false, right: false });
  const look = (news: Partial<typeof seen.current>) => {
    const { from, width, of } = Object.assign(seen.current, news);
    const [left, right] = [from > 1, width > 0 && of - width - from > 1];
    setHides(now => (now.left === left && now.right === right ? now : { left, right }));
  };
  const [from, to] = [isDark ? 'rgba(0,0,0,0.6)' : 'rgba(15,23,42,0.2)', 'rgba(15,23,42,0)'];
  const shade = (direction: string) =>
    ({ backgroundImage: `linear-gradient(${direction}, ${from}, ${to})` }) as ViewStyle;
  return (
    <View>
      {children({
        onLayout: ({ nativeEvent }) => look({ width: nativeEvent.layout.width }),
        onContentSizeChange: of => look({ of }),
        onScroll: ({ nativeEvent }) => look({ from: nativeEvent.contentOffset.x }),
      })}
      {hides.left && <View style={[styles.edge, { left: insetLeft }, shade('to right')]} />}
      {hides.right && <View style={[styles.edge, styles.right, shade('to left')]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', top: 0, bottom: 0, width: 14, zIndex: 2, pointerEvents: 'none' },
  right: { right: 0 },
});
