import type { ProductionOrder } from '@/api/ProductionOrder';
import { buildPreprocessChips, type PreprocessChip } from '../card/displayChips';

/**
 * Finds a treatment again in its order, as that stands by now. One without an id is known by its name; where several
 * share that, by factory and price, or by its place once these have changed.
 */
export function findTreatment(treatment: PreprocessChip, before: ProductionOrder, now: ProductionOrder) {
  const { label, preprocessItemId, preprocessFactoryId, preprocessUnitPrice } = treatment;
  const chips = buildPreprocessChips(now);
  if (preprocessItemId) return chips.find(chip => chip.preprocessItemId === preprocessItemId);
  const isAsSeen = (chip: PreprocessChip) =>
    chip.preprocessFactoryId === preprocessFactoryId && chip.preprocessUnitPrice === preprocessUnitPrice;
  const hasItsName = (chip: PreprocessChip) => chip.label === label;
  const namesakes = chips.filter(hasItsName);
  const place = buildPreprocessChips(before).filter(hasItsName).findIndex(isAsSeen);
  return namesakes.find(isAsSeen) ?? namesakes[place];
}
