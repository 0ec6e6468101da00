import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Button } from '@/components/basic/Button';
import type { QtyGridProps } from './QtyGridProps';

export const FillRowButton = observer(({ grid, rowId }: { grid: QtyGridProps; rowId: number }) => {
  const { t } = useI18n();
  return (
    <Button
      kind="text"
      label={t('skuQtyGrid.fillRow')}
      disabled={grid.disabled}
      onPress={() => grid.onFillRow?.(rowId)}
    />
  );
});
