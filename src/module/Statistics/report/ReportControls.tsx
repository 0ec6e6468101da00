import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Chips } from '@/components/basic/Chips';
import type { IconName } from '@/components/basic/Icon';
import { IconText } from '@/components/basic/IconText';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { Touch } from '@/components/basic/Touch';
import { MATERIAL_TYPES, materialTypeText } from '@/components/material/materialKind';
import { PRESETS, rangeText, showDateRangeFilter } from './dateRange';
import type { ReportDescription } from './ReportDescription';
import type { ReportStore } from './ReportStore';

const materialTabs = [
  { key: 'ALL' as const, label: '全部' },
  ...MATERIAL_TYPES.map(key => ({ key, label: materialTypeText(key) })),
];

type Props<Kpi, Row> = { store: ReportStore<Kpi, Row>; report: ReportDescription<Kpi, Row> };

function ObservedReportControls<Kpi, Row>({ store, report }: Props<Kpi, Row>) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { dateLabel, choice, hasSearchField, hasMaterialTypes, accent = 'primary' } = report;
  const { range } = store;
  const { id, name } = store.choice;
  const showDates = () =>
    showDateRangeFilter({ title: dateLabel, initial: range, onConfirm: days => store.setDateRange(days) });
  return (
    <View>
      <View style={styles.chips}>
        <OpeningChip icon="calendar" label={rangeText(range)} color={colors[accent]} onPress={showDates} />
        {!hasSearchField && (
          <OpeningChip
            icon={choice.icon}
            label={id ? name || '—' : choice.all}
            color={colors.textPrimary}
            onPress={() => choice.showPicker(chosen => store.setChoice(chosen))}
          />
        )}
      </View>
      <Chips
        isOnPage
        activeColor={colors[accent]}
        chips={PRESETS.map(days => ({
          key: String(days),
          label: `近 ${days} 天`,
          isActive: days === store.preset,
          onPress: () => store.setPreset(days),
        }))}
      />
      {hasMaterialTypes && (
        <View style={styles.tabs}>
          <SegmentedTabs
            tabs={materialTabs}
            selected={store.materialType ?? 'ALL'}
            onSelect={type => store.setMaterialType(type === 'ALL' ? undefined : type)}
          />
        </View>
      )}
    </View>
  );
}

/** The days of a report, and what it is about. */
export const ReportControls = observer(ObservedReportControls) as typeof ObservedReportControls;

type ChipProps = { icon?: IconName; label: string; color: string; onPress: () => void };

/** Shows what is chosen, and opens where it is chosen. */
function OpeningChip({ icon, label, color, onPress }: ChipProps) {
  const styles = useStyles(createStyles);
  return (
    <Touch onPress={onPress} style={styles.touchArea}>
      <View style={styles.chip}>
        <IconText icon={icon} text={label} numberOfLines={1} style={[styles.label, { color }]} />
      </View>
    </Touch>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    // A long name takes a line of its own, so that the days stay readable.
    chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
    touchArea: { maxWidth: '100%', minHeight: 44, justifyContent: 'center' },
    chip: {
      minHeight: 32,
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
      borderRadius: radius.full,
      backgroundColor: colors.bgCard,
    },
    tabs: { marginTop: spacing.xs, borderRadius: radius.md, overflow: 'hidden' },
    label: { ...text.sm, fontWeight: fontWeight.medium },
  });
