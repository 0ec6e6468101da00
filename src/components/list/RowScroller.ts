import { nextRange, type Pace, type Range } from './rowRange';

type Drawn = {
  box: HTMLElement;
  body: HTMLElement;
  range: Range;
  rows: readonly unknown[];
  onEnd: () => void;
};

/** Only closes a gap, so that none is ever painted. */
const FILLING: Pace = { reach: 0, limit: 60, step: 5 };
/** Each drawing costs the browser a layout of the whole list, so a moving list has few and large ones. */
const MOVING: Pace = { reach: 1, limit: 12, step: 8 };
/** At rest there is time to draw far ahead, which spares the next scrolling. */
const RESTING: Pace = { reach: 10, limit: 24, step: 5 };
/** Milliseconds without a scroll event. */
const STILL_AFTER = 150;
/** Small rows are quickly drawn anyway. */
const MOST_AHEAD = 50;

export const firstRange: Range = { first: 0, last: 5 };

/** Decides which rows of a list exist in the browser; empty space stands for the others. */
export class RowScroller {
  private drawn?: Drawn;
  /** Asked for, but not drawn yet. */
  private next?: Range;
  private spaceAbove = 0;
  private spaceBelow = 0;
  private rowHeight = 100;
  /** The top row before others were drawn above it. */
  private oldTop?: HTMLElement;
  private movedAt = -STILL_AFTER;
  private restTimer?: ReturnType<typeof setTimeout>;
  /** The rows that were held when more were asked for. */
  private askedFor?: readonly unknown[];

  constructor(private readonly draw: (range: Range) => void) {}

  /** Takes what has just been drawn. */
  place(drawn: Drawn) {
    if (this.next && this.next !== drawn.range) return;
    this.next = undefined;
    this.drawn = drawn;
    // Comes before any measuring: the browser scrolls back whenever it finds the list too short.
    this.setSpaces(drawn);
    // Under another screen nothing has a height.
    if (!drawn.box.clientHeight) return;
    this.correct(drawn);
    if (this.isStill()) this.freeStrips(drawn);
    this.look(FILLING);
    this.restSoon();
  }

  scrolled() {
    this.movedAt = performance.now();
    this.look(MOVING);
    this.restSoon();
  }

  /** Or only to the first row. */
  toTop(keepsHeader = false) {
    if (!this.drawn) return;
    const { box, body } = this.drawn;
    const top = keepsHeader ? body.offsetTop : 0;
    if (box.scrollTop <= top) return;
    box.scrollTop = top;
    this.spaceAbove = 0;
    this.oldTop = undefined;
    this.ask({ ...firstRange });
  }

  close() {
    clearTimeout(this.restTimer);
  }

  private isStill() {
    return performance.now() >= this.movedAt + STILL_AFTER;
  }

  /** Goes on with `lookFar` once the list has stood still. */
  private restSoon() {
    this.restTimer ??= setTimeout(
      () => {
        this.restTimer = undefined;
        if (this.isStill()) this.lookFar();
        else this.restSoon();
      },
      Math.max(0, this.movedAt + STILL_AFTER - performance.now()),
    );
  }

  private setSpaces({ body, range, rows }: Drawn) {
    this.spaceBelow = Math.max(0, rows.length - range.last) * this.rowHeight;
    body.style.padding = `${this.spaceAbove}px 0 ${this.spaceBelow}px`;
  }

  /** Takes the height of rows that were drawn above the others off the space in their place. */
  private correct(drawn: Drawn) {
    const { box, body, range } = drawn;
    const { oldTop } = this;
    if (!oldTop) return;
    this.oldTop = undefined;
    const first = body.firstElementChild as HTMLElement | null;
    // The list may have lost that row, or all of them, in the same drawing.
    if (!first || !oldTop.isConnected) {
      this.spaceAbove = range.first * this.rowHeight;
      return this.setSpaces(drawn);
    }
    const rest = this.spaceAbove - (oldTop.offsetTop - first.offsetTop);
    // After a jump the space was an estimate. How wrong it was shows when the first row comes near.
    const isWrong = range.first === 0 || rest <= 0;
    this.spaceAbove = isWrong ? range.first * this.rowHeight : rest;
    this.setSpaces(drawn);
    if (isWrong) box.scrollTop += this.spaceAbove - rest;
  }

  /** Lets the strips scroll in the rows that stand still before the user. */
  private freeStrips({ box, body }: Drawn) {
    const bottom = box.scrollTop + box.clientHeight;
    for (const row of body.children as HTMLCollectionOf<HTMLElement>) {
      const isSeen = row.offsetTop < bottom && row.offsetTop + row.offsetHeight > box.scrollTop;
      if (isSeen) row.style.setProperty('--strip-overflow', 'auto');
    }
  }

  private lookFar() {
    if (this.drawn) this.freeStrips(this.drawn);
    const height = this.drawn?.box.clientHeight || 1;
    const share = Math.min(1, (MOST_AHEAD * this.rowHeight) / height / RESTING.reach);
    this.look({ ...RESTING, reach: RESTING.reach * share, limit: RESTING.limit * share });
  }

  private look(pace: Pace) {
    if (this.next || !this.drawn) return;
    const { box, body, range, rows, onEnd } = this.drawn;
    const { scrollTop, clientHeight: height } = box;
    if (!height || rows.length === 0) return;

    const top = body.offsetTop + this.spaceAbove;
    const bottom = body.offsetTop + body.offsetHeight - this.spaceBelow;
    if (body.childElementCount) this.rowHeight = Math.max(1, (bottom - top) / body.childElementCount);
    const { rowHeight } = this;
    const view = { above: scrollTop - top, below: bottom - scrollTop - height, height, rowHeight };
    const next = nextRange(range, rows.length, view, pace);
    if (next.first !== range.first || next.last !== range.last) this.moveTo(next, this.drawn);

    // Whoever scrolls is to find the next rows in place already.
    const isNearEnd = range.last >= rows.length && view.below < height * (scrollTop > 0 ? 2 : 0.3);
    if (isNearEnd && this.askedFor !== rows) onEnd();
    this.askedFor = isNearEnd ? rows : undefined;
  }

  private moveTo(next: Range, { body, range }: Drawn) {
    const rows = body.children as HTMLCollectionOf<HTMLElement>;
    const leaving = next.first - range.first;
    const isJump = next.first >= range.last || next.last <= range.first || !rows.length;
    if (isJump && next.first === 0) this.spaceAbove = 0;
    else if (isJump) this.spaceAbove = Math.max(1, this.spaceAbove + leaving * this.rowHeight);
    else if (leaving > 0) this.spaceAbove += rows[leaving].offsetTop - rows[0].offsetTop;
    else if (leaving < 0) this.oldTop = rows[0];
    this.ask(next);
  }

  private ask(next: Range) {
    this.next = next;
    this.draw(next);
  }
}
