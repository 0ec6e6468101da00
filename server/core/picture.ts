import { crc32, deflateSync } from 'node:zlib';

/** Seven rows of five dots for each sign, a letter a row: a = none, … up to all five. */
const DOTS: Record<string, string> = {};
const FONT =
  '0EHJLPHE 14C4444E 2EH1248V 3V2421HE 426AIV22 5VGU11HE 668GUHHE 7V124888 8EHHEHHE 9EHHF12C ' +
  'AEHHVHHH BUHHUHHU CEHGGGHE DSIHHHIS EVGGUGGV FVGGUGGG GEHGNHHF HHHHVHHH IE44444E J72222IC ' +
  'KHIKOKIH LGGGGGGV MHRLLHHH NHHPLJHH OEHHHHHE PUHHUGGG QEHHHLID RUHHUKIH SFGGE11U TV444444 ' +
  'UHHHHHHE VHHHHHA4 WHHHLLLA XHHA4AHH YHHHA444 ZV1248GV -000V000';
for (const [sign, ...rows] of FONT.split(' ')) DOTS[sign] = rows.join('');

/** Background, garment, its folds and the writing. */
function palette(hex: string) {
  const color = [1, 3, 5].map(at => Number.parseInt(hex.slice(at, at + 2), 16) || 0);
  const mixed = (towards: number, share: number) =>
    color.map(part => Math.round(part + (towards - part) * share));
  return Buffer.from([mixed(255, 0.82), color, mixed(0, 0.25), mixed(0, 0.7)].flat());
}

/** Colour number at a place, in thirtieths of the width: a garment with neck, sleeves and a middle seam. */
function garment(x: number, y: number) {
  const fromMiddle = Math.abs(x - 15);
  const isNeck = y < 9 && fromMiddle < 3 - (y - 6) / 2;
  const isBody = y > 6 && y < 31 && fromMiddle < 7.5 + y / 20;
  const isSleeve = y > 6 + fromMiddle / 4 && y < 16 + fromMiddle / 6 && fromMiddle < 13;
  if (isNeck || !(isBody || isSleeve)) return 0;
  return fromMiddle < 0.2 || (!isSleeve && y > 29.5) ? 2 : 1;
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

/** A PNG, upright 3 : 4: a garment in the given colour with its code below. */
export function drawPicture(label: string, hex: string, width: number) {
  const height = (width * 4) / 3;
  const text = label.toUpperCase().slice(0, 14);
  const dot = Math.min(0.45, 27 / (text.length * 6));
  const rows = Buffer.alloc((width + 1) * height);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const [right, down] = [(x * 30) / width, (y * 30) / width];
      // Below what a square thumbnail shows, which would cut the writing.
      const ink = isInk(text, (right - 15) / dot + text.length * 3, (down - 36) / dot);
      rows[y * (width + 1) + 1 + x] = ink ? 3 : garment(right, down);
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
