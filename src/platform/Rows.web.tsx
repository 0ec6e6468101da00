import { View, type ViewProps, type ViewStyle } from 'react-native';

// After a keystroke a browser lays out a block of rows far sooner than a column of flexible ones.
const block = { display: 'block' } as unknown as ViewStyle;

export const Rows = ({ style, ...props }: ViewProps) => <View {...props} style={[style, block]} />;
