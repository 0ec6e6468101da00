import type { MaterialType } from '@/api/records';

/** What a supplier delivers, from the codes that its record has joined by ",". */
export const supplierTypes = (codes?: string | null) =>
  (codes ?? '')
    .split(',')
    .map(code => code.trim())
    .filter(Boolean) as MaterialType[];
