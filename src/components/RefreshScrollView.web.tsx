import { ScrollView, StyleSheet } from 'react-native';
import { useRefreshButton } from './RefreshButton';
import type { RefreshScrollViewProps } from './RefreshScrollView';

export function RefreshScrollView({ children, ...refresh }: RefreshScrollViewProps) {
  useRefreshButton(refresh);
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 24 } });
