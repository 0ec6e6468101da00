import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from './Card';

type Props = {
  title: string;
  /** The card's own look. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A card with its caption above it, as in menus. */
export function Section({ title, style, children }: Props) {
  const styles = useStyles(createStyles);
  return (
    <View>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Card style={[styles.card, style]}>{children}</Card>
    </View>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    title: { ...text.sm, marginTop: spacing.base, marginHorizontal: spacing.lg, color: colors.textSecondary },
    card: { marginTop: spacing.sm },
  });
