import { StyleSheet, Text } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { StatusTag } from '@/components/basic/StatusTag';
import { Touch } from '@/components/basic/Touch';

type Props = {
  /** Missing when nobody delivers these materials yet. */
  name?: string;
  /** Told the title under which another supplier is picked. */
  onPress: (title: string) => void;
};

/** Stands above the materials of one supplier, and picks another one for all of them. */
export function SupplierHead({ name, onPress }: Props) {
  const styles = useStyles(createStyles);
  return (
    <Touch
      onPress={() => onPress(name ? '修改供应商' : '为此组选择供应商')}
      style={[styles.head, !name && styles.missing]}
    >
      <StatusTag tone={name ? 'primary' : 'warning'} label="供应商" />
      <Text style={[styles.name, !name && styles.missingName]}>{name ?? '未配置（点击选择）'}</Text>
      <Text style={styles.change}>{name ? '修改 ›' : '选择 ›'}</Text>
    </Touch>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    head: {
      width: '100%',
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: 48,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.xs,
      backgroundColor: colors.bgSelected,
    },
    missing: { backgroundColor: colors.warningLight },
    name: { ...text.md, flex: 1, fontWeight: fontWeight.medium, color: colors.textPrimary },
    missingName: { color: colors.textDanger },
    change: { ...text.md, color: colors.textLink },
  });
