import { StyleSheet, Text, View } from 'react-native';
import { type Target, useNavigation } from '@/app/navigation/useNavigation';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { Icon, type IconName } from '@/components/basic/Icon';
import { type Tint, TintedIcon } from '@/components/basic/TintedIcon';
import { Touch } from '@/components/basic/Touch';

type Props = {
  title: string;
  description: string;
  icon: IconName;
  tint: Tint;
  /** How many there are behind it. */
  count?: string;
  opens: Target;
};

/** A way into another screen, with what can be done there. */
export function EntryCard({ title, description, icon, tint, count, opens }: Props) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { navigate } = useNavigation();
  return (
    <Card>
      <Touch onPress={() => navigate(...opens)} style={styles.row}>
        <TintedIcon name={icon} tint={tint} />
        <View style={styles.texts}>
          <View style={styles.titleRow}>
            <Text style={styles.title}>{title}</Text>
            {!!count && <Text style={styles.count}>{count}</Text>}
          </View>
          <Text numberOfLines={1} style={styles.description}>
            {description}
          </Text>
        </View>
        <Icon name="chevron-right" size={16} color={colors.textTertiary} />
      </Touch>
    </Card>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.base },
    texts: { flex: 1, gap: spacing.xxs },
    titleRow: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.sm },
    title: { ...text.base, flexShrink: 1, fontWeight: fontWeight.medium, color: colors.textPrimary },
    count: { ...text.md, color: colors.textSecondary },
    description: { ...text.sm, color: colors.textTertiary },
  });
