import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { StatusTag } from '@/components/basic/StatusTag';

type Props = {
  label?: string;
  code: string;
  /** The style that is made. */
  name?: string;
  /** Stands under both, such as a `LiveText` that sums up the form. */
  children?: ReactNode;
};

/** Stands above a form: the production order that it is for. */
export function SourceOrderCard({ label = '来源生产单', code, name, children }: Props) {
  const styles = useStyles(createStyles);
  return (
    <Card style={styles.card}>
      <View style={styles.order}>
        <StatusTag tone="primary" label={label} />
        <Text role="heading" style={styles.code}>
          {code}
        </Text>
      </View>
      {!!name && <Text style={styles.name}>{name}</Text>}
      {children}
    </Card>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { gap: spacing.xs, padding: spacing.base },
    order: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
    code: { ...text.lg, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    name: { ...text.md, color: colors.textPrimary },
  });
