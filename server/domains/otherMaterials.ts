/*
 * Keeps a table of further materials, with seeded rows and routes to list, create, change and
 * switch them on or off. No route deletes a row: disabling only sets flag to 0. Create and update
 * both check the code for duplicates before they write.
 */
import { addDays, now } from '../core/days.ts';
import { type Ctx, domain, type Row } from '../core/domain.ts';
import { eq, like, list, unique } from '../core/routes.ts';
import { amount, upTo, words } from '../core/seed.ts';
import { sends } from '../core/sends.ts';

export interface OtherMaterial extends Row {
  code: string;
  name: string;
  price?: number;
  sortOrder?: number;
  flag: 0 | 1;
  createdDate: string;
}

const NEEDED = { name: '名称' };
const otherMaterial = (c: Ctx) => c.db.get<OtherMaterial>('otherMaterial', c.params.id);

function seed(c: Ctx) {
  const things = words('衣架 纸箱 封箱胶 衬纸 别针 防潮剂 打包带 尺码贴 塑料夹 蜡片');
  const kinds = words('普通 加大 环保 透明 彩色');
  const count = amount(c, 50);
  for (const n of upTo(count)) {
    // The kind changes after ten things, so names repeat only after 50: n = 23 gives kinds[2] and
    // things[3], 环保衬纸. Every seventh row has no price, every ninth no sort order, and the last few
    // are disabled.
    c.db.add<OtherMaterial>('otherMaterial', {
      code: c.db.nextCode('QT-', 1),
      name: kinds[Math.floor(n / 10) % 5] + things[n % 10],
      price: n % 7 ? n / 4 : undefined,
      sortOrder: n % 9 ? n : undefined,
      flag: n > count - amount(c, 5) ? 0 : 1,
      createdDate: `${addDays(c.today, n - 400)} 10:00:00`,
    });
  }
}

export default domain({
  tables: { otherMaterial: '其他物料' },
  seed,
  routes: {
    'POST product-center/other-materials/list': list('otherMaterial', {
      codeLike: like('code'),
      nameLike: like('name'),
      flag: eq('flag'),
      id: eq('id'),
    }),
    'POST product-center/other-materials/create': sends(NEEDED, 'code price sortOrder', c => {
      unique<OtherMaterial>(c, 'otherMaterial', 'code', '编码');
      // A new code is drawn only when none was sent. The flag is set after the body, so a new row
      // is enabled whatever was sent.
      const code = c.body.code ?? c.db.nextCode('QT-', 1);
      return c.db.add<OtherMaterial>('otherMaterial', { ...c.body, code, flag: 1, createdDate: now(c) });
    }),
    'PUT product-center/other-materials/update/:id': sends(NEEDED, 'code price sortOrder', c => {
      const old = otherMaterial(c);
      unique(c, 'otherMaterial', 'code', '编码', old);
      // Without a code in the body the row keeps the one it has.
      return c.db.change(old, { ...c.body, code: c.body.code ?? old.code });
    }),
    'PUT product-center/other-materials/:id/enable': c => c.db.change(otherMaterial(c), { flag: 1 }),
    'PUT product-center/other-materials/:id/disable': c => c.db.change(otherMaterial(c), { flag: 0 }),
  },
});
