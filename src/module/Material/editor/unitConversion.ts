import { numberText, parseNumber, round } from '@/components/values/number';

/** The units of a material as its form holds them. */
export type Units = {
  /** The form also shows in which unit it is bought. Nothing where the record does not tell, until somebody chooses. */
  converts?: boolean;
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

type Bought = { enableUnitConversion?: boolean; purchaseUnit?: number; conversionRate?: number };

/**
 * The units of a record, or of a new one. Where a record is bought in another unit than it is used in although it says
 * that it is not, that stays with its rate until somebody chooses a unit, though the form shows neither.
 */
export function savedUnits(usageUnit?: number, saved: Bought = { enableUnitConversion: false }): Units {
  const { enableUnitConversion: converts, conversionRate } = saved;
  const [unit, purchaseUnit] = [usageUnit, saved.purchaseUnit].map(parseNumber);
  if (!converts && (!purchaseUnit || purchaseUnit === unit)) return { ...unconverted, converts, unit };
  return { converts, unit, purchaseUnit, conversionRate: numberText(conversionRate) };
}

export const purchaseUnitOf = ({ unit, purchaseUnit = unit }: Units) => purchaseUnit;

/** Without conversion only the record may have a second unit with its rate: what was entered for a conversion is none. */
export function inOwnUnits<Draft extends Units>(draft: Draft, own: Units): Draft {
  if (draft.converts) return draft;
  const isOwn = !own.converts && draft.unit === own.unit && draft.purchaseUnit;
  const { purchaseUnit, conversionRate } = isOwn ? own : unconverted;
  return { ...draft, purchaseUnit, conversionRate };
}

/** Two different units need a rate. */
export const needsRate = (units: Units) => purchaseUnitOf(units) !== units.unit;

/** Names the two units to which a rate belongs. */
export const pairOf = (units: Units) => `${purchaseUnitOf(units)} ${units.unit}`;

/** How much a unit is multiplied by when it is sent; `automatic` stands in for a rate that nobody typed. */
export const rateOf = (units: Units, automatic = '') =>
  needsRate(units) ? parseNumber(units.conversionRate || automatic) : 1;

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
