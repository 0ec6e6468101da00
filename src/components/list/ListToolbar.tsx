import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Icon } from '@/components/basic/Icon';
import { Touch } from '@/components/basic/Touch';
import { SearchBox, type SearchBoxProps } from './SearchBox';

type Props = Omit<SearchBoxProps, 'style'> & {
  /** Opened by the button beside the search field; a dot there says that the list is filtered otherwise than by itself. */
  filter?: { isChanged: boolean; show(): unknown };
};

/** Stands above a list: its search field and the way to its filters. */
export const ListToolbar = observer(({ filter, ...search }: Props) => {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  return (
    <View style={styles.bar}>
      <SearchBox {...search} style={styles.search} />
      {filter && (
        <Touch
          aria-label={t('productionOrder.filter.title')}
          aria-pressed={filter.isChanged}
          onPress={() => filter.show()}
          style={styles.filter}
        >
          <Icon name="filter" size={20} color={filter.isChanged ? colors.primary : colors.textSecondary} />
          {filter.isChanged && <View style={styles.dot} />}
        </Touch>
      )}
    </View>
  );
});

const createStyles = ({ colors, radius, spacing }: AppTheme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.sm,
    },
    search: { flex: 1 },
    filter: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.full,
      backgroundColor: colors.bgCard,
    },
    dot: {
      position: 'absolute',
      top: 8,
      right: 8,
      width: 8,
      height: 8,
      borderRadius: radius.full,
      backgroundColor: colors.danger,
    },
  });
