import { t } from '@/app/i18n/i18n';
import { textsOf } from '@/components/editor/texts';
import { type PicturesDraft, picturesDraft, wrongPictures } from '@/components/image/uploadItems';
import { isNoAmount, parseNumber } from '@/components/values/number';
import { needsRate, rateOf, type Units } from './unitConversion';

/** A colour or a size as the form holds it. One that was saved is never deleted, but disabled. */
export type SkuLine = { key: string; id?: number; price: string; isDisabled: boolean };

/** What the forms of fabrics and accessories have in common. */
export type MaterialDraft<Line extends SkuLine = SkuLine> = Units &
  PicturesDraft & {
    code: string;
    name: string;
    categoryId?: number;
    supplierId?: number;
    supplierName: string;
    /** Nothing looks enabled, and is not sent. */
    isEnabled?: boolean;
    remark: string;
    skus: Line[];
  };

type Saved = Partial<
  Pick<MaterialDraft, 'code' | 'name' | 'categoryId' | 'supplierId' | 'supplierName' | 'remark'>
>;

export const commonDraft = (material: Saved | undefined, pictures: string | undefined) => ({
  code: material?.code ?? '',
  name: material?.name ?? '',
  categoryId: material?.categoryId,
  supplierId: material?.supplierId,
  supplierName: material?.supplierName ?? '',
  remark: material?.remark ?? '',
  ...picturesDraft(pictures),
});

/** A key for a new line that none of these has. */
export function newKey(lines: readonly SkuLine[]) {
  let number = 1;
  while (lines.some(({ key }) => key === `new ${number}`)) number += 1;
  return `new ${number}`;
}

/** The named texts of a line as they are sent, with what the record has of it. */
export function textsOfSku<Line extends SkuLine, Name extends keyof Line & string>(
  line: Line,
  saved: { skus?: { id: number }[]; disabledSkus?: { id: number }[] } | undefined,
  ...names: Name[]
) {
  const skus = [...(saved?.skus ?? []), ...(saved?.disabledSkus ?? [])];
  return textsOf(
    line,
    skus.find(({ id }) => id === line.id),
    ...names,
  );
}

export const missing = (field: string) => t('common.placeholder.input', { field });

/** What is wrong with a typed price or measure. Nothing may be typed. */
export function wrongAmount(text: string, field: string) {
  if (!isNoAmount(text)) return undefined;
  return (parseNumber(text) ?? 0) < 0 ? t('common.notNegative', { field }) : missing(field);
}

/** What is wrong with the fields that both have, in the order in which it is told. */
export function checkMaterial(kind: 'fabric' | 'accessory', draft: MaterialDraft, automaticRate = '') {
  const { code, name } = draft;
  const rateName = t(`${kind}Editor.field.conversionRate`);
  const hasRate = !draft.converts || !needsRate(draft) || (rateOf(draft, automaticRate) ?? 0) > 0;
  return {
    pictures: wrongPictures(draft),
    code: code.trim() ? undefined : missing(t(`terms.${kind}Code`)),
    name: name.trim() ? undefined : missing(t(`terms.${kind}Name`)),
    conversionRate: hasRate ? undefined : (wrongAmount(draft.conversionRate, rateName) ?? missing(rateName)),
  };
}
