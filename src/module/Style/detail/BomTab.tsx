import type { StyleBom, StyleBomItem } from '@/api/Style';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Card } from '@/components/basic/Card';
import { numberText } from '@/components/values/number';
import { LineRow } from './LineRow';
import { Note } from './Note';
import { filterByType } from './styleFacts';

const sections = [
  { type: 'FABRIC', title: 'styleDetail.bom.fabricSection' },
  { type: 'ACCESSORY', title: 'styleDetail.bom.accessorySection' },
  { type: 'OTHER', title: 'styleDetail.bom.otherSection' },
] as const;

/** What a garment of the style is made of. */
export function BomTab({ bom }: { bom?: StyleBom }) {
  const { t } = useI18n();
  if (!bom?.items?.length) return <Note text={t('common.noData')} />;
  return sections.map(({ type, title }) => {
    const items = filterByType(bom.items, type);
    return (
      items.length > 0 && (
        <Card key={type} title={t(title)} titleExtra={t('styleDetail.bom.itemCount', { n: items.length })}>
          {items.map((item, at) => (
            <BomItemRow key={item.id} item={item} isLast={at === items.length - 1} />
          ))}
        </Card>
      )
    );
  });
}

const joined = (texts: (string | null | undefined)[], sign: string) => texts.filter(Boolean).join(sign);

function BomItemRow({ item, isLast }: { item: StyleBomItem; isLast: boolean }) {
  const { t } = useI18n();
  const { quantity, unitName, lossRate } = item;
  return (
    <LineRow
      title={joined([item.materialCode, item.materialName], ' · ')}
      note={joined(
        [item.fabricTypeLabel, item.specification, item.composition, item.applicableColorNames],
        ' / ',
      )}
      end={numberText(quantity) && `${quantity}${unitName ?? ''}`}
      endNote={lossRate ? t('styleDetail.bom.lossRateLabel', { n: lossRate }) : undefined}
      isLast={isLast}
    />
  );
}
