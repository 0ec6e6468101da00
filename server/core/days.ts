import type { Ctx } from './domain.ts';

const pad = (value: number) => String(value).padStart(2, '0');

export const dayOf = (date: Date) =>
  `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;

export const addDays = (day: string, days: number) => {
  const [year, month, date] = day.slice(0, 10).split('-').map(Number);
  return dayOf(new Date(year, month - 1, date + days));
};

export const daysBetween = (from: string, to: string) =>
  Math.round((Date.parse(to.slice(0, 10)) - Date.parse(from.slice(0, 10))) / 86_400_000);

export const earliest = (...days: string[]) => days.sort()[0];
export const latest = (...days: string[]) => days.sort().reverse()[0];

/** The time of day as it is, on the day that the data stands on. */
export function now(c: Ctx) {
  const clock = new Date();
  return `${c.today} ${pad(clock.getHours())}:${pad(clock.getMinutes())}:${pad(clock.getSeconds())}`;
}
