import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Icon } from '@/components/basic/Icon';

type Props = {
  name?: string;
  /** Stands beside the name. */
  code?: string;
  /** Stands under the name. */
  detail?: string;
  /** Marks the record that is chosen already. */
  isChosen?: boolean;
};

/** A record in a picker: its name, and what tells it from others of the same name. */
export function PickedName({ name, code, detail, isChosen }: Props) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <View style={styles.line}>
      <View style={styles.lines}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.name}>
            {name || '-'}
          </Text>
          {!!code && <Text style={styles.detail}>{code}</Text>}
        </View>
        {!!detail && <Text style={styles.detail}>{detail}</Text>}
      </View>
      {isChosen && <Icon name="check" size={18} color={colors.primary} />}
    </View>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    lines: { flex: 1, gap: 2 },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    name: { ...text.base, flexShrink: 1, color: colors.textPrimary },
    detail: { ...text.sm, color: colors.textTertiary },
  });
