import type { ReactNode } from 'react';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { CardButton } from '@/components/CardButton';
import { FoldingCard } from '@/components/form/FoldingCard';
import { SkuRow } from '../SkuRow';
import type { SkuLine } from './materialDraft';

type Props<Line extends SkuLine> = {
  title: string;
  lines: readonly Line[];
  describe: (line: Line) => { title: string; text?: string; swatch?: ReactNode };
  onEnable: (line: Line) => void;
};

/** Colours or specifications that are no longer bought, to be enabled again. */
export function RemovedSkus<Line extends SkuLine>({ title, lines, describe, onEnable }: Props<Line>) {
  const { t } = useI18n();
  if (!lines.length) return null;
  return (
    <FoldingCard title={title} titleExtra={String(lines.length)}>
      {lines.map(line => (
        <SkuRow
          key={line.key}
          {...describe(line)}
          price={line.price}
          isDimmed
          action={<CardButton label={t('common.enable')} onPress={() => onEnable(line)} />}
        />
      ))}
    </FoldingCard>
  );
}
