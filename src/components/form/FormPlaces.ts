import { action, makeObservable, runInAction } from 'mobx';
import { createContext, type RefObject, useContext, useLayoutEffect, useRef } from 'react';
import type { HostInstance, NativeScrollEvent, ScrollViewInstance } from 'react-native';

/** What a page leaves free above a row to which it scrolls. */
const ABOVE = 20;
/** Milliseconds without a scroll event after which a page stands still. */
const STILL_AFTER = 150;

/** Completes when what has just changed stands in its place. */
const drawn = () => new Promise(done => setTimeout(done, 30));

/** Where the sections and the faulty rows of a form stand on its page, and how to get there. */
export class FormPlaces {
  /** The section that is read. */
  shown = '';
  private readonly sections = new Map<string, HostInstance>();
  /** The faulty rows, and what unfolds the part in which each stands. */
  private readonly faults = new Map<HostInstance, () => void>();
  /** Parts of the page that are still to be drawn, and what draws them at once. */
  private readonly rests = new Set<() => void>();
  /** Runs while the page scrolls to a section that was asked for. */
  private leading?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly scroller: RefObject<Pick<ScrollViewInstance, 'scrollTo'> | null>,
    private readonly content: RefObject<HostInstance | null>,
  ) {
    makeObservable(this, { shown: true, goTo: action });
  }

  addSection(name: string, view: HostInstance) {
    this.sections.set(name, view);
    return () => void this.sections.delete(name);
  }

  addFault(view: HostInstance, unfold: () => void) {
    this.faults.set(view, unfold);
    return () => void this.faults.delete(view);
  }

  addRest(draw: () => void) {
    this.rests.add(draw);
    return () => void this.rests.delete(draw);
  }

  async goTo(section: string) {
    this.shown = section;
    this.lead();
    const [top] = await this.topsOf([...this.sections].filter(([name]) => name === section));
    if (top) this.scroller.current?.scrollTo({ y: top.y });
  }

  async goToFirstFault() {
    this.follow();
    for (const draw of this.rests) draw();
    do await drawn();
    while (this.rests.size);
    for (const unfold of this.faults.values()) unfold();
    await drawn();
    const tops = await this.topsOf([...this.faults.keys()].map(view => ['', view]));
    const first = Math.min(...tops.map(({ y }) => y));
    if (tops.length) this.scroller.current?.scrollTo({ y: Math.max(0, first - ABOVE) });
  }

  /** Follows the user, but not the way to a section that was asked for. */
  async scrolled({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
    if (this.leading) return this.lead();
    const isEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - 1;
    const tops = await this.topsOf([...this.sections]);
    const begun = tops.filter(({ y }) => isEnd || y <= contentOffset.y + 2 * ABOVE);
    const last = begun.sort((a, b) => a.y - b.y).at(-1);
    runInAction(() => {
      if (last && !this.leading) this.shown = last.name;
    });
  }

  private lead() {
    clearTimeout(this.leading);
    this.leading = setTimeout(() => this.follow(), STILL_AFTER);
  }

  private follow() {
    clearTimeout(this.leading);
    this.leading = undefined;
  }

  private topsOf(views: [name: string, view: HostInstance][]) {
    const { current: content } = this.content;
    if (!content) return Promise.resolve([]);
    const tops = views.map(
      ([name, view]) =>
        new Promise<{ name: string; y: number }[]>(tell =>
          view.measureLayout(
            content,
            (_, y) => tell([{ name, y }]),
            () => tell([]),
          ),
        ),
    );
    return Promise.all(tops).then(found => found.flat());
  }
}

export const FormPlacesContext = createContext<FormPlaces | undefined>(undefined);

/** Opens the folded part of a form in which a view stands. */
export const UnfoldContext = createContext<() => void>(() => {});

/** For a view with an entry that can be wrong: its page scrolls to the first one that is. */
export function useFault(isFaulty: boolean) {
  const view = useRef<HostInstance>(null);
  const places = useContext(FormPlacesContext);
  const unfold = useContext(UnfoldContext);
  useLayoutEffect(() => {
    if (isFaulty && view.current) return places?.addFault(view.current, unfold);
  }, [isFaulty, places, unfold]);
  return view;
}
