import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { t } from '@/app/i18n/i18n';
import { useLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { CardButton } from '@/components/basic/CardButton';
import { Chips } from '@/components/basic/Chips';
import { showDatePickerModal } from '@/components/date/showDatePickerModal';
import { FieldRow } from '@/components/form/FieldRow';
import { Toast } from '@/components/message/Toast';
import { alert } from '@/platform/alert';
import { inboundStages, type ProductionInboundListScreenStore } from './ProductionInboundListScreenStore';

/** Milliseconds in which the picker of the first day slides away. */
const BETWEEN_PICKERS = 250;

/** What stands above the orders and scrolls away with them. */
export const PendingFilters = observer(() => {
  const store = useLocalStore<ProductionInboundListScreenStore>();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { stage, days } = store;
  return (
    <View style={styles.filters}>
      <Chips
        isOnPage
        chips={inboundStages.map(choice => ({
          key: choice.label,
          label: choice.label,
          isActive: choice === stage,
          onPress: () => store.showStage(choice),
        }))}
      />
      <View style={styles.line}>
        <FieldRow
          label={t('productionInbound.filter.dateRange')}
          value={days && `${days.start} ~ ${days.end}`}
          placeholder={t('productionInbound.filter.dateRangePlaceholder')}
          onPress={() => pickDays(store)}
          onClear={days && (() => store.showDays())}
          isLast
          style={styles.days}
        />
        <CardButton
          label={t('productionInbound.filter.scan')}
          onPress={() =>
            alert(t('productionInbound.filter.scanNotReadyTitle'), t('productionInbound.filter.scanNotReady'))
          }
        />
      </View>
    </View>
  );
});

/** Asks for the first day, then for the last. */
function pickDays(store: ProductionInboundListScreenStore) {
  const { days } = store;
  const pickEnd = (start: string) =>
    showDatePickerModal({
      title: t('productionInbound.filter.dateRangeEnd'),
      initialValue: days?.end ?? start,
      onConfirm: end => {
        if (end < start) Toast.fail(t('productionInbound.filter.dateRangeInvalid'));
        else store.showDays({ start, end });
      },
    });
  showDatePickerModal({
    title: t('productionInbound.filter.dateRangeStart'),
    initialValue: days?.start,
    onConfirm: start => setTimeout(pickEnd, BETWEEN_PICKERS, start),
  });
}

const createStyles = ({ radius, spacing }: AppTheme) =>
  StyleSheet.create({
    filters: {
      paddingHorizontal: spacing.base,
      paddingTop: spacing.xs,
      paddingBottom: spacing.md,
      gap: spacing.xs,
    },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    days: { flex: 1, borderRadius: radius.md, overflow: 'hidden' },
  });
