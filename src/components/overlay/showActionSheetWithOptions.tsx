import type { ReactNode } from 'react';
import { ActionSheetContainer } from './ActionSheetContainer';
import { Modal } from './Modal';

export type ActionSheetOptions = {
  options: string[];
  title?: string;
  /** Stands in the place of a missing title. */
  message?: string;
  destructiveButtonIndex?: number;
  tintColor?: string;
  cancelText?: string;
  renderTopChild?: () => ReactNode;
};

/** Offers a few choices. `onChoose` gets the index of the chosen one when the sheet has gone; cancelling calls nothing. */
export function showActionSheetWithOptions(options: ActionSheetOptions, onChoose: (index: number) => void) {
  Modal.show(<ActionSheetContainer {...options} onChoose={onChoose} />, {
    animation: true,
    animationIn: 'slideInUp',
    containerStyle: { justifyContent: 'flex-end', alignItems: 'stretch' },
  });
}
