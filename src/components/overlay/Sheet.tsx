import type { ReactElement, ReactNode } from 'react';
import { ScrollView } from 'react-native';
import type { ModalOptions } from './Modal';
import { SheetSurface } from './SheetSurface';
import { SlideModal } from './SlideModal';
import { TitleBar } from './TitleBar';

type Props = {
  title: string;
  /** Stays below what scrolls, such as an `ActionBar`. */
  footer?: ReactNode;
  /** As high with little in it as with much: nothing moves when rows arrive or another tab is chosen. */
  isTall?: boolean;
  children?: ReactNode;
};

/** Shows a `Sheet`, or another view as wide as the screen. */
export const showSheet = (sheet: ReactElement, options?: ModalOptions) =>
  SlideModal.show(sheet, {
    slideModalType: 'bottom',
    containerStyle: { alignItems: 'stretch' },
    ...options,
  });

/** A short form or list at the bottom of the screen, closed by its × or by a tap beside it. */
export function Sheet({ title, footer, isTall, children }: Props) {
  return (
    <SheetSurface heightRatio={isTall ? 1 : undefined}>
      <TitleBar title={title} />
      <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        {children}
      </ScrollView>
      {footer}
    </SheetSurface>
  );
}
