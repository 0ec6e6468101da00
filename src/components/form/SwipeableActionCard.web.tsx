import { type ReactNode, useRef } from 'react';
import { type HostInstance, StyleSheet, Text, View } from 'react-native';
import { useTheme } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { ACTION_WIDTH, SwipeAction, type SwipeActionProps } from './SwipeAction';

type Props = SwipeActionProps & { recordId?: number; marginBottom?: number; children: ReactNode };

const hasMouse = window.matchMedia('(hover: hover)').matches;

/**
 * The row scrolls sideways to its action: fingers swipe it, the Tab key brings it into view, and
 * for the mouse there is a handle at the card's edge.
 */
export function SwipeableActionCard({ recordId: _, marginBottom = 12, children, ...action }: Props) {
  const row = useRef<HostInstance>(null);
  const { colors } = useTheme();
  const slideTo = (left: number) => {
    const element = row.current as unknown as HTMLElement;
    element.scrollTo({ left, behavior: 'smooth' });
    return element;
  };
  return (
    <View ref={row} tabIndex={-1} style={[styles.row, scrolling]}>
      <View style={[styles.card, { scrollSnapAlign: 'start' } as object]}>
        {children}
        {hasMouse && (
          <Touch
            tabIndex={-1}
            aria-hidden
            onPress={() => slideTo(ACTION_WIDTH)}
            style={[styles.handle, { bottom: marginBottom }]}
          >
            <Text style={{ color: colors.textTertiary }}>‹</Text>
          </Touch>
        )}
      </View>
      <View style={[styles.action, { marginBottom, scrollSnapAlign: 'end' } as object]}>
        <SwipeAction
          {...action}
          onAction={() => {
            // Were the focus to come back to the button, the row would open again.
            slideTo(0).focus({ preventScroll: true });
            action.onAction();
          }}
        />
      </View>
    </View>
  );
}

const scrolling = {
  overflowX: 'auto',
  scrollSnapType: 'x mandatory',
  scrollbarWidth: 'none',
  outlineWidth: 0,
} as object;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  card: { width: '100%', flexShrink: 0 },
  handle: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  action: { width: ACTION_WIDTH, flexShrink: 0 },
});
