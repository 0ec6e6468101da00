/*
 * The browser's counterpart: it scrolls the same way, but offers its refresh to the nearest
 * `RefreshPlace` instead of reacting to a pull.
 */
import { StyleSheet } from 'react-native';
import { useRefreshButton } from './RefreshButton';
import type { RefreshScrollViewProps } from './RefreshScrollView';
import { ScrollPage } from './ScrollEnd';

export function RefreshScrollView({ children, ...refresh }: RefreshScrollViewProps) {
  // Takes the offer back when this unmounts, so the button goes with the content.
  useRefreshButton(refresh);
  return (
    <ScrollPage showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {children}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 24 } });
