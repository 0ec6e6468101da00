/*
 * Shows two cards that are swiped to reveal an action, which switches the card between enabled and
 * disabled.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useTheme } from '@/app/theme/useTheme';
import { SwipeableActionCard } from '@/components/form/SwipeableActionCard';
import { Shelf, State } from './Shelf';

/**
 * The action names the opposite of the present state: an enabled card offers to disable. `color`
 * applies to that case only, and enabling uses the theme's primary colour. The first card passes
 * no `color`, leaving the choice to the swipeable component.
 */
function SampleCard({ name, color }: { name: string; color?: string }) {
  const { colors } = useTheme();
  // Held per card, so switching one leaves the other alone.
  const [isEnabled, setEnabled] = useState(true);
  return (
    <SwipeableActionCard
      actionLabel={isEnabled ? '停用' : '启用'}
      actionColor={isEnabled ? color : colors.primary}
      onAction={() => setEnabled(!isEnabled)}
    >
      <View style={[styles.card, { backgroundColor: colors.bgCard }]}>
        <Text style={{ color: colors.textPrimary }}>{name}</Text>
        <Text style={{ color: colors.textSecondary }}>{isEnabled ? '启用' : '停用'}</Text>
      </View>
    </SwipeableActionCard>
  );
}

export const SwipePieces = () => (
  <Shelf>
    <State name="Swipe to the left">
      <SampleCard name="全棉府绸 Cotton poplin" />
      <SampleCard name="四面弹 Stretch fabric" color="purple" />
    </State>
  </Shelf>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: 12,
    padding: 20,
    borderRadius: 12,
  },
});
