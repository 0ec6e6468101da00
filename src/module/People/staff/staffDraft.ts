import type { Changes } from '@/api/records';
import type { Staff } from '@/api/StaffApi';
import { parseNumber } from '@/components/values/number';

export type StaffDraft = Pick<Staff, 'depid'> & {
  name: string;
  code: string;
  mobile: string;
  sex: 0 | 1 | null;
  flag: 0 | 1;
  /** The `key` lets a role that a colleague has given or taken meanwhile follow the record. */
  roles: { key: string; id: number }[];
  birthday: string;
  addr: string;
  idno: string;
};

export const rolesOf = (ids: readonly number[]) => ids.map(id => ({ key: String(id), id }));

export const staffDraft = (staff?: Staff): StaffDraft => ({
  name: staff?.name ?? '',
  code: staff?.code ?? '',
  mobile: staff?.mobile ?? '',
  // Some servers write the two as texts, which would be none of the choices.
  sex: (parseNumber(staff?.sex) ?? null) as StaffDraft['sex'],
  flag: (parseNumber(staff?.flag) ?? 1) as StaffDraft['flag'],
  depid: staff?.depid,
  roles: rolesOf(staff?.roleids ?? []),
  birthday: staff?.birthday ?? '',
  addr: staff?.addr ?? '',
  idno: staff?.idno ?? '',
});

export function checkStaff(draft: StaffDraft, saved?: Staff) {
  const name = draft.name.trim() ? undefined : '姓名必填';
  const code = draft.code.trim() ? undefined : '工号必填';
  return {
    // The first row is spoken of first: that of a new user is the number.
    ...(saved ? { name, code } : { code, name }),
    depid: draft.depid ? undefined : '请选择部门',
    roles: draft.roles.length ? undefined : '请至少选择一个角色',
  };
}

export const staffBody = (draft: StaffDraft, saved?: Staff): Changes<Staff> => ({
  name: draft.name.trim(),
  code: draft.code.trim(),
  mobile: draft.mobile.trim() || null,
  sex: draft.sex,
  flag: draft.flag,
  depid: draft.depid,
  roleids: draft.roles.map(({ id }) => id),
  birthday: draft.birthday || null,
  addr: draft.addr.trim() || null,
  idno: draft.idno.trim() || null,
  // What the form does not show would be emptied if it were left out.
  ...(saved && { jobid: saved.jobid ?? null, jobtitleid: saved.jobtitleid ?? null }),
});
