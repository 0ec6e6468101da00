import type { PropsWithChildren } from 'react';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';

export type RefreshScrollViewProps = PropsWithChildren<{ isRefreshing: boolean; onRefresh: () => void }>;

/** Scrolls, and asks for newer content when it is pulled down. */
export function RefreshScrollView({ isRefreshing, onRefresh, children }: RefreshScrollViewProps) {
  return (
    <ScrollView
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 24 } });
