import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { CardButton } from '@/components/basic/CardButton';
import { FoldingCard } from '@/components/form/FoldingCard';
import { SkuRow } from '../SkuRow';
import type { SkuLine } from './materialDraft';

type Props<Line extends SkuLine> = {
  title: string;
  lines: readonly Line[];
  describe: (line: Line) => { title: string; text?: string; swatch?: ReactNode };
  onEnable: (line: Line) => void;
};

/** Colours or sizes that are no longer bought, to be enabled again. */
export function RemovedSkus<Line extends SkuLine>({ title, lines, describe, onEnable }: Props<Line>) {
  const { t } = useI18n();
  return (
    // Without lines it is hidden, not gone: once unfolded it stays so.
    <View style={!lines.length && styles.hidden}>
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
    </View>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
