import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

type Props = {
  /** The person's names, best first: the first that is filled gives the letter. */
  names: readonly (string | null | undefined)[];
  size?: number;
  /** The theme's `primary` with a white letter, unless given. */
  backgroundColor?: string;
  color?: string;
};

export const initialOf = (names: Props['names']) => {
  const name = names.map(text => text?.trim()).find(Boolean) ?? '?';
  // A rare character takes two places of a text.
  return [...name][0].toUpperCase();
};

/** Stands for a person: the first letter of the name in a circle. It says nothing to screen readers. */
export function Avatar({ names, size = 40, backgroundColor, color = 'white' }: Props) {
  const styles = useStyles(createStyles);
  return (
    <View
      aria-hidden
      style={[styles.circle, { width: size, height: size }, !!backgroundColor && { backgroundColor }]}
    >
      <Text maxFontSizeMultiplier={1.3} style={[styles.initial, { color, fontSize: size * 0.42 }]}>
        {initialOf(names)}
      </Text>
    </View>
  );
}

const createStyles = ({ colors, fontWeight, radius }: AppTheme) =>
  StyleSheet.create({
    circle: {
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.full,
      backgroundColor: colors.primary,
    },
    initial: { fontWeight: fontWeight.medium },
  });
