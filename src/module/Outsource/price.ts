import { qtyOf } from '@/components/values/quantity';

/** A price of 0 stands for none. */
export const priceText = (price?: number | null) => (qtyOf(price) ? String(price) : '');
