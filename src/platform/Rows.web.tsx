import { View, type ViewProps, type ViewStyle } from 'react-native';

// After a keystroke a browser lays out a block of rows far sooner than a column of flexible ones.
const block = { display: 'block' } as unknown as ViewStyle;
// What changes in one row then leaves the others alone.
const box = { contain: 'content' } as unknown as ViewStyle;

export const Rows = ({ style, ...props }: ViewProps) => <View {...props} style={[style, block]} />;
export const Row = ({ style, ...props }: ViewProps) => <View {...props} style={[style, box]} />;
