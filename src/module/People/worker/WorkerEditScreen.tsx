import { observer } from 'mobx-react-lite';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { Card } from '@/components/basic/Card';
import { EditorPage } from '@/components/editor/EditorPage';
import { MobileRow } from '../MobileRow';
import { WorkerForm } from './WorkerForm';
import { NameRow, SkillsRow, TypeRow } from './WorkerRows';

const WorkerEdit = observer(() => {
  const form = useLocalStore<WorkerForm>();
  const navigation = useNavigation();
  const { editor } = form;
  return (
    <EditorPage
      title="新建工人"
      form={editor}
      rightItem="保存"
      onRightItemClick={() => form.save(navigation)}
    >
      <Card title="基本信息">
        <NameRow />
        <MobileRow form={editor} field="phone" required />
        <TypeRow />
      </Card>
      <Card title="工序绑定（必填）">
        <SkillsRow placeholder="请选择" canClear />
      </Card>
    </EditorPage>
  );
});

/** Adds a worker; the server gives the number. */
export const WorkerEditScreen = withLocalStore(WorkerEdit, WorkerForm);
