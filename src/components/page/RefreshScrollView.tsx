/*
 * Wraps its children in a `ScrollPage` with the platform's pull-to-refresh control, so lists
 * inside still learn when the end is near.
 */
import type { PropsWithChildren } from 'react';
import { RefreshControl, StyleSheet } from 'react-native';
import { ScrollPage } from './ScrollEnd';

export type RefreshScrollViewProps = PropsWithChildren<{ isRefreshing: boolean; onRefresh: () => void }>;

/** Scrolls, and asks for newer content when it is pulled down. */
export function RefreshScrollView({ isRefreshing, onRefresh, children }: RefreshScrollViewProps) {
  // `handled` lets a tap reach a button while the keyboard is open, instead of only closing the
  // keyboard.
  return (
    <ScrollPage
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 24 } });
