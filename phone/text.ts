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
    // Arrows, ticks and crosses.
    else if (letter > '\u2190') width += 0.8;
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

export const isOneLine = (view: View) => isField(view) && !view.props.multiline;

/** What a field holds, or its hint. */
function entryOf({ text, placeholder = '', placeholderTextColor, ...props }: Props) {
  if (text) return { text, look: lookOf(props) };
  return { text: String(placeholder), look: lookOf({ ...props, color: placeholderTextColor }) };
}

/** The lines of a text or a field in a column of this width, each with its own. */
export function linesOf(view: View, column: number) {
  const pieces = isField(view) ? [entryOf(view.props)] : piecesOf(view);
  const look = pieces[0]?.look ?? {};
  const content = pieces.map(piece => piece.text).join('');
  const lines = breakLines(content, look, isOneLine(view) ? Number.POSITIVE_INFINITY : column);
  const shown = lines.slice(0, Number(view.props.numberOfLines) || lines.length);
  return {
    lines: shown.map(line => ({ text: line, width: widthOf(line, look) })),
    look,
    lineHeight: look.lineHeight ?? (look.fontSize ?? 14) * (isField(view) ? 1.35 : 1.2),
  };
}

export function sizeOf(view: View, column: number) {
  const { lines, lineHeight } = linesOf(view, column);
  const widest = Math.max(...lines.map(({ width }) => width));
  return { width: Math.min(column, Math.ceil(widest * 3) / 3), height: lines.length * lineHeight };
}
