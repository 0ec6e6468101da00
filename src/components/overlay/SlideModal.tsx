/*
 * Turns the name of an edge into a place in the container and a matching entrance, and hands both
 * to `Modal.show` together with the caller's other options.
 */
import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import type { Entrance } from './entrances';
import { Modal, type ModalOptions } from './Modal';

type Edge = 'top' | 'bottom' | 'left' | 'right';

/**
 * Vertical entrances are named after the way the sheet moves, horizontal ones after the side it
 * comes from: `top` goes with `slideInDown`, but `left` with `slideInLeft`.
 */
const edges: Record<Edge, { place: ViewStyle; animationIn: Entrance }> = {
  top: { place: { alignItems: 'center', justifyContent: 'flex-start' }, animationIn: 'slideInDown' },
  bottom: { place: { alignItems: 'center', justifyContent: 'flex-end' }, animationIn: 'slideInUp' },
  left: { place: { alignItems: 'flex-start', justifyContent: 'flex-start' }, animationIn: 'slideInLeft' },
  right: { place: { alignItems: 'flex-end', justifyContent: 'flex-start' }, animationIn: 'slideInRight' },
};

/** Shows a sheet that slides in from an edge. The sheet closes itself with `useLayer().hide()`. */
export const SlideModal = {
  show(
    content: ReactNode,
    { slideModalType, containerStyle, ...options }: ModalOptions & { slideModalType: Edge },
  ) {
    const { place, animationIn } = edges[slideModalType];
    // The caller's options come last, so an `animationIn` among them wins over the edge's.
    // `containerStyle` is merged instead, because spreading it would throw the place away.
    return Modal.show(content, {
      animation: true,
      animationIn,
      containerStyle: [place, containerStyle],
      ...options,
    });
  },
};
