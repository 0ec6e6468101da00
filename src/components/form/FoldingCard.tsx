/*
 * Draws a form card that starts folded and opens or closes by a press on its title. The children
 * stay mounted while folded, merely hidden by `display: 'none'`, so their state and the faults
 * they registered are kept. Through `UnfoldContext` they get a function that opens the card;
 * `useFault` hands it to the page, which calls it before measuring where the faulty rows stand.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { Icon } from '@/components/basic/Icon';
import { Touch } from '@/components/basic/Touch';
import { UnfoldContext } from './FormPlaces';

type Props = {
  title: string;
  /** Stands beside the title, such as how many there are. */
  titleExtra?: ReactNode;
  children: ReactNode;
};

/** A card whose title folds and unfolds it. What was entered stays, and a faulty row unfolds it. */
export function FoldingCard({ title, titleExtra, children }: Props) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const [isOpen, setOpen] = useState(false);
  // Keeps one identity across renders, because `useFault` has it among its effect's dependencies
  // and would otherwise register a faulty row anew each time. It sets true instead of toggling, so
  // two faulty rows in one card both leave it open.
  const unfold = useCallback(() => setOpen(true), []);
  return (
    <Card>
      <Touch aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.head}>
        <Text style={styles.title}>{title}</Text>
        {typeof titleExtra === 'string' ? <Text style={styles.extra}>{titleExtra}</Text> : titleExtra}
        <View style={[styles.arrow, isOpen && styles.down]}>
          <Icon name="chevron-right" size={16} color={colors.textTertiary} />
        </View>
      </Touch>
      <View style={!isOpen && styles.folded}>
        <UnfoldContext value={unfold}>{children}</UnfoldContext>
      </View>
    </Card>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    head: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.sm,
    },
    title: { ...text.md, flexShrink: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    extra: { ...text.sm, color: colors.textSecondary },
    arrow: { marginLeft: 'auto' },
    down: { transform: [{ rotate: '90deg' }] },
    folded: { display: 'none' },
  });
