import { compareShallow, reaction } from 'mobx';
import { useEffect, useState } from 'react';
import type { Loading } from '@/components/load/Loading';

/** So long, in milliseconds, nobody can hold back a finger that has set out. */
const TOO_LATE = 500;
/** So far, in points, a row can move and still lie under the same finger. */
const NEAR = 8;

type Box = Pick<Element, 'getBoundingClientRect'> & Partial<Pick<Element, 'animate'>>;
type Places = Map<string, DOMRect>;

/** Knows which rows have just come into the place of others: a tap that follows at once was meant for those. */
export class RowPlaces {
  private readonly boxes = new Map<string, Box>();
  private readonly arrivals = new Map<string, number>();
  /** Where they stood before what is about to be drawn. */
  private before?: Places;

  /** What a row is drawn in names this as its `ref`. */
  boxOf = (row: string) => (box: Box | null) => {
    if (!box) return;
    this.boxes.set(row, box);
    return () => {
      if (this.boxes.get(row) !== box) return;
      this.boxes.delete(row);
      this.arrivals.delete(row);
    };
  };

  /** For phones; in a browser taps go past such a row by themselves. */
  hasJustCome(row: string) {
    this.compare();
    return Date.now() - (this.arrivals.get(row) ?? 0) < TOO_LATE;
  }

  /** To be called when something is about to be drawn that may move the rows. */
  watch() {
    this.before ??= this.look();
    requestAnimationFrame(() => this.compare());
  }

  private compare() {
    const { before } = this;
    if (!before) return;
    this.before = undefined;
    const now = this.look();
    // One that ends in sight slides down when it has become shorter, on phones too late to be measured.
    const isShorter = now.size < before.size;
    for (const [row, place] of now) {
      const box = this.boxes.get(row);
      const maySlide = isShorter && !box?.animate;
      if (!maySlide && !isTaken(place, before.get(row), before)) continue;
      this.arrivals.set(row, Date.now());
      box?.animate?.({ pointerEvents: ['none', 'none'] }, TOO_LATE);
    }
  }

  private look(): Places {
    return new Map(Array.from(this.boxes, ([row, box]) => [row, box.getBoundingClientRect()]));
  }
}

/** Whether the row has moved, or is new where others stood. */
const isTaken = ({ top, bottom }: DOMRect, own: DOMRect | undefined, before: Places) =>
  own
    ? Math.abs(own.top - top) > NEAR
    : [...before.values()].some(other => other.top < bottom - NEAR && other.bottom > top + NEAR);

type Shown = { loading: Loading; rows?: readonly unknown[]; value?: unknown };

/** More that come at the end move nothing, and come while the user scrolls: measuring them would hold him up. */
const hasOnlyGrown = (rows?: readonly unknown[], before?: readonly unknown[]) =>
  !!rows && !!before && rows.length >= before.length && before.every((row, at) => row === rows[at]);

/** For the view of rows that are loaded. */
export function useRowPlaces(shown: Shown) {
  const [places] = useState(() => new RowPlaces());
  useEffect(() => {
    const { loading } = shown;
    return reaction(
      // A line above them says why they could not be read again.
      () => ({ rows: shown.rows, value: shown.value, hasLine: !!loading.error && !loading.kind }),
      ({ rows, hasLine }, before) => {
        if (hasLine === before?.hasLine && hasOnlyGrown(rows, before.rows)) return;
        // Whoever asks for other rows expects them to move.
        if (!loading.kind || loading.kind === 'quiet') places.watch();
      },
      { equals: compareShallow },
    );
  }, [shown, places]);
  return places;
}
