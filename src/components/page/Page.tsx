/*
 * Puts a header above a body and an optional footer, and connects the two: content that can be
 * refreshed offers this through `RefreshPlace`, the page keeps the offer in its state, and the
 * header draws a button from it. As an observer the page renders again when the shown toast
 * changes, which tells `useKeysKeptOut` whether a loading toast is up.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { shownToast } from '@/components/message/Toast';
import { useKeysKeptOut } from '@/platform/useKeysKeptOut';
import { NavigationHeader, type NavigationHeaderProps } from './NavigationHeader';
import { type Refresh, RefreshPlace } from './RefreshButton';
import { useScreenSafeEdges } from './useScreenSafeEdges';

/**
 * `refresh` is left out because it comes from the content and not from the caller.
 */
export type PageProps = Omit<NavigationHeaderProps, 'titleItem' | 'style' | 'refresh'> & {
  title: NavigationHeaderProps['titleItem'];
  /** Stays at the bottom of the screen, such as an `ActionBar`. */
  footer?: ReactNode;
  children?: ReactNode;
};

/** A screen: the header, and a body that keeps clear of the display's edges. */
export const Page = observer(({ title, footer, children, ...header }: PageProps) => {
  const styles = useStyles(createStyles);
  const edges = useScreenSafeEdges();
  const content = useRef<HostInstance>(null);
  useKeysKeptOut(content, shownToast.get()?.kind === 'loading');
  // The setter itself is the context value. It stays the same between renders, so the effects
  // below that depend on it don't run again for nothing.
  const [refresh, setRefresh] = useState<Refresh>();
  return (
    <View style={styles.page}>
      <NavigationHeader titleItem={title} refresh={refresh} {...header} />
      <SafeAreaView ref={content} edges={edges} style={[styles.fill, !!footer && styles.underFooter]}>
        <View style={styles.body}>
          <RefreshPlace value={setRefresh}>{children}</RefreshPlace>
        </View>
        {footer}
      </SafeAreaView>
    </View>
  );
});

/**
 * The safe area takes the card colour when there is a footer, so the strip under the footer
 * matches it, while the body covers the rest in the page colour.
 */
const createStyles = ({ colors }: AppTheme) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.bgPage },
    fill: { flex: 1 },
    underFooter: { backgroundColor: colors.bgCard },
    body: { flex: 1, backgroundColor: colors.bgPage },
  });
