import { type DateValue, ISO_DATE_FORMAT, readDate } from '@/components/date/day';

const isDay = (value: DateValue) => typeof value === 'string' && value.length === ISO_DATE_FORMAT.length;

/** Down to the second, as wages and bundles are traced by it. A day stays one, and what is no date stays as it is. */
export function formatDateTime(value: DateValue) {
  if (!value) return '-';
  return isDay(value) ? String(value) : (readDate(value)?.format('YYYY-MM-DD HH:mm:ss') ?? String(value));
}
