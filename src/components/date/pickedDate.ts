import dayjs from 'dayjs';
import { daysInMonth, dayText, readDate } from './day';

/** The numbers on the three wheels; months count from 1. */
export type PickedDate = { year: number; month: number; day: number };

/** A day that the month does not have becomes its last one. */
export const withRealDay = ({ year, month, day }: PickedDate): PickedDate => ({
  year,
  month,
  day: Math.min(day, daysInMonth(year, month)),
});

export const pickedDayText = (date: PickedDate) => {
  const { year, month, day } = withRealDay(date);
  return dayText(dayjs(new Date(year, month - 1, day)));
};

/** The given day, whatever time it carries; today, moved into the years, when it is none or outside them. */
export function firstDate(
  initialValue: string | null | undefined,
  minYear: number,
  maxYear: number,
): PickedDate {
  const given = readDate(initialValue);
  const isOffered = given && given.year() >= minYear && given.year() <= maxYear;
  const date = isOffered ? given : dayjs();
  return withRealDay({
    year: Math.min(Math.max(date.year(), minYear), maxYear),
    month: date.month() + 1,
    day: date.date(),
  });
}
