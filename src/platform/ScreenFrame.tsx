import type { PropsWithChildren } from 'react';

/** Stands around each screen. Phones look after covered screens and the focus themselves. */
export const ScreenFrame = ({ children }: PropsWithChildren) => <>{children}</>;
