import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import type { OrderReceipt } from './OrderReceipt';

export const OrderReceiveBar = observer(({ receipt }: { receipt: OrderReceipt }) => {
  const navigation = useNavigation();
  const { t } = useI18n();
  if (receipt.isVoided) return null;
  return (
    <ActionBar>
      <Button
        label={t('outsourceOrder.receive.submit', { n: receipt.totalQty })}
        disabled={!receipt.order}
        onPress={() => receipt.save(navigation)}
      />
    </ActionBar>
  );
});
