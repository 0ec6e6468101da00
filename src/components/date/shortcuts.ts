import dayjs from 'dayjs';
import { dayText, today } from './day';

/** Two business days; '' where an end is open. */
export type DateRange = { start: string; end: string };

export type ShortcutKey = 'today' | 'yesterday' | 'last7' | 'last30' | 'thisMonth' | 'lastMonth';

const monthRange = (offset: number): DateRange => {
  const month = dayjs().startOf('month').add(offset, 'month');
  return { start: dayText(month), end: dayText(month.endOf('month')) };
};

const ranges: Record<ShortcutKey, () => DateRange> = {
  today: () => ({ start: today(), end: today() }),
  yesterday: () => ({ start: today(-1), end: today(-1) }),
  last7: () => ({ start: today(-6), end: today() }),
  last30: () => ({ start: today(-29), end: today() }),
  thisMonth: () => monthRange(0),
  lastMonth: () => monthRange(-1),
};

export const computeShortcutRange = (key: ShortcutKey): DateRange => ranges[key]();

export function isShortcutMatch(key: ShortcutKey, range: Partial<DateRange>) {
  const { start, end } = computeShortcutRange(key);
  return (range.start ?? '') === start && (range.end ?? '') === end;
}
