import { type Ctx, domain, type Routes, type Row, refuse } from '../core/domain.ts';
import { envelope } from '../core/envelope.ts';
import type { Answer } from '../core/http.ts';
import { drawPicture, type Shape } from '../core/picture.ts';

export interface Doc extends Row {
  label: string;
  hex: string;
  shape?: Shape;
  bytes?: Buffer;
  fault?: 'null' | 'empty240' | 'orgOnly' | 'two' | 'gone' | 'none';
}

const WIDTHS = { h120: 120, h240: 240, h360: 360, h640: 640, org: 900 };

type Caption = Record<string, string[]> | null;

function caption(c: Ctx, { id, fault }: Doc): Caption {
  if (fault === 'null') return null;
  const address = (size: string) => `${c.request.address('doc')}/doc/file/${id}/${size}.png`;
  const entries = Object.keys(WIDTHS).map(size => [
    size,
    fault === 'two' ? [address(size), address(size)] : [address(size)],
  ]);
  const sizes = Object.fromEntries(entries);
  if (fault === 'empty240') sizes.h240 = [];
  return fault === 'orgOnly' ? { org: sizes.org } : sizes;
}

/** Picture addresses for fields that hold ids joined by ",". */
export function captions(c: Ctx, fields: Record<string, string | undefined>) {
  const docsOf = (ids = '') =>
    ids
      .split(',')
      .map(id => c.db.find<Doc>('doc', id))
      .filter(doc => doc !== undefined);
  const found = Object.entries(fields).map(([field, ids]) => [field, docsOf(ids)] as const);
  if (found.some(([, docs]) => docs.some(({ fault }) => fault === 'none'))) return {};
  const shown = found.map(([field, docs]) => [field, docs.map(doc => caption(c, doc))]);
  return { zvDocCaptions: Object.fromEntries(shown) as Record<string, Caption[]> };
}

/** The address of the first picture, for records that have room for one only. */
export const imageUrl = (c: Ctx, ids?: string) =>
  captions(c, { ids }).zvDocCaptions?.ids.find(entry => entry?.h240?.length)?.h240[0];

/** New pictures as a field holds them: one for each fault, or a single one without. */
export const pictures = (
  c: Ctx,
  label: string,
  hex: string,
  shape: Shape,
  faults: Doc['fault'][] = [undefined],
) => faults.map(fault => c.db.add<Doc>('doc', { label, hex, shape, fault }).id).join(',');

const LARGEST_UPLOAD = 10 * 1024 * 1024;

/** The content of the first picture in a multipart form. It is known by the ending of its name, as by some servers. */
function firstPicture({ headers, body }: Ctx['request']) {
  const boundary = headers['content-type']?.match(/boundary="?([^";]+)/)?.[1];
  if (!boundary || !Buffer.isBuffer(body)) return undefined;
  const name = body.toString('latin1').search(/filename="[^"]+\.(jpg|png)"/);
  const start = body.indexOf('\r\n\r\n', name) + 4;
  const end = body.indexOf(`\r\n--${boundary}`, start);
  return name > 0 && start > 3 && end >= start ? body.subarray(start, end) : undefined;
}

function upload(c: Ctx) {
  const { bizCrmSn, bizUnitId } = c.request.query;
  const home = Object.values(c.request.companies).find(({ db }) => db.find('accountSet', bizUnitId));
  if (!bizCrmSn || !home) refuse(1, '缺少租户参数');
  const bytes = firstPicture(c.request) ?? refuse(1, '请选择图片');
  if (bytes.length > LARGEST_UPLOAD) refuse(1, '文件过大');
  const doc = home.db.add<Doc>('doc', { label: '', hex: '', bytes });
  const links = Object.entries(caption(c, doc) ?? {}).map(([size, [address]]) => [size, address]);
  return { id: doc.id, ...Object.fromEntries(links) };
}

function picture(c: Ctx): Answer {
  const doc = Object.values(c.request.companies)
    .map(({ db }) => db.find<Doc>('doc', c.params.id))
    .find(Boolean);
  const width = WIDTHS[String(c.params.size).replace('.png', '') as keyof typeof WIDTHS];
  if (!doc || !width || doc.fault === 'gone') return { status: 404, type: 'text/plain', body: 'Not found' };
  const body = doc.bytes ?? drawPicture(doc.label, doc.hex, width, doc.shape);
  return { type: body[0] === 0xff ? 'image/jpeg' : 'image/png', body };
}

/** What the document server answers for both business servers, without sessions. */
export const documentServer: Routes = {
  'POST v3/upload.do': c => ({ ...envelope(() => upload(c)), type: 'text/plain; charset=utf-8' }),
  'GET file/:id/:size': picture,
};

/** A small page that links to another. */
export const webPage = (name: string) =>
  `<!doctype html><html lang="zh"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${name}</title><h1>${name}</h1><p><a href="${name}-more">${name}-more</a></p></html>`;

export default domain({
  tables: { doc: '图片' },
  routes: {
    'GET mdm/doc/server-info': c => {
      const address = c.request.address('doc');
      return { serverUrl: c.server === 'A' ? `${address}/doc/` : address };
    },
  },
});
