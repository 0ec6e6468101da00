import { t } from '@/app/i18n/i18n';
import { clean, formatNumber } from '@/components/values/number';
import { alert } from '@/platform/alert';

/** One line of a new document, and how much of it is still open: lacking, to come or out. */
export type OpenLine = {
  key: string;
  name: string;
  open: number;
  entered: number;
  /** The figure that tells a change to the user, where he knows another one better. */
  told?: number;
};

type Lines = readonly OpenLine[];

/** Units are converted and rounded on the way. */
const TOLERANCE = 0.01;

const lineNow = (lines: Lines, key: string) => lines.find(line => line.key === key);
const openNow = (lines: Lines, key: string) => lineNow(lines, key)?.open ?? 0;

/** The lines to be sent of which another quantity is open by now. */
export const changedLines = (before: Lines, now: Lines) =>
  before
    .filter(({ key, open, entered }) => entered > 0 && clean(openNow(now, key) - open) !== 0)
    .map(({ key, name, open, told = open }) => ({
      name,
      before: told,
      now: lineNow(now, key)?.told ?? openNow(now, key),
    }));

/** Shows the user such lines, if there are any, so that he looks at them before he sends again. */
export function tellChanged(changed: ReturnType<typeof changedLines>) {
  const lines = changed.map(
    ({ name, before, now }) => `${name} · ${formatNumber(before)} → ${formatNumber(now)}`,
  );
  if (lines.length) alert(t('common.changedMeanwhile'), lines.join('\n'));
  return lines.length > 0;
}

/**
 * Whether exactly what was sent is open no more, so that the document must have been stored. Where more has gone
 * than that, others were at work too, and nobody can tell.
 */
export function haveArrived(before: Lines, now: Lines) {
  const sent = before.filter(({ entered }) => entered > 0);
  const hasArrived = ({ key, open, entered }: OpenLine) => {
    const rest = open - entered;
    // Most servers say 0 where more was sent than was open.
    return [rest, Math.max(0, rest)].some(left => Math.abs(openNow(now, key) - left) <= TOLERANCE);
  };
  return sent.some(({ key, open }) => openNow(now, key) !== open) && sent.every(hasArrived);
}
