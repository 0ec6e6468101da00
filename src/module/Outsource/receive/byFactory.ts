import type { OutsourceOrder } from '@/api/OutsourceOrder';
import { readDate } from '@/components/date/day';
import { groupBy } from '@/components/values/groupBy';
import { sumQty } from '@/components/values/quantity';

/** First those that went out first; then those without a day, then those whose day is none. */
function sentTime({ sentDate }: OutsourceOrder) {
  if (!sentDate) return Number.MAX_SAFE_INTEGER;
  return readDate(sentDate)?.valueOf() ?? Number.POSITIVE_INFINITY;
}

const bySentDate = (a: OutsourceOrder, b: OutsourceOrder) => {
  const [first, second] = [sentTime(a), sentTime(b)];
  return first === second ? 0 : first - second;
};

/** Factories stand in the order of their first orders. One that comes without an id is known by its name. */
export const byFactory = (orders: readonly OutsourceOrder[]) =>
  groupBy(orders, ({ factoryId, factoryName }) => factoryId || factoryName || '').map(([key, ofFactory]) => ({
    key,
    factoryName: ofFactory[0].factoryName || (key ? '-' : '未分配加工厂'),
    totalSentQty: sumQty(ofFactory, ({ totalSentQty }) => totalSentQty),
    totalReceivedQty: sumQty(ofFactory, ({ totalReceivedQty }) => totalReceivedQty),
    orders: ofFactory.toSorted(bySentDate),
  }));
