import { t } from '@/app/i18n/i18n';
import { singleton } from '@/app/storeContainer';
import { BaseApi, pathId } from '@/services/http';
import { ifFilled, ifSet, json, type Paging, paged } from './query';
import { type PageData, readPage } from './readPage';
import type { Changes, Id } from './records';

export type Staff = {
  id: number;
  code: string;
  name: string;
  mobile?: string;
  sex?: 0 | 1 | null;
  /** 1 while enabled. */
  flag: 0 | 1;
  depid?: number;
  depname?: string;
  jobid?: number;
  jobtitleid?: number;
  roleids?: number[];
  birthday?: string;
  addr?: string;
  idno?: string;
};

export type Role = { id: number; name: string; accode?: string; sysflag?: 0 | 1 };

/** Lets a staff member sign in on the app with this mobile. */
export type StaffAuthorization = {
  id: number;
  staffId: number;
  staffName?: string;
  staffCode?: string;
  mobile: string;
  /** 1 while in force. */
  flag: 0 | 1;
  revokeReason?: string;
};

type StaffQuery = Paging &
  Partial<Pick<Staff, 'name' | 'code' | 'mobile' | 'depid' | 'flag' | 'jobid'>> & {
    roleId?: number;
    roleIpadcode?: string;
    includeDisabled?: boolean;
    orderBy?: string;
  };

/** The role list calls its page number `pageNum`. */
type RoleQuery = Partial<Omit<Role, 'id'>> & { pageNum?: number; pageSize?: number };

/** What is said when the server refuses without a word. */
const told = () => ({ failed: t('common.requestFailed') });

@singleton()
export class StaffApi extends BaseApi {
  queryStaffPage(query: StaffQuery) {
    return this.get<PageData<Staff>>('/mdm/staff', {
      ...ifFilled(query, 'name', 'code', 'mobile', 'roleIpadcode', 'includeDisabled', 'orderBy'),
      ...ifSet(query, 'depid', 'flag', 'jobid', 'roleId', 'pageNo', 'pageSize'),
    }).then(page => readPage(page, 'total'));
  }

  getStaffById(id: Id) {
    return this.get<Staff>(`/mdm/staff/${pathId(id)}`);
  }

  createStaff(body: Changes<Staff>) {
    return this.post<Staff>('/mdm/staff', body, json);
  }

  listRoles(query: RoleQuery = {}) {
    return this.get<PageData<Role>>('/mdm/roles', {
      ...ifFilled(query, 'name', 'accode'),
      ...ifSet(query, 'sysflag', 'pageNum', 'pageSize'),
    }).then(page => readPage(page, 'total'));
  }

  updateStaff(id: Id, body: Changes<Staff>) {
    return this.put<Staff>(`/mdm/staff/${pathId(id)}`, body, json);
  }

  enableStaff(id: Id) {
    return this.put(`/mdm/staff/${pathId(id)}/enable`, {}, told());
  }

  /** The record stays; the server only disables it. */
  disableStaff(id: Id) {
    return this.delete(`/mdm/staff/${pathId(id)}`, {}, told());
  }

  resetStaffPassword(id: Id) {
    return this.put(`/mdm/staff/${pathId(id)}/reset-password`);
  }

  queryStaffAuthorizationPage(query: Paging & { staffNameLike?: string; flag?: 0 | 1 }) {
    return this.post<PageData<StaffAuthorization>>(
      '/api/v1/mdm/staff-authorizations/list',
      paged(query),
      json,
    ).then(readPage);
  }

  createStaffAuthorization(staffId: number, mobile: string) {
    return this.post('/api/v1/mdm/staff-authorizations', { staffId, mobile }, { ...json, ...told() });
  }

  revokeStaffAuthorization(id: Id, reason?: string) {
    const body = { revokeReason: reason ?? null };
    return this.put(`/api/v1/mdm/staff-authorizations/${pathId(id)}/revoke`, body, { ...json, ...told() });
  }

  queryUnauthorizedStaffPage(query: Paging & { name?: string }) {
    return this.get<PageData<Staff>>('/api/v1/mdm/staff-authorizations/unauthorized-staff', {
      ...ifFilled(query, 'name'),
      ...ifSet(query, 'pageNo', 'pageSize'),
    }).then(readPage);
  }
}
