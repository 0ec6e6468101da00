import dayjs from 'dayjs';
import { dayText, today } from '@/components/date/day';
import { formatWithPattern } from '@/components/date/format';

export function greetingAt(now: Date) {
  if (now.getHours() < 12) return '早上好';
  return now.getHours() < 18 ? '下午好' : '晚上好';
}

export const longDate = (now: Date) =>
  `${dayjs(now).format('YYYY年M月D日')} 周${'日一二三四五六'[now.getDay()]}`;

export function lastFiveYears() {
  const start = new Date();
  start.setFullYear(start.getFullYear() - 5);
  return { orderDateStart: dayText(dayjs(start)), orderDateEnd: today() };
}

/** A point in time as people read it; a text that names none stays as it is. */
export function momentText(value?: string) {
  if (!value || /^\d{4}-\d\d-\d\d$/.test(value)) return value;
  return formatWithPattern(value, 'YYYY-MM-DD HH:mm:ss', value);
}
