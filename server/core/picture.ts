import { crc32, deflateSync } from 'node:zlib';

/** Seven rows of five dots for each sign, a letter a row: a = none, … up to all five. */
const DOTS: Record<string, string> = {};
const FONT =
  '0EHJLPHE 14C4444E 2EH1248V 3V2421HE 426AIV22 5VGU11HE 668GUHHE 7V124888 8EHHEHHE 9EHHF12C ' +
  'AEHHVHHH BUHHUHHU CEHGGGHE DSIHHHIS EVGGUGGV FVGGUGGG GEHGNHHF HHHHVHHH IE44444E J72222IC ' +
  'KHIKOKIH LGGGGGGV MHRLLHHH NHHPLJHH OEHHHHHE PUHHUGGG QEHHHLID RUHHUKIH SFGGE11U TV444444 ' +
  'UHHHHHHE VHHHHHA4 WHHHLLLA XHHA4AHH YHHHA444 ZV1248GV -000V000';
for (const [sign, ...rows] of FONT.split(' ')) DOTS[sign] = rows.join('');

/** Background, thing, its folds and the writing. */
function palette(hex: string) {
  const color = [1, 3, 5].map(at => Number.parseInt(hex.slice(at, at + 2), 16) || 0);
  const mixed = (towards: number, share: number) =>
    color.map(part => Math.round(part + (towards - part) * share));
  return Buffer.from([mixed(255, 0.82), color, mixed(0, 0.25), mixed(0, 0.7)].flat());
}

/** Colour number at a place; both count in thirtieths of the width, `x` from the middle. */
type Drawing = (x: number, y: number) => number;

/** Neck, sleeves and a middle seam. */
const shirt: Drawing = (x, y) => {
  const isNeck = y < 9 && x < 3 - (y - 6) / 2;
  const isBody = y > 6 && y < 31 && x < 7.5 + y / 20;
  const isSleeve = y > 6 + x / 4 && y < 16 + x / 6 && x < 13;
  if (isNeck || !(isBody || isSleeve)) return 0;
  return x < 0.2 || (!isSleeve && y > 29.5) ? 2 : 1;
};

const trousers =
  (length: number): Drawing =>
  (x, y) => {
    const isLeg = y > 5 && y < length && x < 6 + y / 12 && x > (y - 14) / 8;
    if (!isLeg) return 0;
    return (y > 7 && y < 7.5) || (x < 0.2 && y < 14.5) || y > length - 1 ? 2 : 1;
  };

const skirt: Drawing = (x, y) => {
  if (y < 7 || y > 28 || x > 4 + y / 4) return 0;
  return (y > 9 && y < 9.5) || (y > 9 && Math.abs(x - y / 8) < 0.2) ? 2 : 1;
};

const dress: Drawing = (x, y) => {
  const isNeck = y < 10 && x < 3.5 - (y - 5) / 2;
  const isTop = y > 5 + x / 4 && y < 15 && x < 6.5 - (y > 9 ? 1 : 0);
  const isSkirt = y >= 15 && y < 32 && x < 5 + (y - 14) / 2.6;
  if (isNeck || !(isTop || isSkirt)) return 0;
  return (y > 14.5 && y < 15.2) || y > 31 ? 2 : 1;
};

/** Cloth around a core, seen from its end. */
const roll: Drawing = (x, y) => {
  const fromCore = Math.hypot(x, y - 18);
  return fromCore < 2 || fromCore > 10 ? 0 : fromCore % 2 < 0.4 ? 2 : 1;
};

const button: Drawing = (x, y) => {
  const fromMiddle = Math.hypot(x, y - 18);
  if (fromMiddle > 9 || Math.hypot(x - 2.2, Math.abs(y - 18) - 2.2) < 1) return 0;
  return fromMiddle > 7 && fromMiddle < 7.6 ? 2 : 1;
};

const DRAWINGS = { shirt, trousers: trousers(31), shorts: trousers(20), skirt, dress, roll, button };

export type Shape = keyof typeof DRAWINGS;

/** What a garment of this name looks like. */
export function shapeOf(name: string): Shape {
  if (/短裤/.test(name)) return 'shorts';
  if (/裤|下装/.test(name)) return 'trousers';
  if (/连衣裙/.test(name)) return 'dress';
  return /裙/.test(name) ? 'skirt' : 'shirt';
}

/** Whether a dot of the text lies there; each sign is six dots wide. */
function isInk(label: string, x: number, y: number) {
  const sign = DOTS[label[Math.floor(x / 6)]];
  const column = Math.floor(x) % 6;
  if (x < 0 || y < 0 || y >= 7 || column === 5 || !sign) return false;
  return Boolean((Number.parseInt(sign[Math.floor(y)], 32) >> (4 - column)) & 1);
}

function chunk(type: string, data: Buffer) {
  const body = Buffer.concat([Buffer.from(type), data]);
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  check.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, check]);
}

/** A PNG, upright 3 : 4: a thing in the given colour with its code below. */
export function drawPicture(label: string, hex: string, width: number, shape?: Shape) {
  const height = (width * 4) / 3;
  const text = label.toUpperCase().slice(0, 14);
  const dot = Math.min(0.45, 27 / (text.length * 6));
  const draw = DRAWINGS[shape ?? 'shirt'];
  const rows = Buffer.alloc((width + 1) * height);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const [right, down] = [(x * 30) / width, (y * 30) / width];
      // Below what a square thumbnail shows, which would cut the writing.
      const ink = isInk(text, (right - 15) / dot + text.length * 3, (down - 36) / dot);
      rows[y * (width + 1) + 1 + x] = ink ? 3 : draw(Math.abs(right - 15), down);
    }
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 3], 8);
  return Buffer.concat([
    Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]),
    chunk('IHDR', header),
    chunk('PLTE', palette(hex)),
    chunk('IDAT', deflateSync(rows, { level: 1 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
