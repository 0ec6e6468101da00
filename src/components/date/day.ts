import dayjs, { type Dayjs } from 'dayjs';
import { createAtom } from 'mobx';

/** A date as records carry it: "2027-03-05", "2027-03-05 14:07:00", an ISO text, a moment or nothing. */
export type DateValue = string | number | Date | null | undefined;

const DATE_TEXT =
  /^(\d{4})-(\d{1,2})-(\d{1,2})(?:[T ]([01]?\d|2[0-3]):[0-5]\d(?::[0-5]\d(?:\.\d+)?)?(?:Z|[+-]\d\d:?\d\d)?)?$/;

export const ISO_DATE_FORMAT = 'YYYY-MM-DD';

export const daysInMonth = (year: number, month: number) => new Date(year, month, 0).getDate();

const isRealDay = (year: number, month: number, day: number) =>
  year > 0 && month >= 1 && month <= 12 && day >= 1 && day <= daysInMonth(year, month);

/** Reads a date in the device's time zone; nothing when there is none or it does not exist. */
export function readDate(value: DateValue): Dayjs | undefined {
  if (!value) return undefined;
  if (typeof value === 'string') {
    const [, year, month, day] = DATE_TEXT.exec(value.trim()) ?? [];
    if (!isRealDay(Number(year), Number(month), Number(day))) return undefined;
  }
  const date = dayjs(typeof value === 'string' ? value.trim() : value);
  return date.isValid() ? date : undefined;
}

/** Business days are texts "YYYY-MM-DD" in local time. */
export const dayText = (date: Dayjs) => date.format(ISO_DATE_FORMAT);

const EACH_MINUTE = 60_000;
let shownDay = '';
let watch: ReturnType<typeof setInterval>;

/** Redraws what shows today when that is over. A phone may sleep through midnight, so it looks again and again. */
const midnight = createAtom(
  'midnight',
  () => {
    shownDay = dayText(dayjs());
    watch = setInterval(() => {
      if (shownDay === dayText(dayjs())) return;
      shownDay = dayText(dayjs());
      midnight.reportChanged();
    }, EACH_MINUTE);
  },
  () => clearInterval(watch),
);

/** Today, or the day that lies so many days from it. */
export function today(offsetDays = 0) {
  midnight.reportObserved();
  return dayText(dayjs().add(offsetDays, 'day'));
}
