/*
 * Shows a web address in an embedded page, or an empty view with the address when `isWebAddress`
 * turns it down. The check comes before anything is loaded and also governs the link in the
 * header. `LoadedPage` lays a spinner over the page from the first render until its load ends, and
 * again for each load that starts later.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useParams } from '@/app/navigation/useNavigation';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { EmptyView } from '@/components/basic/EmptyView';
import { Icon } from '@/components/basic/Icon';
import { Touch } from '@/components/basic/Touch';
import { Page } from '@/components/page/Page';
import { openInTab } from '@/platform/openInTab';
import { isWebAddress } from '@/platform/webAddress';
import { WebPage } from '@/platform/webPage';

/** Shows a page of the web inside the app. */
export function WebViewScreen() {
  // The title is optional in the route, so the header falls back to none.
  const { url, title = '' } = useParams<'WebView'>();
  const { t } = useI18n();
  // The link needs more than this: `openInTab` may be undefined, and then no link is drawn.
  const isPage = isWebAddress(url);
  return (
    <Page title={title} rightItem={isPage && openInTab && <TabLink onOpen={() => openInTab?.(url)} />}>
      {isPage ? (
        <LoadedPage url={url} title={title} />
      ) : (
        <EmptyView title={t('common.loadFailed')} description={url} />
      )}
    </Page>
  );
}

function TabLink({ onOpen }: { onOpen: () => void }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  return (
    <Touch role="link" aria-label={t('common.openInTab')} onPress={onOpen} style={styles.link}>
      <Icon name="open-outside" size={20} color={colors.navIcon} />
    </Touch>
  );
}

function LoadedPage(page: { url: string; title: string }) {
  // Starts as true so that the cover is there before the page has reported anything; `onStart` and
  // `onEnd` switch it from then on.
  const [isLoading, setLoading] = useState(true);
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  return (
    <>
      <WebPage {...page} onStart={() => setLoading(true)} onEnd={() => setLoading(false)} />
      {isLoading && (
        <View pointerEvents="none" style={styles.cover}>
          <ActivityIndicator size="large" color={colors.primary} aria-label={t('common.loading')} />
        </View>
      )}
    </>
  );
}

/**
 * `cover` fills the parent in the colour of the page and hides what is half loaded. `link` is 44
 * wide for the finger but keeps its icon at the right edge.
 */
const createStyles = ({ colors }: AppTheme) =>
  StyleSheet.create({
    link: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
    cover: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.bgPage,
    },
  });
