import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Text, View } from '@/platform/lightViews';

type Props = {
  picture: ReactNode;
  title: string;
  name?: string;
  /** Stands at the right of the title. */
  tag?: ReactNode;
  /** Stands beside the picture, under the name. */
  tags?: ReactNode;
  children: ReactNode;
};

/** A row of a report about a style: who it is, and its figures in the whole width below. */
export function PictureCard({ picture, title, name, tag, tags, children }: Props) {
  const styles = useStyles(createStyles);
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        {picture}
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          {!!name && (
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          )}
          {tags}
        </View>
        {tag}
      </View>
      {children}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: {
      gap: spacing.sm,
      marginHorizontal: spacing.base,
      marginBottom: spacing.md,
      padding: spacing.md,
      borderRadius: radius.lg,
      backgroundColor: colors.bgCard,
    },
    head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    names: { flex: 1 },
    title: { ...text.base, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    name: { ...text.sm, color: colors.textSecondary },
  });
