import { parseNumber, round } from '@/components/values/number';

/** The units of a material as its form shows them. */
export type Units = {
  /** It is bought in another unit than it is used in. */
  converts: boolean;
  /** The unit in which it is used. */
  unit?: number;
  /** The unit in which it is bought, once one was chosen: until then it follows the other. */
  purchaseUnit?: number;
  /** Units in one purchase unit, as typed; empty while the app works it out. */
  conversionRate: string;
};

export const unitsOf = ({ converts, unit, purchaseUnit, conversionRate }: Units): Units => ({
  converts,
  unit,
  purchaseUnit,
  conversionRate,
});

/** It is bought in the unit in which it is used. */
export const unconverted = { converts: false, purchaseUnit: undefined, conversionRate: '' };

export const purchaseUnitOf = ({ converts, unit, purchaseUnit }: Units) =>
  converts ? (purchaseUnit ?? unit) : unit;

/** Two different units need a rate. */
export const needsRate = (units: Units) => purchaseUnitOf(units) !== units.unit;

/** Without conversion another unit takes the place of both, and no other that was chosen before remains. */
export const withUnit = (units: Units, unit: number) => ({
  unit,
  purchaseUnit: units.converts ? purchaseUnitOf(units) : undefined,
});

/** Names the two units to which a rate belongs, also while only one of them is shown. */
export const pairOf = ({ unit, purchaseUnit = unit }: Units) => `${purchaseUnit} ${unit}`;

/** How much a unit is multiplied by when it is sent; `automatic` stands in for a rate that nobody typed. */
export const rateOf = (units: Units, automatic = '') =>
  needsRate(units) ? parseNumber(units.conversionRate || automatic) : 1;

/** How a record is bought, also where its form does not show it. */
export type Purchase = { enableUnitConversion?: boolean; purchaseUnit?: number; conversionRate?: number };

/**
 * Without conversion a form shows one unit. Where the record, used in `savedUnit`, is bought in another one all the
 * same, that stays with its rate until somebody chooses a unit. So does one that a converted record does not name.
 */
export function hiddenPurchase(units: Units, savedUnit?: number, saved: Purchase = {}) {
  const { enableUnitConversion: converts = false, purchaseUnit, conversionRate } = saved;
  const isChosen = units.converts !== converts || units.purchaseUnit || units.unit !== savedUnit;
  const isShown = purchaseUnit ? purchaseUnit === savedUnit : !converts;
  return isChosen || isShown ? undefined : { purchaseUnit, conversionRate: parseNumber(conversionRate) };
}

/** Centimetres of a width as people write it: "145", "150cm", "1.5 m". */
export function parseWidthCm(text: string | null | undefined) {
  const [, number, unit] = /^(\d+(?:\.\d+)?)\s*(cm|m)?$/.exec((text ?? '').trim().toLowerCase()) ?? [];
  return Number(number ?? 0) * (unit === 'm' ? 100 : 1) || undefined;
}

/** Metres in a kilogram of cloth, by its weight in g/m² and its width. */
export function computeKgToMeterRate(gramWeight: number | undefined, widthCm: number | undefined) {
  if (!gramWeight || !widthCm || gramWeight < 0 || widthCm < 0) return '';
  return String(round(100_000 / gramWeight / widthCm, 4));
}
