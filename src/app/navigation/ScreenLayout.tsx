import type { PropsWithChildren } from 'react';
import { ErrorBoundary } from '@/components/basic/ErrorBoundary';
import { LoadFailure } from '@/components/load/LoadFailure';
import { Page } from '@/components/page/Page';
import { ScreenFrame } from '@/platform/ScreenFrame';

/** Stands around every screen. One that fails while it is drawn says so; all others go on working. */
export const ScreenLayout = ({ children }: PropsWithChildren) => (
  <ScreenFrame>
    <ErrorBoundary renderFailure={retry => <FailedScreen onRetry={retry} />}>{children}</ErrorBoundary>
  </ScreenFrame>
);

/** Stands in the place of a screen that could not be opened. */
export const FailedScreen = ({ onRetry }: { onRetry: () => void }) => (
  <Page title="">
    <LoadFailure onRetry={onRetry} />
  </Page>
);
