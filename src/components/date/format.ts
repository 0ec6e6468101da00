import dayjs from 'dayjs';
import { t } from '@/app/i18n/i18n';
import { type DateValue, ISO_DATE_FORMAT, readDate } from './day';

export const DEFAULT_DATE_TIME_FORMAT = 'YY-MM-DD HH:mm';
export const DEFAULT_DATE_FORMAT = 'YY-MM-DD';
export const DEFAULT_TIME_FORMAT = 'HH:mm';

export const formatWithPattern = (value: DateValue, pattern = DEFAULT_DATE_TIME_FORMAT, fallback = '-') =>
  readDate(value)?.format(pattern) ?? fallback;

export const formatDateTime = (value: DateValue, fallback?: string) =>
  formatWithPattern(value, DEFAULT_DATE_TIME_FORMAT, fallback);

export const formatDateOnly = (value: DateValue, fallback?: string) =>
  formatWithPattern(value, DEFAULT_DATE_FORMAT, fallback);

export const formatTimeOnly = (value: DateValue, fallback?: string) =>
  formatWithPattern(value, DEFAULT_TIME_FORMAT, fallback);

/** For records that may have a day alone: only what has a time shows one. */
export const formatDayOrTime = (value: DateValue) =>
  typeof value === 'string' && value.length <= ISO_DATE_FORMAT.length
    ? formatDateOnly(value)
    : formatDateTime(value);

/** The date of a process node: without the year when that is the current (or the given) one. */
export function formatNodeDate(value: DateValue, referenceYear = dayjs().year()) {
  const date = readDate(value);
  return date?.format(date.year() === referenceYear ? 'MM-DD' : DEFAULT_DATE_FORMAT) ?? '-';
}

export function getDeliveryCountdownText(dueDate: DateValue, fallback = '-') {
  const due = readDate(dueDate);
  if (!due) return fallback;
  const n = due.startOf('day').diff(dayjs().startOf('day'), 'day');
  if (n === 0) return t('common.countdown.dueToday');
  return n > 0 ? t('common.countdown.daysLeft', { n }) : t('common.countdown.overdue', { n: -n });
}
