import { StyleSheet, Text, View } from 'react-native';
import type { Style } from '@/api/Style';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { StatusTag } from '@/components/basic/StatusTag';

/** Which style this is, and whether it is still made. */
export function StyleDetailHeaderCard({ style: { code, name, flag } }: { style: Style }) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const isDisabled = Number(flag) === 1;
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.code}>
          {code}
        </Text>
        <StatusTag
          tone={isDisabled ? 'neutral' : 'success'}
          label={t(isDisabled ? 'terms.disabled' : 'terms.enabled')}
          dot
        />
      </View>
      {!!name && (
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      )}
    </Card>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { gap: spacing.xs, padding: spacing.base },
    line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
    code: { ...text.lg, flexShrink: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    name: { ...text.md, color: colors.textSecondary },
  });
