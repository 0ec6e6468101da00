/*
 * Overlays a material chip with quantities and dates from the summary of consigned purchases.
 */
import type { ConsignSummary } from '@/api/ConsignPurchaseApi';
import { sumQty } from '@/components/values/quantity';
import type { ProductionDisplayChip } from '../card/displayChips';

/** The chip with the figures of its consigned purchases, if its material is bought that way. */
export function withConsignedPurchases(
  chip: ProductionDisplayChip,
  summary: ConsignSummary | undefined,
): ProductionDisplayChip {
  // Other kinds, a missing summary and unlisted material types get the very same chip back.
  if (chip.kind !== 'material' || !summary?.materialTypes?.includes(chip.materialType)) return chip;
  const batches = summary.batchesByType?.[chip.materialType] ?? [];
  const dates = summary.datesByType?.[chip.materialType];
  // The chip passed in is not changed. Its other dates stay, but these three are replaced even
  // when the summary has none, so an earlier value becomes null.
  return {
    ...chip,
    isConsigned: true,
    planQty: sumQty(batches, ({ plannedQty }) => plannedQty),
    doneQty: sumQty(batches, ({ receivedQty }) => receivedQty),
    dates: {
      ...chip.dates,
      purchaseDate: dates?.firstPurchaseDate ?? null,
      inboundDate: dates?.latestInboundDate ?? null,
      consignPlanArrivalDate: dates?.earliestPlanArrivalDate ?? null,
    },
  };
}
