/*
 * Adds suppliers, factories and customers whose data mostly follow from their running number, so
 * that rows with gaps turn up at fixed places. Suppliers and factories get their contact details
 * from one helper, which picks its random series by number.
 */
import { addDays } from '../core/days.ts';
import type { Ctx } from '../core/domain.ts';
import { amount, companyName, mobile, personName, series, upTo, words } from '../core/seed.ts';
import type { Customer, Factory, Supplier } from './partners.ts';

export function seedPartners(c: Ctx) {
  // The last few numbers up to count become inactive, so a caller has to pass both on the same
  // scale.
  const contact = (n: number, count: number) => {
    const random = series(c, `partner${n}`);
    return {
      status: n > count - amount(c, 5) ? ('INACTIVE' as const) : ('ACTIVE' as const),
      contactName: personName(n + 200),
      contactPhone: mobile(n + 900),
      address: random.chance(0.7) ? `云溪市工业路${random.int(1, 300)}号` : undefined,
      ...(random.chance(0.5) && {
        bankName: '云溪农商银行',
        bankAccount: `6217${String(n * 98_765_431).padStart(15, '0')}`,
      }),
    };
  };

  const suppliers = amount(c, 50);
  for (const n of upTo(suppliers)) {
    const sellsFabric = n % 5 < 3;
    const supplierName = companyName(n, words(sellsFabric ? '纺织 布业 针织' : '辅料 线业 拉链 钮扣'));
    const code = { supplierCode: c.db.nextCode('GYS', 3), supplierName };
    // Later spreads override earlier ones: supplier 1 sells both types, while supplier 2 has no
    // type, contact or level, which is why the status is set once more at the end.
    c.db.add<Supplier>('supplier', {
      ...code,
      ...(n !== 2 && { supplierType: sellsFabric ? 'FABRIC' : 'ACCESSORY', ...contact(n, suppliers) }),
      ...(n === 1 && { supplierType: 'ACCESSORY,FABRIC' }),
      ...(n !== 2 && n % 4 && { supplierLevel: (['A', 'B', 'C'] as const)[n % 3] }),
      status: n === 2 ? 'ACTIVE' : contact(n, suppliers).status,
    });
  }

  const factories = amount(c, 50);
  const own = c.server === 'A' ? words('一厂 二厂 样衣 后整') : words('一厂');
  for (const n of upTo(factories)) {
    const isOwn = n <= own.length;
    // With amounts of 50, 15 and 5 these are the factories 36 to 45, just before the inactive
    // ones.
    const treatsMaterial = n > factories - amount(c, 15) && n <= factories - amount(c, 5);
    const made = `${addDays(c.today, n - 500)} 09:00:00`;
    // For the contact, number and count both move up by 50. Factories thus use other series than
    // the suppliers 1 to 50, and still the last few are inactive.
    c.db.add<Factory>('factory', {
      factoryCode: c.db.nextCode('JGC', 3),
      factoryName: isOwn
        ? `${c.set.unitName.slice(0, 2)}${own[n - 1]}`
        : companyName(n, words(treatsMaterial ? '染整 后处理' : '制衣 服装加工 绣花 印花')),
      factoryType: isOwn ? 'OWN' : 'OUTSOURCE',
      processingType: treatsMaterial ? 'MATERIAL' : 'PROCESS',
      ...contact(n + 50, factories + 50),
      createdDate: made,
      updatedDate: made,
    });
  }

  const trades = words('服饰 百货 童装 贸易');
  // Every sixth customer has no phone.
  for (const n of upTo(amount(c, 50))) {
    c.db.add<Customer>('customer', {
      name: companyName(n, trades),
      phone: n % 6 ? mobile(n + 1500) : undefined,
    });
  }
}
