// Places the views as a phone does, with the layout engine of the toolkit.
import yoga, {
  Align,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  MeasureMode,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout';
import { sizeOf } from './text.ts';
import { isField, isText, type Props, type View } from './views.ts';

interface Insets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

export interface WindowSize {
  width: number;
  height: number;
  /** What notch, home line and the system's keys take. */
  insets: Insets;
}

/** `left` and `top` count from the parent, `x` and `y` from the window. */
export interface Place {
  left: number;
  top: number;
  x: number;
  y: number;
  width: number;
  height: number;
  padding: { left: number; top: number };
  /** How far a negative margin lets it reach out of its parent. */
  pulled: { right: number; bottom: number };
}

const config = yoga.Config.create();
config.setErrata(Errata.All);
config.setPointScaleFactor(3);

const words: Record<string, object> = {
  alignContent: Align,
  alignItems: Align,
  alignSelf: Align,
  display: Display,
  flexDirection: FlexDirection,
  flexWrap: { ...Wrap, Nowrap: Wrap.NoWrap },
  justifyContent: Justify,
  overflow: Overflow,
  position: PositionType,
};
const sizes = /^(flex|flexGrow|flexShrink|flexBasis|aspectRatio|((min|max)?(width|height)))$/i;
const gaps: Record<string, Gutter> = { gap: Gutter.All, rowGap: Gutter.Row, columnGap: Gutter.Column };
const edges = /^(margin|padding|border)(Top|Right|Bottom|Left|Start|End|Horizontal|Vertical|)(Width)?$/;
const positions = /^(top|right|bottom|left|start|end)$/;

/** "space-between" becomes "SpaceBetween", as the engine calls it. */
const capital = (word: string) => word.replace(/(^|-)[a-z]/g, start => start.slice(-1).toUpperCase());
const edge = (side: string) => Edge[capital(side) as keyof typeof Edge];

function setStyle(node: Node, props: Props) {
  const set = (name: string, ...values: unknown[]) =>
    (node as unknown as Record<string, (...values: unknown[]) => void>)[`set${capital(name)}`](...values);
  for (const [name, value] of Object.entries(props)) {
    if (typeof value !== 'number' && typeof value !== 'string') continue;
    const [, kind, side, isWidth] = edges.exec(name) ?? [];
    if (name in words) {
      const word = words[name][capital(String(value)) as never];
      set(name === 'position' ? 'positionType' : name, word);
    } else if (name in gaps) set('gap', gaps[name], value);
    else if (sizes.test(name)) set(name, value);
    else if (name === 'inset') set('position', Edge.All, value);
    else if (positions.test(name)) set('position', edge(name), value);
    else if (kind === 'border' ? isWidth : kind) set(kind, edge(side || 'all'), value);
  }
  // Here the package differs from the toolkit's own copy: parents count all of a height that `maxHeight` cuts.
  const { height, maxHeight } = props;
  if (Number(height) > Number(maxHeight)) node.setHeight(Number(maxHeight));
}

interface Built {
  view: View;
  node: Node;
  children: Built[];
}

/** The engine's node for a view and for all that lies in it. */
function build(view: View, insets: Insets): Built {
  const node = yoga.Node.create(config);
  setStyle(node, view.props);
  if (view.viewName === 'RNCSafeAreaView') {
    const chosen = view.props.edges as Record<string, string> | undefined;
    for (const [side, inset] of Object.entries(insets)) {
      if (chosen?.[side] !== 'off') node.setPadding(edge(side), inset);
    }
  }
  const hasText = isText(view) || isField(view);
  if (hasText) {
    node.setMeasureFunc((column, mode) => {
      const { width, height } = sizeOf(
        view,
        mode === MeasureMode.Undefined ? Number.POSITIVE_INFINITY : column,
      );
      return { width: mode === MeasureMode.Exactly ? column : width, height };
    });
  }
  const children = hasText ? [] : view.children.map(child => build(child, insets));
  for (const [at, child] of children.entries()) node.insertChild(child.node, at);
  return { view, node, children };
}

/** Where each view stands, by its tag. */
export function placeViews(roots: View[], { width, height, insets }: WindowSize) {
  const places = new Map<number, Place>();
  const read = ({ view, node, children }: Built, above: { x: number; y: number }) => {
    const { left, top, ...size } = node.getComputedLayout();
    const pull = (side: Edge) => Math.min(0, node.getComputedMargin(side));
    const place = {
      left,
      top,
      x: above.x + left,
      y: above.y + top,
      width: size.width,
      height: size.height,
      padding: { left: node.getComputedPadding(Edge.Left), top: node.getComputedPadding(Edge.Top) },
      pulled: { right: pull(Edge.Right), bottom: pull(Edge.Bottom) },
    };
    places.set(view.tag, place);
    for (const child of children) read(child, place);
  };
  const window = { tag: 0, viewName: 'Window', props: { width, height }, handle: undefined, children: roots };
  const built = build(window, insets);
  built.node.calculateLayout(width, height);
  read(built, { x: 0, y: 0 });
  built.node.freeRecursive();
  return places;
}
