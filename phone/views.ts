/** A view as the app hands it to the phone. */
export interface View {
  tag: number;
  /** Its kind: "RCTView", "RCTText" … */
  viewName: string;
  props: Props;
  /** What the toolkit knows it by. */
  handle: unknown;
  children: View[];
}

export interface Props {
  text?: string;
  display?: string;
  position?: string;
  role?: string;
  accessibilityRole?: string;
  accessibilityLabel?: string;
  [name: string]: unknown;
}

export const isRawText = ({ viewName }: View) => viewName === 'RCTRawText';

export function textOf(view: View): string {
  return isRawText(view) ? (view.props.text ?? '') : view.children.map(textOf).join('');
}

export const nameOf = (view: View) =>
  view.props.accessibilityLabel ?? (view.props['aria-label'] as string | undefined) ?? textOf(view);

const roleOf = ({ props }: View) => props.role ?? props.accessibilityRole ?? '';

export const isControl = (view: View) => /^(button|link|tab|checkbox|radio|switch)$/.test(roleOf(view));
export const isHeading = (view: View) => /^head(ing|er)$/.test(roleOf(view));
/** A screen, or what lies above the screens. */
export const isSurface = (view: View) => view.viewName === 'RNSScreen' || roleOf(view) === 'dialog';
export const isText = ({ viewName }: View) => viewName === 'RCTText';
export const isField = ({ viewName }: View) => viewName.includes('TextInput');
export const isIcon = ({ viewName }: View) => viewName.startsWith('RNSVGSvgView');
export const scrolls = ({ viewName }: View) => viewName.endsWith('ScrollView');
export const scrollsSideways = (view: View) => scrolls(view) && view.props.flexDirection === 'row';

const isHidden = ({ props }: View) =>
  props.display === 'none' || props['aria-hidden'] === true || props.accessibilityElementsHidden === true;

/** The views in front, each with those that it lies in, the nearest first. Covered screens are left out. */
export function* viewsInFront(view: View, parents: View[] = []): Generator<{ view: View; parents: View[] }> {
  if (isHidden(view)) return;
  yield { view, parents };
  const isStack = view.viewName === 'RNSScreenStack';
  const shown = isStack ? view.children.slice(-1) : view.children;
  for (const child of shown) yield* viewsInFront(child, [view, ...parents]);
}
