/*
 * Draws a list of items as framed blocks, one below the other, or a notice if there are none. What
 * stands inside a frame is up to the caller.
 */
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { EmptyView } from '@/components/basic/EmptyView';

type Props<T> = {
  items: readonly T[];
  emptyText: string;
  renderItem: (item: T) => ReactElement;
  /**
   * Comes after the block's own style, so it can replace the border colour or the background.
   */
  itemStyle?: StyleProp<ViewStyle>;
};

/** The framed blocks of a progress sheet. */
export function ProgressItems<T>({ items, emptyText, renderItem, itemStyle }: Props<T>) {
  const styles = useStyles(createStyles);
  if (items.length === 0) return <EmptyView title={emptyText} />;
  // With the position as key, state held inside a block would pass to whichever item takes that
  // place next.
  return (
    <View style={styles.items}>
      {items.map((item, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the items only change all at once
        <View key={position} style={[styles.item, itemStyle]}>
          {renderItem(item)}
        </View>
      ))}
    </View>
  );
}

const createStyles = ({ colors, radius, spacing }: AppTheme) =>
  StyleSheet.create({
    items: { gap: spacing.md, padding: spacing.base },
    item: {
      gap: spacing.sm,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.md,
    },
  });
