import type { PropsWithChildren } from 'react';
import { ScrollView, type ScrollViewProps, View, type ViewProps, type ViewStyle } from 'react-native';

// A browser lays out a block of rows in half the time it takes for a column of flexible ones.
const rows = { display: 'block', minWidth: '100%' } as unknown as ViewStyle;

/** Scrolls the rows of a table sideways; the `StickyCell`s in them stay at the left edge. */
export const SidewaysTable = ({ children, ...news }: PropsWithChildren<ScrollViewProps>) => (
  <ScrollView {...news} horizontal role="table" scrollEventThrottle={16} contentContainerStyle={rows}>
    {children}
  </ScrollView>
);

const sticky = { position: 'sticky', left: 0, zIndex: 1 } as unknown as ViewStyle;

export const StickyCell = ({ style, ...props }: ViewProps) => <View {...props} style={[style, sticky]} />;
