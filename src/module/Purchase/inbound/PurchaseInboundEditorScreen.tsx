import { useParams } from '@/app/navigation/useNavigation';
import { ChangedInbound } from './ChangedInbound';
import { NewInbound } from './NewInbound';

export function PurchaseInboundEditorScreen() {
  const { id, fromOrderId } = useParams<'PurchaseInboundEditor'>();
  return id ? <ChangedInbound id={id} /> : <NewInbound orderId={fromOrderId} />;
}
