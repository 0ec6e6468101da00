import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

type Props = {
  title?: string;
  /** Stands at the right of the title; a text is drawn small. */
  titleExtra?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A rounded section of a page; forms and records are columns of these. */
export function Card({ title, titleExtra, style, children }: Props) {
  const styles = useStyles(createStyles);
  return (
    <View style={[styles.card, style]}>
      {!!title && (
        <View style={styles.titleRow}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          {typeof titleExtra === 'string' ? <Text style={styles.extra}>{titleExtra}</Text> : titleExtra}
        </View>
      )}
      {children}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: {
      marginHorizontal: spacing.base,
      marginTop: spacing.md,
      borderRadius: radius.lg,
      backgroundColor: colors.bgCard,
      overflow: 'hidden',
    },
    titleRow: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
      paddingHorizontal: spacing.base,
      paddingTop: spacing.md,
      paddingBottom: spacing.sm,
      borderBottomWidth: 1,
      borderBottomColor: colors.divider,
    },
    title: { ...text.md, flexShrink: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    extra: { ...text.sm, color: colors.textSecondary },
  });
