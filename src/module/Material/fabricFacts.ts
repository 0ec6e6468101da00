import type { Fabric, FabricSku } from '@/api/Material';
import type { Translate } from '@/app/i18n/i18n';
import { round } from '@/components/values/number';

/** The colours that can still be bought. */
export const activeColors = ({ skus }: Fabric) => (skus ?? []).filter(({ deleted }) => Number(deleted) !== 1);

/** The unit in which a fabric is bought and priced. */
export const boughtIn = ({ purchaseUnitLabel, usageUnitLabel }: Fabric) =>
  purchaseUnitLabel || usageUnitLabel;

/** "8~12.5"; nothing when no colour has a price. */
export function getPriceRange(skus: readonly FabricSku[]) {
  const prices = skus.flatMap(({ price }) => (typeof price === 'number' ? [price] : []));
  if (!prices.length) return '';
  return [...new Set([Math.min(...prices), Math.max(...prices)].map(price => round(price)))].join('~');
}

/** "门幅 150cm"; a width that was typed with its unit stays as it is. */
export function widthText(width: string | null | undefined, t: Translate) {
  const typed = width?.trim();
  if (!typed) return '';
  const unit = /^\d+(\.\d+)?$/.test(typed) ? t('fabricList.card.widthSuffix') : '';
  return t('fabricList.card.widthPrefix') + typed + unit;
}
