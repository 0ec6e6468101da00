import { createContext, useContext, useEffect, useRef } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useTheme } from '@/app/theme/useTheme';
import { Icon } from '@/components/basic/Icon';
import { Touch } from '@/components/basic/Touch';

export type Refresh = { isRefreshing: boolean; onRefresh: () => void };

/** Takes what refreshes the content below, to keep a `RefreshButton` for it; nothing takes the button away. */
export const RefreshPlace = createContext<(refresh?: Refresh) => void>(() => {});

/** For what scrolls in the browser, where nothing can be pulled down: the header around it offers the button. */
export function useRefreshButton({ isRefreshing, onRefresh }: Refresh) {
  const offer = useContext(RefreshPlace);
  const latest = useRef(onRefresh);
  useEffect(() => {
    latest.current = onRefresh;
  });
  useEffect(() => offer({ isRefreshing, onRefresh: () => latest.current() }), [offer, isRefreshing]);
  useEffect(() => () => offer(), [offer]);
}

/** Does in the browser what pulling down does on phones. */
export function RefreshButton({ isRefreshing, onRefresh, color }: Refresh & { color?: string }) {
  const { colors } = useTheme();
  const { t } = useI18n();
  const look = { color: color ?? colors.textSecondary };
  return (
    <Touch aria-label={t('refresh')} aria-busy={isRefreshing} onPress={onRefresh} style={styles.button}>
      {isRefreshing ? (
        <ActivityIndicator size="small" {...look} />
      ) : (
        <Icon name="refresh" size={20} {...look} />
      )}
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
