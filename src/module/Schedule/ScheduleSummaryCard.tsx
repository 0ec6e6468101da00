import { StyleSheet, Text, View } from 'react-native';
import type { ScheduleVO } from '@/api/ScheduleVO';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { StatusTag } from '@/components/basic/StatusTag';
import { pictureAt } from '@/components/image/captions';
import { Thumbnail } from '@/components/image/Thumbnail';
import { SCHEDULE_STATUS_LABEL, scheduleLook } from './scheduleStatus';

/** Which schedule this is, and what it makes. */
export function ScheduleSummaryCard({ schedule }: { schedule: ScheduleVO }) {
  const styles = useStyles(createStyles);
  const { scheduleCode, status, styleCode, styleName, styleImageUrl } = schedule;
  return (
    <Card style={styles.card}>
      <Thumbnail size={80} pictures={pictureAt(styleImageUrl)} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text role="heading" style={styles.code}>
            {scheduleCode}
          </Text>
          {!!status && (
            <StatusTag tone={scheduleLook(status).tone} label={SCHEDULE_STATUS_LABEL[status] ?? ''} />
          )}
        </View>
        <Text numberOfLines={1} style={styles.style}>
          {styleCode}
        </Text>
        <Text numberOfLines={2} style={styles.name}>
          {styleName}
        </Text>
      </View>
    </Card>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { flexDirection: 'row', gap: spacing.md, padding: spacing.base },
    texts: { flex: 1, gap: spacing.xs },
    line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
    code: { ...text.lg, flexShrink: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    style: { ...text.md, color: colors.textPrimary },
    name: { ...text.sm, color: colors.textSecondary },
  });
