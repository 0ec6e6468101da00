import type { StyleDetail } from '@/api/Style';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { formatDateOnly } from '@/components/date/format';
import { FieldRow } from '@/components/form/FieldRow';
import { getMainFabric, getProcessKindLabel } from './styleFacts';

/** What the bill of materials says of a style as a whole. */
export function BomFacts({ style: { bom, createoptime } }: { style: StyleDetail }) {
  const { t } = useI18n();
  const facts = [
    ['processKind', getProcessKindLabel(bom)],
    ['sizeTemplate', bom?.styleType],
    ['mainFabric', getMainFabric(bom)],
    ['composition', bom?.fabricComposition],
    ['patternMaker', bom?.patternMakerName],
    ['sampleMaker', bom?.sampleMakerName],
    ['merchandiser', bom?.merchandiserName],
    ['createdDate', createoptime && formatDateOnly(createoptime)],
  ] as const;
  return facts.map(([name, value], at) => (
    <FieldRow
      key={name}
      label={t(`styleDetail.fields.${name}`)}
      value={value || '—'}
      isLast={at === facts.length - 1}
    />
  ));
}
