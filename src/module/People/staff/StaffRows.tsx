import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useLocalStore } from '@/app/storeContainer';
import { useTheme } from '@/app/theme/useTheme';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { DayRow } from '@/components/form/DayRow';
import { FieldRow } from '@/components/form/FieldRow';
import { TextRow } from '@/components/form/TextRow';
import { showDepartmentPicker } from '@/components/picker/showDepartmentPicker';
import { showRolePicker } from '@/components/picker/showRolePicker';
import { useWords } from '@/components/values/useEnumOptions';
import type { StaffForm } from './StaffForm';

type Props = { isLast?: boolean };

const useForm = () => useLocalStore<StaffForm>();

/** Records of long ago may have longer names and numbers than a new one gets. */
const useMostCharacters = () => (useForm().editor.saved ? undefined : 50);

export const NameRow = observer(() => (
  <TextRow
    form={useForm().editor}
    field="name"
    label="姓名"
    placeholder="请输入姓名"
    maxLength={useMostCharacters()}
    required
  />
));

export const CodeRow = observer(() => (
  <TextRow
    form={useForm().editor}
    field="code"
    label="工号"
    placeholder="请输入工号"
    autoCapitalize="none"
    maxLength={useMostCharacters()}
    required
  />
));

export const SexRow = (row: Props) => (
  <ChoiceRow
    {...row}
    form={useForm().editor}
    field="sex"
    label="性别"
    options={[
      { label: '男', value: 1 },
      { label: '女', value: 0 },
      { label: '未设置', value: null },
    ]}
  />
);

export function StatusRow() {
  const { colors } = useTheme();
  return (
    <ChoiceRow
      form={useForm().editor}
      field="flag"
      label="状态"
      options={[
        { label: '启用', value: 1, color: colors.textSuccess },
        { label: '停用', value: 0, color: colors.danger },
      ]}
      isLast
    />
  );
}

export const DepartmentRow = observer(() => {
  const form = useForm();
  const { draft, errors } = form.editor;
  return (
    <FieldRow
      label="部门"
      required
      value={form.departmentName}
      placeholder="请选择"
      errorText={errors.depid}
      onPress={() => showDepartmentPicker({ onSelect: department => form.setDepartment(department) })}
      onClear={draft.depid ? () => form.setDepartment() : undefined}
    />
  );
});

export const RolesRow = observer(() => {
  const form = useForm();
  const { chosenRoles, editor } = form;
  useWords(form.roleNames);
  return (
    <FieldRow
      label="角色"
      required
      value={chosenRoles.map(({ name }) => name).join(' / ')}
      placeholder="请选择"
      errorText={editor.errors.roles}
      onPress={() =>
        showRolePicker({ initialSelected: chosenRoles, onConfirm: roles => form.setRoles(roles) })
      }
      onClear={chosenRoles.length ? () => form.setRoles([]) : undefined}
      isLast
    />
  );
});

export function BirthdayRow() {
  const { t } = useI18n();
  const thisYear = new Date().getFullYear();
  return (
    <DayRow
      form={useForm().editor}
      field="birthday"
      label="生日"
      pickerTitle={t('datePicker.title')}
      placeholder="请选择"
      minYear={thisYear - 100}
      maxYear={thisYear}
      startDay={`${thisYear - 30}-01-01`}
      isOptional
    />
  );
}

export const AddressRow = () => (
  <TextRow form={useForm().editor} field="addr" label="地址" placeholder="请输入地址" maxLength={200} />
);

export const IdentityNumberRow = observer(() => {
  const { editor } = useForm();
  const label = editor.saved ? '证件号' : '身份证号';
  return (
    <TextRow
      form={editor}
      field="idno"
      label={label}
      placeholder={`请输入${label}`}
      autoCapitalize="characters"
      maxLength={18}
      isLast
    />
  );
});
