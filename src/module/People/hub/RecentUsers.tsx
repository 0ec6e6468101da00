import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import type { Staff } from '@/api/StaffApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Avatar } from '@/components/basic/Avatar';
import { Section } from '@/components/basic/Section';
import { StatusTag } from '@/components/basic/StatusTag';
import { LoadFailure } from '@/components/load/LoadFailure';

type Props = {
  /** Missing until they are loaded. */
  users?: Staff[];
  /** Asks for them again; missing while they are on their way. */
  onRetry?: () => void;
};

export function RecentUsers({ users, onRetry }: Props) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <Section title="最近用户">
      {!users && onRetry && <LoadFailure onRetry={onRetry} />}
      {!users && !onRetry && <ActivityIndicator color={colors.primary} style={styles.empty} />}
      {users?.length === 0 && <Text style={styles.empty}>暂无用户</Text>}
      {users?.map((user, position) => (
        <User key={user.id} user={user} isFirst={position === 0} />
      ))}
    </Section>
  );
}

function User({ user, isFirst }: { user: Staff; isFirst: boolean }) {
  const styles = useStyles(createStyles);
  const { name, code, depname, flag } = user;
  const isEnabled = Number(flag) === 1;
  return (
    <View style={[styles.row, !isFirst && styles.divided, !isEnabled && styles.disabled]}>
      <Avatar names={[name, code]} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name || '—'} <Text style={styles.small}>{code}</Text>
        </Text>
        {!!depname && <Text style={styles.small}>{depname}</Text>}
      </View>
      <StatusTag dot tone={isEnabled ? 'success' : 'neutral'} label={isEnabled ? '启用' : '停用'} />
    </View>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    empty: { ...text.md, padding: spacing.xxl, textAlign: 'center', color: colors.textTertiary },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.md,
    },
    divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.divider },
    disabled: { opacity: 0.55 },
    texts: { flex: 1, gap: spacing.xxs },
    name: { ...text.base, color: colors.textPrimary },
    small: { ...text.sm, color: colors.textTertiary },
  });
