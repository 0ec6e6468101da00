import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { WorkOrder } from '@/api/WorkOrderApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';

type Props = {
  work: WorkOrder;
  /** What the worker is called here. */
  worker: string;
  children?: ReactNode;
};

/** The work order that a form is about, and whose it is. */
export function WorkHead({ work, worker, children }: Props) {
  const styles = useStyles(createStyles);
  return (
    <Card style={styles.card}>
      <Text role="heading" style={styles.code}>
        {work.workOrderCode}
      </Text>
      <Text style={styles.fact}>
        {`${work.processName || '-'} · ${worker} `}
        <Text style={styles.worker}>{work.assigneeName || '-'}</Text>
      </Text>
      {children}
    </Card>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { gap: spacing.sm, padding: spacing.base },
    code: { ...text.base, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    fact: { ...text.md, color: colors.textSecondary },
    worker: { fontWeight: fontWeight.medium, color: colors.textPrimary },
  });
