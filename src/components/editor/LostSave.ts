import { isSame } from '@/app/isSame';
import type { SubmitOptions } from '@/components/load/submit';
import { haveArrived, type OpenLine } from './openLines';

type Sent<Draft, Result> = {
  draft: Draft;
  /** Whether it was another than the record had filled it. */
  wasTouched: boolean;
  /** For a new document: what it took of its proposal. */
  lines?: readonly OpenLine[];
  options: SubmitOptions<Result>;
};

/** What was sent and never answered, until the record tells whether it has been stored. */
export class LostSave<Draft, Result> {
  /** The form as it would stand by now, had nothing been entered since. */
  form: Draft;
  /** The record has come to allow less than was sent: what it holds is something else, however alike they look now. */
  isCut = false;

  constructor(readonly sent: Sent<Draft, Result>) {
    this.form = sent.draft;
  }

  /** Whether nothing has been entered since. */
  isAll(draft: Draft) {
    return isSame(this.form, draft);
  }

  /** No record will tell whether it was stored: nothing of it was open, and that stays at 0 however much goes out. */
  get leavesNoTrace() {
    const { lines } = this.sent;
    return (
      !!lines && !lines.some(({ open, entered, goesBelowZero }) => (open || goesBelowZero) && entered > 0)
    );
  }

  /** Whether a record that fills the form so, and has so much open, holds it. */
  isStored(filled: Draft, lines: readonly OpenLine[] = []) {
    const { lines: sent, wasTouched } = this.sent;
    if (sent) return haveArrived(sent, lines);
    // Nothing is left to save. What was sent as it had been filled looks so in any case.
    return wasTouched && !this.isCut && isSame(this.form, filled);
  }
}
