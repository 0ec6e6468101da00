/*
 * Draws one chip per status and hands a tap straight to the list it was given. It keeps no
 * selection of its own: the active chip follows from `list.status` at each render, and as an
 * observer the row redraws when an observable status changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useTheme } from '@/app/theme/useTheme';
import { Chips } from '@/components/basic/Chips';
import type { StatusKey, StatusList } from './StatusList';

/**
 * The chips appear in this order, and each key needs a translation under `terms.`.
 */
const statuses: StatusKey[] = ['all', 'enabled', 'disabled'];

/** Chooses which records a list shows. */
export const StatusPills = observer(({ list }: { list: Pick<StatusList<never>, 'status' | 'select'> }) => {
  const { t } = useI18n();
  const { spacing } = useTheme();
  return (
    <View style={[styles.pills, { paddingHorizontal: spacing.base }]}>
      <Chips
        isOnPage
        chips={statuses.map(status => ({
          key: status,
          label: t(`terms.${status}`),
          isActive: status === list.status,
          onPress: () => list.select(status),
        }))}
      />
    </View>
  );
});

const styles = StyleSheet.create({ pills: { paddingBottom: 4 } });
