import { action, makeAutoObservable, observable, observableRef, when } from 'mobx';
import { createContext, type ReactNode, useContext } from 'react';
import { Keyboard, type StyleProp, type ViewStyle } from 'react-native';
import { confirmDiscard } from '@/components/message/confirm';
import type { Entrance } from './entrances';

export type ModalOptions = {
  /** Names the layer for screen readers; one with a heading is named by it. */
  label?: string;
  /** Places the content in the full-screen box around it; centred by default. */
  containerStyle?: StyleProp<ViewStyle>;
  /** A tap beside the content closes the layer; on by default. */
  maskClosable?: boolean;
  /** Neither a tap beside it nor the back key nor Escape closes the layer. */
  mustBeAnswered?: boolean;
  /** What is entered in the layer: closing, also of the browser's page, asks first; nothing closes while it is being sent. */
  form?: { isTouched: boolean; submit?: { isBusy: boolean } };
  /** What the user's wish to close does instead of closing the layer. */
  onDismiss?: () => void;
  /** Keeps the layer and its state, but out of sight. */
  isHidden?: boolean;
  animation?: boolean;
  animationIn?: Entrance;
  animationInTiming?: number;
  animationOutTiming?: number;
  /** The new layer takes the place of a top layer of the same `modalType`. */
  unique?: boolean;
  modalType?: string;
  onModalDidShow?: () => void;
  onModalDidHidden?: () => void;
};

/** Layers that are shown or on their way out, bottom first. */
export const layers = observable.array<Layer>([], { deep: false });

let lastId = 0;

export class Layer {
  readonly id = ++lastId;
  isLeaving = false;

  constructor(
    public content: ReactNode,
    public options: ModalOptions,
  ) {
    makeAutoObservable(this, { content: observableRef, options: observableRef }, { autoBind: true });
  }

  /** Lies over what is below it. */
  get isInSight() {
    return !this.isLeaving && !this.options.isHidden;
  }

  show() {
    Keyboard.dismiss();
    this.isLeaving = false;
    if (!layers.includes(this)) layers.push(this);
  }

  /** Closes this layer, and what was opened from it, with the exit animation; completes when it is gone. */
  async hide() {
    if (!layers.includes(this)) return;
    for (const layer of layers.slice(layers.indexOf(this))) layer.isLeaving = true;
    await when(() => !layers.includes(this));
  }

  /** The user tapped beside the content or on the ×, or pressed the back key or Escape. */
  async dismiss() {
    const { mustBeAnswered, form } = this.options;
    if (mustBeAnswered || !this.isInSight || form?.submit?.isBusy) return;
    if (form?.isTouched && !(await confirmDiscard())) return;
    if (this.options.onDismiss) this.options.onDismiss();
    else this.hide();
  }

  remove() {
    if (layers.remove(this)) this.options.onModalDidHidden?.();
  }
}

const LayerContext = createContext<Layer | undefined>(undefined);
export const LayerProvider = LayerContext.Provider;

/** For the content of a sheet or dialog: its own layer, which it closes with `hide()`. */
export function useLayer(): Pick<Layer, 'hide' | 'dismiss' | 'isLeaving'> {
  const layer = useContext(LayerContext);
  if (!layer) throw new Error('useLayer is for views shown with Modal.show or SlideModal.show');
  return layer;
}

const topLayer = () => layers.findLast(layer => layer.isInSight);

/** Shows views above the whole application. */
export const Modal = {
  show: action((content: ReactNode, options: ModalOptions = {}) => {
    const top = topLayer();
    if (options.unique && options.modalType && top?.options.modalType === options.modalType)
      layers.remove(top);
    const layer = new Layer(content, options);
    layer.show();
    return layer;
  }),

  /** Closes the top layer. A sheet that closes itself uses `useLayer` instead. */
  hide: async () => topLayer()?.hide(),

  hideAll: action(() => layers.clear()),
};
