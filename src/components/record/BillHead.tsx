import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { Facts } from '@/components/basic/LabelValue';

type Props = {
  code: string;
  /** The line under the code. */
  name?: string;
  /** The bill's status. */
  tag: ReactNode;
  /** Tags under both, for what is special about it. */
  badge?: ReactNode;
  /** One `LabelValue` for each fact. */
  children: ReactNode;
};

/** What a bill of goods is, at the top of its page. */
export function BillHead({ code, name, tag, badge, children }: Props) {
  const styles = useStyles(createStyles);
  return (
    <Card>
      <View style={styles.head}>
        <View style={styles.names}>
          <Text role="heading" style={styles.code}>
            {code}
          </Text>
          {!!name && <Text style={styles.name}>{name}</Text>}
          {!!badge && <View style={styles.badges}>{badge}</View>}
        </View>
        {tag}
      </View>
      <Facts>{children}</Facts>
    </Card>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      marginHorizontal: spacing.base,
      paddingVertical: spacing.md,
      borderBottomWidth: 1,
      borderBottomColor: colors.divider,
    },
    names: { flex: 1, alignItems: 'flex-start', gap: spacing.xxs },
    code: { ...text.lg, fontWeight: fontWeight.semibold, color: colors.primary },
    name: { ...text.sm, color: colors.textSecondary },
    badges: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  });
