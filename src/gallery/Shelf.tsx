import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useTheme } from '@/app/theme/useTheme';

/** Holds the states of a component, each in a `State`. */
export const Shelf = ({ children }: PropsWithChildren) => <ScrollView>{children}</ScrollView>;

/** One state of a component, under its name. */
export function State({ name, children }: PropsWithChildren<{ name: string }>) {
  const { colors } = useTheme();
  return (
    <View style={styles.state}>
      <Text style={[styles.name, { color: colors.textSecondary }]}>{name}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  state: { gap: 8, padding: 16 },
  name: { fontSize: 12 },
});
