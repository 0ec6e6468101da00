import type { OtherMaterial } from '@/api/Material';
import { t } from '@/app/i18n/i18n';
import { numberText, parseNumber } from '@/components/values/number';
import { chosenStatus } from '../isEnabled';

export type OtherMaterialDraft = {
  name: string;
  code: string;
  price: string;
  sortOrder: string;
  isEnabled?: boolean;
};

export const otherMaterialDraft = (material?: OtherMaterial): OtherMaterialDraft => ({
  name: material?.name ?? '',
  code: material?.code ?? '',
  price: numberText(material?.price),
  sortOrder: numberText(material?.sortOrder),
  isEnabled: chosenStatus(material),
});

const isValidNumberText = (text: string) => /^(\d+(\.\d+)?)?$/.test(text.trim());
const isValidIntegerText = (text: string) => /^\d*$/.test(text.trim());

export function checkOtherMaterial({ name, price, sortOrder }: OtherMaterialDraft) {
  const word = (key: 'nameRequired' | 'priceInvalid' | 'sortOrderInvalid') =>
    t(`otherMaterialEditor.validate.${key}`);
  return {
    name: name.trim() ? undefined : word('nameRequired'),
    price: isValidNumberText(price) ? undefined : word('priceInvalid'),
    sortOrder: isValidIntegerText(sortOrder) ? undefined : word('sortOrderInvalid'),
  };
}

/** The status is sent by itself. A new material without a code is given one, others keep theirs. */
export function otherMaterialBody(
  { name, code, price, sortOrder }: OtherMaterialDraft,
  saved?: OtherMaterial,
) {
  return {
    name: name.trim(),
    code: code.trim() || (saved && (saved.code ?? '')),
    price: parseNumber(price),
    sortOrder: parseNumber(sortOrder),
  };
}
