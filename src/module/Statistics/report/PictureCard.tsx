import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import * as Light from '@/platform/lightViews';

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
    <Light.View style={styles.card}>
      <Light.View style={styles.head}>
        {picture}
        <Light.View style={styles.names}>
          <Light.Text numberOfLines={1} style={styles.title}>
            {title}
          </Light.Text>
          {!!name && (
            <Light.Text numberOfLines={1} style={styles.name}>
              {name}
            </Light.Text>
          )}
          {tags}
        </Light.View>
        {tag}
      </Light.View>
      {children}
    </Light.View>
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
