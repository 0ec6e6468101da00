/*
 * Serves the lists and forms of suppliers, factories and customers. Suppliers and factories share
 * one set of routes, built by a function that is told the table, the code field and the prefix of
 * new codes, while the three lists are declared singly because their filters differ. Each write to
 * a partner through these routes also renews its updatedDate.
 */
import { now } from '../core/days.ts';
import { type Ctx, domain, type Routes, type Row, refuse } from '../core/domain.ts';
import { eq, like, list, one, oneOf, unique } from '../core/routes.ts';
import { sends } from '../core/sends.ts';
import { seedPartners } from './partners.seed.ts';

/**
 * Both dates are optional here because seeded suppliers have none; factories declare them again as
 * required.
 */
interface Partner extends Row {
  status: 'ACTIVE' | 'INACTIVE';
  contactName?: string;
  contactPhone?: string;
  address?: string;
  bankName?: string;
  bankAccount?: string;
  remark?: string;
  createdDate?: string;
  updatedDate?: string;
}

export interface Supplier extends Partner {
  supplierCode: string;
  supplierName: string;
  /** "FABRIC", "ACCESSORY" or both. */
  supplierType?: string;
  supplierLevel?: 'A' | 'B' | 'C';
}

export interface Factory extends Partner {
  factoryCode: string;
  factoryName: string;
  factoryType: 'OWN' | 'OUTSOURCE';
  processingType: 'PROCESS' | 'MATERIAL';
  createdDate: string;
  updatedDate: string;
}

export interface Customer extends Row {
  name: string;
  phone?: string;
}

const CONTACT = 'status contactName contactPhone address bankName bankAccount remark';

/** What suppliers and factories have in common. */
function partnerRoutes<T extends Partner>(
  path: string,
  table: string,
  code: keyof T & string,
  needed: Record<string, string>,
  others: string,
  codePrefix: string,
): Routes {
  // The code is among the fields that may be left out, since create draws one and update keeps the
  // old one.
  const fields = `${code} ${others} ${CONTACT}`;
  const recordOf = (c: Ctx) => c.db.get<T>(table, c.params.id);
  return {
    [`GET ${path}/:id`]: one(table),
    [`POST ${path}/create`]: sends(needed, fields, c => {
      // This looks at the code that was sent, before a missing one is replaced by the next number
      // with the prefix.
      unique<T>(c, table, code, '编码');
      const made = {
        [code]: c.body[code] ?? c.db.nextCode(codePrefix, 3),
        status: c.body.status ?? 'ACTIVE',
      };
      // The values of made come after the body, so they also win where the body holds null for the
      // code or the status.
      return c.db.add<Partner>(table, { ...c.body, ...made, createdDate: now(c), updatedDate: now(c) });
    }),
    // The whole form: what it lacks is emptied, but for what every partner has.
    [`PUT ${path}/update/:id`]: sends(needed, fields, c => {
      const old = recordOf(c);
      // The old row is passed along because a form may send back its own code unchanged, which
      // isn't a duplicate.
      unique(c, table, code, '编码', old);
      // Here the fallback is the old row, not a new number or ACTIVE as in create.
      const kept = { [code]: c.body[code] ?? old[code], status: c.body.status ?? old.status };
      return c.db.change<Partner>(old, { ...c.body, ...kept, updatedDate: now(c) });
    }),
    [`PUT ${path}/:id/status`]: sends({ '?status': '状态' }, '', c => {
      const { status } = c.body;
      // The anchors let through ACTIVE and INACTIVE and nothing else, and the row is looked up
      // only after that.
      if (!/^(IN)?ACTIVE$/.test(status)) refuse(1, '状态不正确');
      return c.db.change<Partner>(recordOf(c), { status, updatedDate: now(c) });
    }),
  };
}

/**
 * Customers can only be listed here. Suppliers and factories have no route to delete them, so
 * INACTIVE is the way to retire one.
 */
export default domain({
  tables: { supplier: '供应商', factory: '加工厂', customer: '客户' },
  seed: seedPartners,
  routes: {
    'POST api/v1/suppliers/list': list('supplier', {
      keyword: like('supplierCode', 'supplierName'),
      supplierType: oneOf('supplierType'),
      supplierLevel: eq('supplierLevel'),
      status: eq('status'),
      id: eq('id'),
    }),
    ...partnerRoutes<Supplier>(
      'api/v1/suppliers',
      'supplier',
      'supplierCode',
      { supplierName: '供应商名称', supplierType: '供应商类型' },
      'supplierLevel',
      'GYS',
    ),

    'POST api/v1/outsource-factories/list': list('factory', {
      keyword: like('factoryCode', 'factoryName'),
      factoryNameLike: like('factoryName'),
      factoryCodeLike: like('factoryCode'),
      factoryType: eq('factoryType'),
      processingType: eq('processingType'),
      status: eq('status'),
      id: eq('id'),
    }),
    ...partnerRoutes<Factory>(
      'api/v1/outsource-factories',
      'factory',
      'factoryCode',
      { factoryName: '加工厂名称', factoryType: '工厂类型', processingType: '加工类型' },
      '',
      'JGC',
    ),

    'GET mdm/customers': list('customer', {
      keyword: like('name', 'phone'),
      name: like('name'),
      phone: like('phone'),
    }),
  },
});
