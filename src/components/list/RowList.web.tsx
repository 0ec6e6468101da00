import { type CSSProperties, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefreshButton } from '@/components/page/RefreshButton';
import { noStop } from '@/platform/scrollViews.web';
import { Row, type RowListProps } from './Row';
import { firstRange, RowScroller } from './RowScroller';

/** The rows in the browser, where only those near the visible part exist (virtualised). */
export function RowList<T>(props: RowListProps<T>) {
  const { rows, places, keyOf, renderRow, header, footer, empty, question, keepsHeader, onEnd } = props;
  const [range, setRange] = useState(firstRange);
  const [scroller] = useState(() => new RowScroller(setRange));
  const box = useRef<HTMLDivElement>(null);
  const body = useRef<HTMLDivElement>(null);
  useRefreshButton(props);

  useLayoutEffect(() => {
    if (box.current && body.current)
      scroller.place({ box: box.current, body: body.current, range, rows, onEnd });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the answer to a new question is read from its top
  useLayoutEffect(() => scroller.toTop(keepsHeader), [question]);
  useEffect(() => {
    // An `onScroll` would take longer to arrive than to be answered.
    box.current?.addEventListener('scroll', () => scroller.scrolled(), { passive: true });
    return () => scroller.close();
  }, [scroller]);

  return (
    <View style={styles.fill}>
      <div {...noStop} ref={box} style={boxStyle}>
        <div style={columnStyle}>{header}</div>
        <div ref={body} style={bodyStyle}>
          {rows.slice(range.first, range.last).map((row, at) => {
            const id = keyOf(row, range.first + at);
            return (
              <Row
                key={id}
                id={id}
                places={places}
                row={row}
                index={range.first + at}
                renderRow={renderRow}
              />
            );
          })}
        </div>
        <div style={columnStyle}>
          {rows.length === 0 && empty}
          {footer}
        </div>
      </div>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

const boxStyle = {
  position: 'absolute',
  inset: 0,
  overflowY: 'auto',
  overscrollBehavior: 'contain',
  // The scroller itself keeps the rows in place when others are drawn above them.
  overflowAnchor: 'none',
} as const;

const columnStyle = { display: 'flex', flexDirection: 'column' } as const;

// Whatever scrolls within a row costs the moving list a layer of its own. `RowScroller` allows it at rest.
const bodyStyle = { '--strip-overflow': 'hidden' } as CSSProperties;
