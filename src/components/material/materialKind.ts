import type { MaterialNumber, MaterialType, ZvDocCaptions } from '@/api/records';
import type { Translate } from '@/app/i18n/i18n';
import { fromZvDocCaptions } from '@/components/image/captions';

/** In the order in which they are offered. */
export const MATERIAL_TYPES = ['FABRIC', 'ACCESSORY'] as const satisfies MaterialType[];

const types: Record<string, MaterialType | undefined> = {
  1: 'FABRIC',
  2: 'ACCESSORY',
  FABRIC: 'FABRIC',
  ACCESSORY: 'ACCESSORY',
};

/** The kind of material that a number or word stands for, however it is written. */
export const materialTypeOf = (value: unknown): MaterialType | undefined =>
  types[String(value ?? '').toUpperCase()];

export const materialNumber = (type: MaterialType): MaterialNumber => (type === 'FABRIC' ? 1 : 2);

const chinese: Record<MaterialType, string> = { FABRIC: '面料', ACCESSORY: '辅料' };

/** "面料", or the user's word for it when given `t`; '' for what is no kind of material. */
export function materialTypeText(value: unknown, translate?: Translate) {
  const type = materialTypeOf(value);
  if (!type) return '';
  return translate ? translate(`supplier.types.${type}`) : chinese[type];
}

type Text = string | null;

/** How the lines of all bills name a material; their size goes by two names. */
export type MaterialNames = {
  materialCode?: Text;
  materialName?: Text;
  colorCode?: Text;
  colorName?: Text;
  colorHex?: Text;
  specification?: Text;
  spec?: Text;
  /** Stands for a colour that has neither name nor code. */
  displayName?: Text;
  unitName?: Text;
  zvDocCaptions?: ZvDocCaptions | null;
};

/** "黑色 / 15mm": what tells the colours and sizes of one material apart. */
export const skuText = ({ colorName, colorCode, specification, spec, displayName }: MaterialNames) =>
  [colorName || colorCode, specification || spec].filter(Boolean).join(' / ') || displayName || '';

/** The colour of the dot before its name. In purchasing, requisitions and stock accessories are told apart by words alone. */
export const dotColor = (type: unknown, colorHex?: string) =>
  materialTypeOf(type) === 'ACCESSORY' ? undefined : colorHex;

/** Names a line for screen readers, beside others of the same material. */
export const lineName = (line: MaterialNames) =>
  [line.materialCode, line.materialName, skuText(line)].filter(Boolean).join(' ');

/** The pictures of a material, whichever record they came with. */
export const materialPictures = (captions: ZvDocCaptions | null | undefined) =>
  ['imgIds', 'centerDocIds', 'materialDocIds']
    .map(field => fromZvDocCaptions(captions, field))
    .find(pictures => pictures.length) ?? [];
