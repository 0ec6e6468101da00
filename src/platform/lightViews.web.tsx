import type { CSSProperties, KeyboardEvent, MouseEvent, PointerEvent } from 'react';
import { StyleSheet, type TextProps, type ViewProps } from 'react-native';
import type { IdleFieldProps, StripProps, TouchProps } from './lightViews';
import { noStop } from './scrollViews.web';

// In the browser the toolkit's style sheet can be called: it turns styles into what an element takes.
const lookOf = (...styles: unknown[]) => {
  const [className, style] = (StyleSheet as unknown as (styles: unknown) => [string, CSSProperties?])(styles);
  return { className, style };
};

export const View = ({ role, style, children }: ViewProps) => (
  <div role={role} {...lookOf(base.view, style)}>
    {children}
  </div>
);

export const Text = ({ style, numberOfLines, children }: TextProps) => (
  <div {...lookOf(base.text, numberOfLines === 1 && base.oneLine, style)}>{children}</div>
);

export const Strip = ({ gap, children }: StripProps) => (
  <div {...noStop} {...lookOf(base.view, base.strip, { gap })}>
    {children}
  </div>
);

export const Touch = ({ onPress, role, style, children, ...name }: TouchProps) => (
  // biome-ignore lint/a11y/noStaticElementInteractions: a card without a role contains a control that does the same
  <div
    {...name}
    {...lookOf(base.view, base.touch, !role && base.card, style)}
    role={role}
    tabIndex={role && 0}
    onClick={(event: MouseEvent) => {
      event.stopPropagation();
      onPress();
    }}
    onKeyDown={role && pressByKey}
    onPointerDown={role && dim}
  >
    {children}
  </div>
);

export const IdleField = ({ value, onEnter, style, textStyle, ...name }: IdleFieldProps) => (
  // biome-ignore lint/a11y/useSemanticElements: a real text field takes its place when it is entered
  <div
    {...name}
    {...lookOf(base.view, base.text, base.idleField, style, textStyle)}
    role="textbox"
    tabIndex={0}
    onFocus={onEnter}
  >
    {value}
  </div>
);

function pressByKey(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== 'Enter' && event.key !== ' ') return;
  event.preventDefault();
  event.currentTarget.click();
}

const dim = ({ currentTarget }: PointerEvent) => currentTarget.animate({ opacity: [0.6, 1] }, 400);

const base = StyleSheet.create({
  view: { display: 'flex', flexDirection: 'column', flexShrink: 0, boxSizing: 'border-box', minWidth: 0 },
  text: {
    flexShrink: 0,
    fontFamily: 'System',
    fontSize: 14,
    // Within a button the browser would centre it.
    textAlign: 'start',
    whiteSpace: 'pre-wrap',
    overflowWrap: 'anywhere',
  },
  oneLine: { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
  strip: { flexDirection: 'row', overflowX: 'var(--strip-overflow, auto)', scrollbarWidth: 'none' },
  touch: { cursor: 'pointer', touchAction: 'manipulation' },
  // The press that turns to it must not take the caret away from the text field in its place.
  idleField: { cursor: 'text', userSelect: 'none' },
  // What changes in one card then leaves the others undrawn.
  card: { contain: 'content' },
} as Record<string, object>);
