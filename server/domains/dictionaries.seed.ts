import type { Ctx } from '../core/domain.ts';
import { DictType } from '../core/enums.ts';
import { words } from '../core/seed.ts';
import type { AxisGroup, Colour, DictEntry, Size, StyleClass } from './dictionaries.ts';

export function seedDictionaries(c: Ctx) {
  seedEntries(c);
  seedColours(c);
  seedSizes(c);
  seedClasses(c);
}

function seedEntries(c: Ctx) {
  const names: Record<keyof typeof DictType, string> = {
    brand: c.server === 'A' ? '禾澜 小禾苗 澜衣 素禾' : '屿川 小屿',
    season: '春季 夏季 秋季 冬季',
    wave: '第一波 第二波 第三波 第四波',
    unit: '件 套 条',
    accessoryUnit: '个 米 卷 套 包 千克',
    accessoryCategory: '拉链 钮扣 缝线 标签 松紧带 包装',
  };
  for (const [kind, text] of Object.entries(names)) {
    for (const [i, name] of words(text).entries()) {
      const typeid = DictType[kind as keyof typeof DictType];
      c.db.add<DictEntry>('dictEntry', { typeid, name, disorder: i + 1, delflag: 0 });
    }
  }
}

function hexOf(hue: number, saturation: number, lightness: number) {
  const part = (n: number) => {
    const k = (n + hue / 30) % 12;
    const value =
      lightness - saturation * Math.min(lightness, 1 - lightness) * Math.max(-1, Math.min(k - 3, 9 - k, 1));
    return Math.round(value * 255)
      .toString(16)
      .padStart(2, '0');
  };
  return `#${part(0)}${part(8)}${part(4)}`;
}

/** How light each of them is. */
const TONES = {
  正: 0.5,
  浅: 0.76,
  深: 0.34,
  暗: 0.27,
  亮: 0.62,
  雾: 0.7,
  米: 0.86,
  烟: 0.56,
  晨: 0.81,
  暮: 0.42,
  霜: 0.91,
  墨: 0.18,
};
const HUES: [string, number, number][] = [
  ['红', 355, 0.75],
  ['橙', 28, 0.8],
  ['黄', 48, 0.85],
  ['绿', 135, 0.45],
  ['蓝', 215, 0.65],
  ['紫', 280, 0.4],
  ['棕', 25, 0.35],
  ['灰', 210, 0.05],
];

function seedColours(c: Ctx) {
  for (const [i, [hue, degrees, saturation]] of HUES.entries()) {
    const group = { name: `${hue}色系`, disorder: i + 1, delflag: 0 as const };
    const { sid } = c.db.add<AxisGroup>('colorGroup', { sid: c.db.nextId('colorGroup.sid'), ...group });
    for (const [j, [tone, lightness]] of Object.entries(TONES).entries()) {
      const isLast = i === HUES.length - 1;
      c.db.add<Colour>('color', {
        sid: c.db.nextId('color.sid'),
        name: tone + hue,
        code: `${'ROYGBPNH'[i]}${String(j + 1).padStart(2, '0')}`,
        hex: hexOf(degrees, saturation, lightness),
        disorder: i * 12 + j + 1,
        parentid: isLast && j > 7 ? 0 : sid,
        delflag: isLast && j === 7 ? 1 : 0,
      });
    }
  }
}

const SIZES = {
  成衣码: 'XS S M L XL 2XL 3XL 4XL',
  童装码: '80 90 100 110 120 130 140 150 160',
  裤装码: '26 27 28 29 30 31 32 33',
  裙装码: '34 36 38 40 42',
};

function seedSizes(c: Ctx) {
  let disorder = 0;
  for (const [i, [name, sizes]] of Object.entries(SIZES).entries()) {
    const group = { name, disorder: i + 1, delflag: 0 as const };
    const { sid } = c.db.add<AxisGroup>('sizeGroup', { sid: c.db.nextId('sizeGroup.sid'), ...group });
    for (const size of words(sizes)) {
      c.db.add<Size>('size', {
        sid: c.db.nextId('size.sid'),
        name: size,
        code: size,
        disorder: ++disorder,
        parentid: sid,
        delflag: 0,
      });
    }
  }
}

const CLASSES = ['上装 T恤 衬衫 卫衣 外套', '下装 长裤 短裤 半裙', '连衣裙', '童装 童上装 童下装 童套装'];

function seedClasses(c: Ctx) {
  const add = (name: string, parentId?: number) => c.db.add<StyleClass>('styleClass', { name, parentId }).id;
  const root = add('全部');
  for (const line of CLASSES) {
    const [name, ...parts] = words(line);
    const parent = add(name, root);
    for (const part of parts) add(part, parent);
  }
}
