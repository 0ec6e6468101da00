import { observer } from 'mobx-react-lite';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { EditorPage } from '@/components/editor/EditorPage';
import { StaffCard } from './StaffCards';
import { StaffForm } from './StaffForm';

const StaffEdit = observer(() => {
  const form = useLocalStore<StaffForm>();
  const navigation = useNavigation();
  return (
    <EditorPage
      title="新建用户"
      editor={form.editor}
      rightItem="保存"
      onRightItemClick={() => form.save(navigation)}
    >
      <StaffCard title="基本信息" of={['code', 'name', 'sex', 'status']} />
      <StaffCard title="组织关系" of={['department', 'roles']} />
      <StaffCard title="联系信息" of={['mobile', 'birthday', 'address', 'identityNumber']} />
    </EditorPage>
  );
});

/** Adds somebody who signs in to the system. */
export const StaffEditScreen = withLocalStore(StaffEdit, StaffForm);
