import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import type { ProductionInboundListScreenStore } from './ProductionInboundListScreenStore';

/** So many orders can be taken in one after another. */
const LIMIT = 20;

export const BatchBar = observer(() => {
  const { chosen } = useLocalStore<ProductionInboundListScreenStore>().selection;
  const { navigate } = useNavigation();
  const { t } = useI18n();
  const count = chosen.length;
  const label =
    count > LIMIT
      ? t('productionInbound.batchOverLimit', { count, limit: LIMIT })
      : count
        ? t('productionInbound.batchAction', { count })
        : t('productionInbound.batchHintNoSelection');
  return (
    <ActionBar>
      <Button
        label={label}
        disabled={!count || count > LIMIT}
        onPress={() =>
          navigate('ProductionInboundBatchSummary', { selectedOrderIds: chosen.map(({ id }) => id) })
        }
      />
    </ActionBar>
  );
});
