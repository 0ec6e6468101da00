import { setTimeout as wait } from 'node:timers/promises';
import { type Place, placeViews, type WindowSize } from './layout.ts';
import { isRawText, type Props, type View, viewsInFront } from './views.ts';

/** The place of what is not drawn, such as the pieces of a text. */
const NOWHERE: Place = {
  left: 0,
  top: 0,
  x: 0,
  y: 0,
  width: 0,
  height: 0,
  padding: { left: 0, top: 0 },
  pulled: { right: 0, bottom: 0 },
};

type TellApp = (handle: unknown, event: string, content: object) => void;
type TellNumbers = (...numbers: number[]) => void;

const copy = (view: View, props: Props, children: View[]): View => ({
  ...view,
  props: { ...view.props, ...props },
  children: [...children],
});

/** Keeps the tree of views that the app draws, tells the app where they stand, and touches them. */
export class Screen {
  roots: View[] = [];
  changedAt = 0;
  readonly #size: WindowSize;
  #places?: Map<number, Place>;
  readonly #parents = new Map<number, View>();
  /** What the app has last heard of each view's place. */
  readonly #told = new Map<number, string>();
  #tellApp: TellApp = () => {};
  #clock = 1000;

  constructor(size: WindowSize) {
    this.#size = size;
  }

  placeOf(view: View) {
    this.#places ??= placeViews(this.roots, this.#size);
    return this.#places.get(view.tag) ?? NOWHERE;
  }

  inFront() {
    return this.roots.flatMap(root => [...viewsInFront(root)]);
  }

  /** What the toolkit draws with. Views are never changed, only replaced by copies with the same tag. */
  readonly drawing = {
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => 0,
    registerEventHandler: (tellApp: TellApp) => {
      this.#tellApp = tellApp;
    },
    createNode: (tag: number, viewName: string, _root: number, props: Props, handle: unknown): View => ({
      tag,
      viewName,
      props: { ...props },
      handle,
      children: [],
    }),
    cloneNodeWithNewChildren: (view: View) => copy(view, {}, []),
    cloneNodeWithNewProps: (view: View, props: Props) => copy(view, props, view.children),
    cloneNodeWithNewChildrenAndProps: (view: View, props: Props) => copy(view, props, []),
    createChildSet: (): View[] => [],
    appendChild: (parent: View, child: View) => {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set: View[], child: View) => set.push(child),
    completeRoot: (_root: number, set: View[]) => this.#show(set),
    measure: (view: View, done: TellNumbers) => this.#measure(view, done),
    measureInWindow: (view: View, done: TellNumbers) => done(...this.#boxOf(view)),
  };

  /** What the toolkit asks when it treats views as elements of a document, as it does for touches. */
  readonly document = {
    isConnected: (view: View) => this.#parents.has(view.tag),
    getParentNode: (view: View) => this.#parents.get(view.tag)?.handle,
    getBoundingClientRect: (view: View) => this.#boxOf(view),
    measure: (view: View, done: TellNumbers) => this.#measure(view, done),
    measureInWindow: (view: View, done: TellNumbers) => done(...this.#boxOf(view)),
    measureLayout: (view: View, other: View, _fail: () => void, done: TellNumbers) => {
      const [x, y, width, height] = this.#boxOf(view);
      const [otherX, otherY] = this.#boxOf(other);
      done(x - otherX, y - otherY, width, height);
    },
  };

  #show(roots: View[]) {
    this.roots = roots;
    this.#places = undefined;
    this.#parents.clear();
    const noteParents = (view: View) => {
      for (const child of view.children) {
        this.#parents.set(child.tag, view);
        noteParents(child);
      }
    };
    roots.forEach(noteParents);
    this.changedAt = performance.now();
    setTimeout(() => roots === this.roots && this.#tellPlaces(), 1);
  }

  #boxOf(view: View): [number, number, number, number] {
    const { x, y, width, height } = this.placeOf(view);
    return [x, y, width, height];
  }

  #measure(view: View, done: TellNumbers) {
    const { left, top, width, height, x, y } = this.placeOf(view);
    done(left, top, width, height, x, y);
  }

  /** After each drawing, views with `onLayout` hear where they stand, if that is new to them. */
  #tellPlaces() {
    const tell = (view: View) => {
      const { left: x, top: y, width, height } = this.placeOf(view);
      const place = [x, y, width, height].join();
      if (view.props.onLayout && this.#told.get(view.tag) !== place) {
        this.#told.set(view.tag, place);
        this.#tellApp(view.handle, 'topLayout', { target: view.tag, layout: { x, y, width, height } });
      }
      view.children.forEach(tell);
    };
    this.roots.forEach(tell);
  }

  /** Touches what lies deepest in the view, as a finger does; the toolkit finds out who answers. */
  async press(view: View) {
    let target = view;
    const inner = () => target.children.find(child => !isRawText(child));
    for (let next = inner(); next; next = inner()) target = next;
    const touch = (event: string, after: number, isDown: boolean) => {
      this.#clock += after;
      const point = { pageX: 100, pageY: 50, locationX: 5, locationY: 5 };
      const finger = { ...point, identifier: 0, target: target.tag, timestamp: this.#clock };
      const fingers = { touches: isDown ? [finger] : [], changedTouches: [finger] };
      this.#tellApp(target.handle, event, { ...finger, ...fingers });
    };
    touch('topTouchStart', 1000, true);
    // A card waits this long before it takes a touch for more than the beginning of a scroll.
    await wait(150);
    touch('topTouchEnd', 80, false);
  }
}
