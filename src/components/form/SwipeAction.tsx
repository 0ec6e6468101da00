/*
 * Draws the coloured button that a swiped card uncovers. The card around it sets its width from
 * the constant here.
 */
import { StyleSheet, Text } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';

/**
 * Both cards use this as the width of the action's place and as the distance of the movement. The
 * button's left margin of 8 lies within it, which leaves 72 for the button.
 */
export const ACTION_WIDTH = 80;

export type SwipeActionProps = {
  actionLabel: string;
  /** The theme's `danger` by default. */
  actionColor?: string;
  onAction: () => void;
};

export function SwipeAction({ actionLabel, actionColor, onAction }: SwipeActionProps) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <Touch onPress={onAction} style={[styles.button, { backgroundColor: actionColor ?? colors.danger }]}>
      <Text style={styles.label}>{actionLabel}</Text>
    </Touch>
  );
}

const createStyles = ({ colors, fontWeight, radius, text }: AppTheme) =>
  StyleSheet.create({
    button: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      marginLeft: 8,
      borderRadius: radius.lg,
    },
    label: { ...text.md, fontWeight: fontWeight.semibold, color: colors.bgCard },
  });
