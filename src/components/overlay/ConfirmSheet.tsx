import type { ReactNode } from 'react';
import { useLayer } from './Modal';
import { SheetBar } from './SheetBar';
import { SheetSurface } from './SheetSurface';

type Props = {
  title: string;
  confirmLabel?: string;
  /** Closes nothing by itself; without it there is no confirm button. */
  onConfirm?: () => void;
  /** Closes the sheet, after a question if something has been entered, unless given. */
  onCancel?: () => void;
  /** Share of the window's height, for what is as high with little in it as with much. */
  heightRatio?: number;
  /** What may be longer than the sheet brings its own scroll view or list. */
  children: ReactNode;
};

/** A sheet in which something is chosen or entered, under cancel, title and confirm. For `showSheet`. */
export function ConfirmSheet({ heightRatio, onConfirm, onCancel, children, ...bar }: Props) {
  const layer = useLayer();
  // A second tap on a sheet that is closing confirms nothing.
  const confirm = onConfirm && (() => !layer.isLeaving && onConfirm());
  return (
    <SheetSurface heightRatio={heightRatio}>
      <SheetBar {...bar} onCancel={onCancel ?? layer.dismiss} onConfirm={confirm} />
      {children}
    </SheetSurface>
  );
}
