import type { Ctx } from './domain.ts';

/** Chance that repeats: each table has a series of its own, so a change in one leaves the others as they are. */
export function series(c: Ctx, name: string) {
  let state = 2_166_136_261;
  for (const letter of c.server + name) state = Math.imul(state ^ letter.charCodeAt(0), 16_777_619);
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296;
  };
  /** A whole number, both ends included. */
  const int = (from: number, to: number) => from + Math.floor(next() * (to - from + 1));
  return {
    int,
    chance: (share: number) => next() < share,
    pick: <T>(items: readonly T[]) => items[int(0, items.length - 1)],
  };
}

/** How many records a company gets: the second one has a fifth. */
export const amount = (c: Ctx, ofFirst: number) => (c.server === 'A' ? ofFirst : Math.ceil(ofFirst / 5));

export const upTo = (count: number) => Array.from({ length: count }, (_, i) => i + 1);

/** Entries of a list written with blanks. */
export const words = (text: string) => text.split(' ');

const SURNAMES = words('王 李 张 刘 陈 杨 黄 赵 吴 周 徐 孙 马 朱 胡 郭 何 林 罗 高');
const GIVEN_NAMES = words('伟 芳 秀英 敏 静 丽华 强 磊 军 洋 艳 勇 杰 娟 涛 明月 超 秀兰 霞 建平');
const PLACES = words('云溪 锦棠 青禾 望湖 石桥 东岭 临川 秋浦 江南岸 明泽 松岭 白沙 南屏 柳塘 长宁');

/** Different for each of the first four hundred numbers. */
export const personName = (n: number) => SURNAMES[n % 20] + GIVEN_NAMES[(Math.floor(n / 20) + n * 7) % 20];

/** Different for each of the first numbers: fifteen for each trade. */
export const companyName = (n: number, trades: string[]) =>
  PLACES[n % 15] + trades[Math.floor(n / 15) % trades.length];

export const mobile = (n: number) =>
  `137${String(n * 7919 + 10_000_000)
    .padStart(8, '0')
    .slice(-8)}`;
