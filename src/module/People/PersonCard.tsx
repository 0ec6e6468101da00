import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Avatar } from '@/components/basic/Avatar';
import type { IconName } from '@/components/basic/Icon';
import { IconText } from '@/components/basic/IconText';
import { RecordCard } from '@/components/record/RecordCard';

type Props = {
  name?: string;
  code?: string;
  /** The ground of the avatar, and its letter. */
  avatar?: { backgroundColor: string; color?: string };
  /** Nobody who is at work. */
  isPale?: boolean;
  /** Stands beside the name. */
  tag?: ReactNode;
  action?: ReactNode;
  onPress?: () => void;
  /** What else is known of the person, line by line; empty ones are left out. */
  facts?: readonly (string | { icon: IconName; text: string } | false | undefined)[];
  children?: ReactNode;
};

/** Somebody in a list of people. */
export function PersonCard({ name, code, avatar, isPale, tag, facts = [], children, ...card }: Props) {
  const styles = useStyles(createStyles);
  return (
    <RecordCard
      {...card}
      title={name || '—'}
      tag={tag && <View style={styles.tag}>{tag}</View>}
      picture={<Avatar names={[name, code]} {...avatar} />}
      style={isPale && styles.pale}
    >
      {facts.map(fact => {
        if (!fact) return null;
        const line = typeof fact === 'string' ? { text: fact } : fact;
        return <IconText key={line.text} {...line} numberOfLines={1} style={styles.fact} />;
      })}
      {children}
    </RecordCard>
  );
}

const createStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    pale: { opacity: 0.55 },
    tag: { flexDirection: 'row', gap: 4, marginRight: 'auto' },
    fact: { ...text.sm, color: colors.textSecondary },
  });
