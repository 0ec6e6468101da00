/** A price of 0 stands for none. */
export const priceText = (price?: number | null) => (price ? String(price) : '');
