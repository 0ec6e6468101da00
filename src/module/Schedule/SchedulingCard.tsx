import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { pictureAt } from '@/components/image/captions';
import { Thumbnail } from '@/components/image/Thumbnail';
import { RecordCard } from '@/components/record/RecordCard';

type Props = {
  imageUrl: string | null;
  title: string;
  tag?: ReactNode;
  name: string;
  figures: string;
  hint?: string | null;
  action?: ReactNode;
  onPress?: () => void;
};

/** A row of the scheduling lists: a style, and how much of it is ordered or planned. */
export function SchedulingCard({ imageUrl, figures, hint, ...record }: Props) {
  const styles = useStyles(createStyles);
  return (
    <RecordCard {...record} picture={<Thumbnail size={64} pictures={pictureAt(imageUrl)} disableBrowser />}>
      <Text style={styles.figures}>{figures}</Text>
      {!!hint && <Text style={styles.hint}>{hint}</Text>}
    </RecordCard>
  );
}

const createStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    figures: { ...text.sm, color: colors.textSecondary },
    hint: { ...text.sm, color: colors.textWarning },
  });
