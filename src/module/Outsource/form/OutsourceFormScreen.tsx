import { useParams } from '@/app/navigation/useNavigation';
import { EditOutsourceOrder } from './EditOutsourceOrder';
import { NewOutsourceOrder } from './NewOutsourceOrder';

export function OutsourceFormScreen() {
  const params = useParams<'OutsourceForm'>();
  return params.mode === 'edit' ? <EditOutsourceOrder id={params.id} /> : <NewOutsourceOrder {...params} />;
}
