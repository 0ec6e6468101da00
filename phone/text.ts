import { isField, isRawText, type Props, type View } from './views.ts';

export interface Look {
  fontSize?: number;
  fontWeight?: string;
  lineHeight?: number;
  color?: unknown;
  textAlign?: string;
}

/** There are no fonts here, so the width of letters is estimated. */
function widthOf(text: string, { fontSize = 14, fontWeight }: Look) {
  let width = 0;
  for (const letter of text) {
    if (letter > '\u2e80') width += 1;
    else if (/[ilj.,:;|'!() ]/.test(letter)) width += 0.28;
    else width += /[A-Zmw]/.test(letter) ? 0.68 : 0.55;
  }
  return width * fontSize * (Number(fontWeight) >= 600 ? 1.04 : 1);
}

const lookOf = ({ fontSize, fontWeight, lineHeight, color, textAlign }: Props) =>
  Object.fromEntries(
    Object.entries({ fontSize, fontWeight, lineHeight, color, textAlign }).filter(
      ([, value]) => value != null,
    ),
  ) as Look;

/** The pieces of a text, each with the look that it inherits. */
function piecesOf(view: View, inherited: Look = {}): { text: string; look: Look }[] {
  if (isRawText(view)) return [{ text: view.props.text ?? '', look: inherited }];
  const look = { ...inherited, ...lookOf(view.props) };
  return view.children.flatMap(child => piecesOf(child, look));
}

/** Latin words stay whole, Chinese breaks anywhere. */
function breakLines(text: string, look: Look, column: number) {
  const lines: string[] = [];
  for (const paragraph of text.split('\n')) {
    let line = '';
    for (const word of paragraph.match(/[\u2e80-\uffff]|[^\s\u2e80-\uffff]+|\s+/g) ?? []) {
      if (line && widthOf(line + word, look) > column + 0.5) {
        lines.push(line);
        line = word.trimStart();
      } else line += word;
    }
    lines.push(line);
  }
  return lines;
}

/** The lines of a text or a field in a column of this width, each with its own. */
export function linesOf(view: View, column: number) {
  const { text, placeholder, numberOfLines } = view.props;
  const pieces = isField(view)
    ? [{ text: text || String(placeholder ?? ''), look: lookOf(view.props) }]
    : piecesOf(view);
  const look = pieces[0]?.look ?? {};
  const lines = breakLines(pieces.map(piece => piece.text).join(''), look, column);
  const most = isField(view) ? 1 : Number(numberOfLines) || lines.length;
  const lineHeight = look.lineHeight ?? (look.fontSize ?? 14) * (isField(view) ? 1.35 : 1.2);
  const shown = lines.slice(0, most).map(line => ({ text: line, width: widthOf(line, look) }));
  return { lines: shown, look, lineHeight };
}

export function sizeOf(view: View, column: number) {
  const { lines, lineHeight } = linesOf(view, column);
  const widest = Math.max(...lines.map(({ width }) => width));
  return { width: Math.min(column, Math.ceil(widest * 3) / 3), height: lines.length * lineHeight };
}
