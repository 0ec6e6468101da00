import { observer } from 'mobx-react-lite';
import { useLocalStore } from '@/app/storeContainer';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { FieldRow } from '@/components/form/FieldRow';
import { TextRow } from '@/components/form/TextRow';
import { showProcessPicker } from './showProcessPicker';
import type { WorkerForm } from './WorkerForm';

const useForm = () => useLocalStore<WorkerForm>();

export const NameRow = observer(() => {
  const { editor } = useForm();
  return (
    <TextRow
      form={editor}
      field="name"
      label="姓名"
      placeholder="请输入姓名"
      maxLength={editor.saved ? undefined : 50}
      required
    />
  );
});

export const TypeRow = () => (
  <ChoiceRow
    form={useForm().editor}
    field="workerType"
    label="类型"
    required
    options={[
      { label: '正式', value: 'REGULAR' },
      { label: '临时', value: 'TEMPORARY' },
    ]}
    isLast
  />
);

type SkillsProps = { placeholder: string; canClear?: boolean };

export const SkillsRow = observer(({ placeholder, canClear = false }: SkillsProps) => {
  const { editor } = useForm();
  const { skills } = editor.draft;
  return (
    <FieldRow
      label="工序"
      value={skills.map(({ name }) => name || '—').join(' / ')}
      placeholder={placeholder}
      errorText={editor.errors.skills}
      onPress={() => showProcessPicker(skills, chosen => editor.set({ skills: chosen }))}
      onClear={canClear && skills.length ? () => editor.set({ skills: [] }) : undefined}
      isLast
    />
  );
});
