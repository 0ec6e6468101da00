import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { useLocalStore } from '@/app/storeContainer';
import { useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/Card';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { DayRow } from '@/components/form/DayRow';
import { FieldRow } from '@/components/form/FieldRow';
import { TextRow } from '@/components/form/TextRow';
import { showDepartmentPicker } from '@/components/picker/showDepartmentPicker';
import { showRolePicker } from '@/components/picker/showRolePicker';
import { useWords } from '@/components/useEnumOptions';
import { MobileRow } from '../MobileRow';
import type { StaffForm } from './StaffForm';

type RowProps = { isLast: boolean };

const useForm = () => useLocalStore<StaffForm>();

/** Records of long ago may have longer names and numbers than a new one gets. */
const useMostCharacters = () => (useForm().editor.saved ? undefined : 50);

const Name = observer((row: RowProps) => (
  <TextRow
    {...row}
    form={useForm().editor}
    field="name"
    label="姓名"
    placeholder="请输入姓名"
    maxLength={useMostCharacters()}
    required
  />
));

const Code = observer((row: RowProps) => (
  <TextRow
    {...row}
    form={useForm().editor}
    field="code"
    label="工号"
    placeholder="请输入工号"
    autoCapitalize="none"
    maxLength={useMostCharacters()}
    required
  />
));

const Mobile = (row: RowProps) => <MobileRow {...row} form={useForm().editor} field="mobile" />;

const Sex = (row: RowProps) => (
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

function Status(row: RowProps) {
  const { colors } = useTheme();
  return (
    <ChoiceRow
      {...row}
      form={useForm().editor}
      field="flag"
      label="状态"
      options={[
        { label: '启用', value: 1, color: colors.textSuccess },
        { label: '停用', value: 0, color: colors.danger },
      ]}
    />
  );
}

const DepartmentOf = observer((row: RowProps) => {
  const form = useForm();
  const { draft, errors } = form.editor;
  return (
    <FieldRow
      {...row}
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

const Roles = observer((row: RowProps) => {
  const form = useForm();
  const { chosenRoles, editor } = form;
  useWords(form.roleNames);
  return (
    <FieldRow
      {...row}
      label="角色"
      required
      value={chosenRoles.map(({ name }) => name).join(' / ')}
      placeholder="请选择"
      errorText={editor.errors.roleids}
      onPress={() =>
        showRolePicker({ initialSelected: chosenRoles, onConfirm: roles => form.setRoles(roles) })
      }
      onClear={chosenRoles.length ? () => form.setRoles([]) : undefined}
    />
  );
});

function Birthday(row: RowProps) {
  const thisYear = new Date().getFullYear();
  return (
    <DayRow
      {...row}
      form={useForm().editor}
      field="birthday"
      label="生日"
      placeholder="请选择"
      minYear={thisYear - 100}
      maxYear={thisYear}
      startDay={`${thisYear - 30}-01-01`}
      isOptional
    />
  );
}

const Address = (row: RowProps) => (
  <TextRow
    {...row}
    form={useForm().editor}
    field="addr"
    label="地址"
    placeholder="请输入地址"
    maxLength={200}
  />
);

const IdentityNumber = observer((row: RowProps) => {
  const { editor } = useForm();
  const label = editor.saved ? '证件号' : '身份证号';
  return (
    <TextRow
      {...row}
      form={editor}
      field="idno"
      label={label}
      placeholder={`请输入${label}`}
      autoCapitalize="characters"
      maxLength={18}
    />
  );
});

const rows = {
  name: Name,
  code: Code,
  mobile: Mobile,
  sex: Sex,
  status: Status,
  department: DepartmentOf,
  roles: Roles,
  birthday: Birthday,
  address: Address,
  identityNumber: IdentityNumber,
} satisfies Record<string, ComponentType<RowProps>>;

type Props = { title?: string; of: readonly (keyof typeof rows)[] };

/** A card of the form, with these rows. */
export const StaffCard = ({ title, of }: Props) => (
  <Card title={title}>
    {of.map((name, at) => {
      const Row = rows[name];
      return <Row key={name} isLast={at === of.length - 1} />;
    })}
  </Card>
);
