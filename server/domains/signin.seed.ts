/*
 * Fills the account sets, whose ids, companies and flags depend on the server being seeded, with
 * one default set for each company.
 */
import type { Ctx } from '../core/domain.ts';
import { upTo } from '../core/seed.ts';
import type { AccountSet } from './signin.ts';

export function seedSignin(c: Ctx) {
  // The spread of more comes last so that a call can override what stands before it. The derived
  // unitName leaves a name of four characters whole.
  const addSet = (id: number, company: string, name: string, more: Partial<AccountSet> = {}) =>
    c.db.add<AccountSet>('accountSet', {
      id,
      company,
      name,
      unitName: name.slice(0, 2) + name.slice(-2),
      isDefault: false,
      deviceCheck: false,
      ...more,
    });
  if (c.server === 'A') {
    addSet(7, 'adev', '禾澜一厂', { isDefault: true, unitName: '禾澜制衣' });
    addSet(8, 'adev', '禾澜二厂', { deviceCheck: true, unitName: '禾澜制衣' });
    addSet(9, 'solo', '独秀制衣', { isDefault: true });
    for (const n of upTo(11)) addSet(20 + n, 'multi', `联合${n}厂`, { isDefault: n === 1 });
  } else {
    addSet(12, 'adev', '屿川一厂', { unitName: '屿川服饰' });
    addSet(15, 'adev', '屿川二厂', { isDefault: true, unitName: '屿川服饰' });
  }
}
