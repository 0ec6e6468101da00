import { ifFilled, ifSet } from '@/api/query';
import type { StyleAxisItem, StyleDetail } from '@/api/Style';
import { t } from '@/app/i18n/i18n';
import { readDate, today } from '@/components/date/day';
import type { Errors } from '@/components/editor/Editor';
import { idsOf } from '@/components/image/uploadItems';
import { axisToSidCsv, sortMatrixAxesByDisorder } from '../axisOrder';

/** The `key` lets a colour that a colleague has added meanwhile stand beside the user's own. */
export type StyleFormAxis = StyleAxisItem & { key: string };

export type StyleEditForm = {
  code: string;
  name: string;
  brandid?: number;
  brandName: string;
  classid?: number;
  className: string;
  year?: number;
  season?: number;
  seasonName: string;
  wave?: number;
  waveName: string;
  unit?: number;
  unitName: string;
  marketdate: string;
  centerDocIds: string;
  /** A picture is on its way to the document server. */
  isUploading: boolean;
  colorList: StyleFormAxis[];
  sizeList: StyleFormAxis[];
};

/** The day and the year of a new style stay empty until somebody chooses them: they mean today. */
export const createEmptyForm = (): StyleEditForm => ({
  code: '',
  name: '',
  brandName: '',
  className: '',
  seasonName: '',
  waveName: '',
  unitName: '',
  marketdate: '',
  centerDocIds: '',
  isUploading: false,
  colorList: [],
  sizeList: [],
});

/** When a new style is listed, as long as nobody says otherwise. */
export const listedToday = ({ marketdate, year }: StyleEditForm) => ({
  marketdate: marketdate || today(),
  year: year ?? new Date().getFullYear(),
});

export const formAxis = (items?: readonly StyleAxisItem[] | null): StyleFormAxis[] =>
  sortMatrixAxesByDisorder(items ?? []).map(item => ({ ...item, key: String(item.sid) }));

export const projectDetailToForm = (style: StyleDetail): StyleEditForm => ({
  code: style.code ?? '',
  name: style.name ?? '',
  brandid: style.brandid,
  brandName: style.brandName ?? '',
  classid: style.classid,
  className: style.className ?? '',
  year: style.year,
  season: style.season,
  seasonName: style.seasonName ?? '',
  wave: style.wave,
  waveName: style.waveName ?? '',
  unit: style.unit,
  unitName: style.unitName ?? '',
  marketdate: style.marketdate?.slice(0, 10) ?? '',
  // As the pictures' field tells them back.
  centerDocIds: idsOf(style.centerDocIds).join(','),
  isUploading: false,
  colorList: formAxis(style.colorItems),
  sizeList: formAxis(style.sizeItems),
});

const isDay = (text: string) => /^\d{4}-\d\d-\d\d$/.test(text) && !!readDate(text);

/** What is wrong, in the order in which it is told. */
export function validate(form: StyleEditForm): Errors<StyleEditForm> {
  const { code, name, marketdate, colorList, sizeList, isUploading } = form;
  const errors = [
    ['code', !code.trim(), 'codeRequired'],
    ['code', code.length > 50, 'codeTooLong'],
    ['name', !name.trim(), 'nameRequired'],
    ['name', name.length > 100, 'nameTooLong'],
    ['marketdate', !marketdate, 'marketdateRequired'],
    ['marketdate', !!marketdate && !isDay(marketdate), 'marketdateInvalid'],
    ['centerDocIds', isUploading, 'imageUploading'],
    ['colorList', !colorList.length, 'colorRequired'],
    ['sizeList', !sizeList.length, 'sizeRequired'],
  ] as const;
  const found = errors.filter(([, isWrong]) => isWrong);
  return Object.fromEntries(found.map(([field, , error]) => [field, t(`styleDetail.errors.${error}`)]));
}

/** The fields that are sent; code and name as they were typed. */
function fieldsOf(form: StyleEditForm) {
  const { code, name, marketdate, centerDocIds, colorList, sizeList } = form;
  return {
    ...{ code, name, marketdate, centerDocIds },
    ...ifSet(form, 'brandid', 'classid', 'year', 'season', 'wave', 'unit'),
    colorids: axisToSidCsv(colorList),
    sizeids: axisToSidCsv(sizeList),
  };
}

/** A new style goes without its empty fields. */
export function newStyleOf(form: StyleEditForm) {
  const fields = fieldsOf({ ...form, ...listedToday(form) });
  return ifFilled(fields, ...(Object.keys(fields) as (keyof typeof fields)[]));
}

export const changedStyleOf = (form: StyleEditForm, { ver }: StyleDetail) => ({
  ver,
  style: { ver, ...fieldsOf(form) },
});
