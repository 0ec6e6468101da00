import { type ComponentType, useEffect, useRef, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { useTheme } from '@/app/theme/useTheme';
import { Page } from '@/components/page/Page';
import { reloadPage } from '@/platform/reloadPage';
import type { SignedOutRoute, Tab } from './routes';
import { FailedScreen } from './ScreenLayout';

/** The component of a route is named after it. */
type ScreenName<Route extends string> = Route extends `${string}Screen` ? Route : `${Route}Screen`;

type Loaders<Routes> = {
  [Route in Exclude<keyof Routes & string, SignedOutRoute | Tab>]: () => Promise<{
    [Name in ScreenName<Route>]: ComponentType;
  }>;
};

/** A feature's screens by route. The code of each is loaded when it is first opened. */
export function lazyScreens<Routes>(loaders: Loaders<Routes>) {
  const screens = Object.entries<() => Promise<object>>(loaders).map(([route, load]) => {
    const name = route.endsWith('Screen') ? route : `${route}Screen`;
    return [route, lazyScreen(load as () => Promise<Record<string, ComponentType>>, name)];
  });
  return Object.fromEntries(screens) as Record<keyof Loaders<Routes>, ComponentType>;
}

/**
 * A screen whose code is loaded when it is first opened. Over a bad line that can fail, and be tried again. When
 * that fails too, the server may have newer code under other names, which only a new page knows.
 */
export function lazyScreen<Name extends string>(
  load: () => Promise<Record<NoInfer<Name>, ComponentType>>,
  name: Name,
): ComponentType {
  let Loaded: ComponentType | undefined;

  return () => {
    const [state, setState] = useState<'loading' | 'failed' | 'loaded'>(Loaded ? 'loaded' : 'loading');
    const failures = useRef(0);

    useEffect(() => {
      if (state !== 'loading') return;
      load().then(
        module => {
          Loaded = module[name];
          setState('loaded');
        },
        async () => {
          failures.current += 1;
          if (failures.current > 1) await reloadPage();
          setState('failed');
        },
      );
    }, [state]);

    if (Loaded) return <Loaded />;
    return state === 'failed' ? <FailedScreen onRetry={() => setState('loading')} /> : <Waiting />;
  };
}

/** Most screens come at once, so nothing flashes up before them. */
function Waiting() {
  const [isLong, setLong] = useState(false);
  const { colors } = useTheme();
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), 500);
    return () => clearTimeout(timer);
  }, []);
  return (
    isLong && (
      <Page title="">
        <ActivityIndicator size="large" color={colors.primary} style={{ flex: 1 }} />
      </Page>
    )
  );
}
