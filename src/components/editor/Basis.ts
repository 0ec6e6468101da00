import { merge } from './merge';
import { changedFacts, changedLines, type Facts, type OpenLine, tellChanges } from './openLines';

type Options<Draft, Saved> = {
  openLines?: (draft: Draft, saved: Saved) => readonly OpenLine[] | undefined;
  facts?: (draft: Draft, saved: Saved) => Facts;
};

/** A form, and the record that it stood beside. */
type Sight<Draft, Saved> = { draft: Draft; saved?: Saved };

/** What became of a form when its record was read again. */
type Step<Draft, Saved> = { before: Sight<Draft, Saved>; now: Sight<Draft, Saved> };

/** What the user decides by, and what the record has made of it since he knew it. */
export class Basis<Draft, Saved> {
  /** The record as it was when the user began, or was told last. */
  private known?: Saved;
  /** What the record has made of the form since, as far as it changed facts: the user's entries are no change. */
  private steps: Step<Draft, Saved>[] = [];

  constructor(private readonly options: Options<Draft, Saved>) {}

  /** From here on the user knows the record as it is. */
  begin(saved?: Saved) {
    this.known = saved;
    this.steps = [];
  }

  /** Whether there is something to tell, as far as is known. */
  get hasMoved() {
    return this.steps.length > 0;
  }

  /** Keeps what became of the form when its record was read again, for as long as it matters. */
  follow(before: Sight<Draft, Saved>, now: Sight<Draft, Saved>) {
    const facts = this.factsOf(now);
    this.steps = [...this.steps, { before, now }].filter(({ before, now }) =>
      this.factsSince(before, now).some(({ name }) => name in facts),
    );
  }

  /** Tells what is not as the user was told last, or as he saw it when he pressed; false when nothing has changed. */
  tell(pressed: Sight<Draft, Saved>, now: Sight<Draft, Saved>) {
    const sinceKnown = [
      ...this.factsSince(this.asKnown(pressed), now),
      ...this.linesSince({ ...pressed, saved: this.known }, now),
    ];
    const sincePressed = [...this.factsSince(pressed, now), ...this.linesSince(pressed, now)];
    const hasTold = tellChanges(sinceKnown.length ? sinceKnown : sincePressed);
    // What of it does not matter yet may do so with the next entry.
    if (hasTold) this.begin(now.saved);
    return hasTold;
  }

  /** A form before the record changed it: what the user has entered since is as he knows it. */
  private asKnown(form: Sight<Draft, Saved>) {
    return this.steps.reduceRight(
      ({ draft }, { before, now }) => ({ ...before, draft: merge(now.draft, draft, before.draft) }),
      form,
    );
  }

  private factsOf({ draft, saved }: Sight<Draft, Saved>): Facts {
    return saved === undefined ? {} : (this.options.facts?.(draft, saved) ?? {});
  }

  private factsSince(before: Sight<Draft, Saved>, now: Sight<Draft, Saved>) {
    if (before.saved === undefined) return [];
    // What was set back to how it had been is an entry only beside the record as it is now.
    const known = { ...this.factsOf({ ...before, saved: now.saved }), ...this.factsOf(before) };
    return changedFacts(known, this.factsOf(now));
  }

  private linesSince(before: Sight<Draft, Saved>, now: Sight<Draft, Saved>) {
    const [then, today] = [before, now].map(({ draft, saved }) =>
      saved === undefined ? undefined : (this.options.openLines?.(draft, saved) ?? []),
    );
    return then && today ? changedLines(then, today) : [];
  }
}
