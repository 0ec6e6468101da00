import type { DocOwner } from '@/api/DocApi';

const companyFields = ['uniCode', 'tenantCode', 'erpCode', 'crmSn', 'bizCrmSn'];
const unitFields = ['unitId', 'bizUnitId', 'fyId', 'epid'];

/** Whose pictures the signed-in user uploads. Throws when their record does not say. */
export function docOwnerOf(user: object = {}, given: Partial<DocOwner> = {}): DocOwner {
  const record = user as Record<string, unknown>;
  const texts = [given.bizCrmSn, ...companyFields.map(field => record[field])].map(value =>
    typeof value === 'string' ? value.trim() : '',
  );
  const bizCrmSn = texts.find(Boolean) ?? '';
  const units = [given.bizUnitId, ...unitFields.map(field => record[field])];
  const bizUnitId = units.find(
    value => typeof value === 'number' || (typeof value === 'string' && value !== ''),
  );
  if (!bizCrmSn || bizUnitId === undefined) {
    const fields = Object.keys(record).join(',');
    throw new Error(
      `会话缺 bizCrmSn/bizUnitId（取到 bizCrmSn=${bizCrmSn || '空'}, bizUnitId=${bizUnitId ?? '空'}；user 字段=[${fields}]）`,
    );
  }
  return { bizCrmSn, bizUnitId: bizUnitId as string | number };
}
