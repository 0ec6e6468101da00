import { observer } from 'mobx-react-lite';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { Card } from '@/components/basic/Card';
import { EditorPage } from '@/components/editor/EditorPage';
import { MobileRow } from '../MobileRow';
import { StaffForm } from './StaffForm';
import {
  AddressRow,
  BirthdayRow,
  CodeRow,
  DepartmentRow,
  IdentityNumberRow,
  NameRow,
  RolesRow,
  SexRow,
  StatusRow,
} from './StaffRows';

const StaffEdit = observer(() => {
  const form = useLocalStore<StaffForm>();
  const navigation = useNavigation();
  return (
    <EditorPage
      title="新建用户"
      form={form.editor}
      rightItem="保存"
      onRightItemClick={() => form.save(navigation)}
    >
      <Card title="基本信息">
        <CodeRow />
        <NameRow />
        <SexRow />
        <StatusRow />
      </Card>
      <Card title="组织关系">
        <DepartmentRow />
        <RolesRow />
      </Card>
      <Card title="联系信息">
        <MobileRow form={form.editor} field="mobile" />
        <BirthdayRow />
        <AddressRow />
        <IdentityNumberRow />
      </Card>
    </EditorPage>
  );
});

/** Adds somebody who signs in to the system. */
export const StaffEditScreen = withLocalStore(StaffEdit, StaffForm);
