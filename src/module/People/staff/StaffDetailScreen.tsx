import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { Button } from '@/components/basic/Button';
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

const StaffDetail = observer(() => {
  const form = useLocalStore<StaffForm>();
  const { staff } = useParams<'StaffDetail'>();
  const navigation = useNavigation();
  const { editor } = form;
  return (
    <EditorPage
      title="用户详情"
      form={editor}
      id={staff.id}
      rightItem="保存"
      onRightItemClick={() => form.save(navigation)}
    >
      <Card>
        <NameRow />
        <CodeRow />
        <MobileRow form={editor} field="mobile" />
        <SexRow isLast />
      </Card>
      <Card>
        <StatusRow />
      </Card>
      <Card>
        <DepartmentRow />
        <RolesRow />
      </Card>
      <Card>
        <BirthdayRow />
        <AddressRow />
        <IdentityNumberRow />
      </Card>
      <Button kind="danger" label="重置登录密码" onPress={() => form.resetPassword()} style={styles.reset} />
    </EditorPage>
  );
});

export const StaffDetailScreen = withLocalStore(StaffDetail, StaffForm);

const styles = StyleSheet.create({ reset: { marginHorizontal: 16, marginTop: 24 } });
