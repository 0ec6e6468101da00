// Draws the views where they were placed, as a page for any browser.
import type { Place, WindowSize } from './layout.ts';
import type { Screen } from './screen.ts';
import { isOneLine, linesOf } from './text.ts';
import { isField, isIcon, isText, type Props, scrolls, type View } from './views.ts';

/** The app hands colours over as numbers: alpha, red, green, blue. */
function colour(value: unknown): string | undefined {
  const { payload } = (value ?? {}) as { payload?: unknown };
  if (typeof value !== 'number') return payload ? colour(payload) : (value as string | undefined);
  const [alpha, red, green, blue] = [24, 16, 8, 0].map(bits => (value >>> bits) & 255);
  return `rgb(${red} ${green} ${blue} / ${alpha / 255})`;
}

const inHtml = (text: string) => text.replace(/[&<>"]/g, letter => `&#${letter.charCodeAt(0)};`);

function styleOf(view: View, { left, top, width, height }: Place) {
  const { props } = view;
  const style: Record<string, unknown> = {
    left: `${left}px`,
    top: `${top}px`,
    width: `${width}px`,
    height: `${height}px`,
    'background-color': colour(props.backgroundColor),
    opacity: props.opacity,
    'z-index': props.zIndex,
    overflow: scrolls(view) || props.overflow === 'hidden' ? 'hidden' : undefined,
  };
  for (const [name, corner] of [
    ['borderRadius', 'border-radius'],
    ['borderTopLeftRadius', 'border-top-left-radius'],
    ['borderTopRightRadius', 'border-top-right-radius'],
  ]) {
    if (props[name]) style[corner] = `${props[name]}px`;
  }
  for (const side of ['', 'Top', 'Right', 'Bottom', 'Left']) {
    const line = props[`border${side}Width`];
    const border = side ? `border-${side.toLowerCase()}` : 'border';
    if (line) style[border] = `${line}px solid ${colour(props[`border${side}Color`] ?? props.borderColor)}`;
  }
  const known = Object.entries(style).filter(([, value]) => value !== undefined && value !== null);
  return known.map(([name, value]) => `${name}:${value}`).join(';');
}

function drawText(view: View, { width, height, padding }: Place) {
  const column = width - 2 * padding.left;
  const { lines, look, lineHeight } = linesOf(view, column);
  const { fontSize = 14, fontWeight = 400, textAlign = 'left' } = look;
  // The only line of a field stands in its middle.
  const step = isOneLine(view) ? height - 2 * padding.top : lineHeight;
  const drawn = lines.map(({ text, width }, at) => {
    const before = { center: 0.5, right: 1 }[textAlign] ?? 0;
    const x = padding.left + before * Math.max(0, column - width);
    // Whatever fonts the browser has: a line is as wide as the layout takes it for.
    const place = `x="${x}" y="${padding.top + (at + 0.5) * step}" textLength="${width}"`;
    return `<text ${place} lengthAdjust="spacingAndGlyphs">${inHtml(text)}</text>`;
  });
  const font = `font:${fontWeight} ${fontSize}px Arial,Noto Sans CJK SC,sans-serif`;
  return `<svg style="${font};fill:${colour(look.color) ?? 'black'}">${drawn.join('')}</svg>`;
}

const plain = { fill: 'black', stroke: 'none', strokeWidth: 1 as unknown };

/** The paths of an icon; each takes over the colours of the group that it lies in. */
function drawPaths({ props, children }: View, above = plain): string {
  const own = (name: keyof Props) => (props.propList as unknown[] | undefined)?.includes(name);
  const look = {
    fill: own('fill') ? (colour(props.fill) ?? 'none') : above.fill,
    stroke: own('stroke') ? (colour(props.stroke) ?? 'none') : above.stroke,
    strokeWidth: own('strokeWidth') ? props.strokeWidth : above.strokeWidth,
  };
  const { fill, stroke, strokeWidth } = look;
  const path = `<path d="${props.d}" fill="${fill}" stroke="${stroke}" stroke-width="${strokeWidth}"/>`;
  return (props.d ? path : '') + children.map(child => drawPaths(child, look)).join('');
}

function drawView(view: View, screen: Screen): string {
  const { props, children } = view;
  if (props.display === 'none') return '';
  const place = screen.placeOf(view);
  let content = '';
  if (isText(view) || isField(view)) content = drawText(view, place);
  else if (isIcon(view)) {
    const box = [props.minX, props.minY, props.vbWidth, props.vbHeight].join(' ');
    content = `<svg viewBox="${box}">${children.map(child => drawPaths(child)).join('')}</svg>`;
  } else content = children.map(child => drawView(child, screen)).join('');
  const [image] = [props.source].flat() as ({ uri?: string } | undefined)[];
  if (image?.uri) content += `<img src="${inHtml(image.uri)}">`;
  return `<div style="${styleOf(view, place)}">${content}</div>`;
}

export function draw(screen: Screen, { width, height }: WindowSize) {
  const css = `body { margin: 0; width: ${width}px; height: ${height}px; position: relative; overflow: hidden }
    div { position: absolute; isolation: isolate; box-sizing: border-box } svg, img { width: 100%; height: 100% }
    text { dominant-baseline: central; white-space: pre }`;
  const body = screen.roots.map(root => drawView(root, screen)).join('');
  return `<!doctype html><meta charset="utf-8"><style>${css}</style>${body}`;
}
