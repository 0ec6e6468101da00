/*
 * Turns the browser's composition events, which bubble up from a field inside, into one flag for
 * half-typed text.
 */
import type { ComposingProps } from './Composing';

/** Browsers say it themselves. */
export const mayBeHalfTyped = (_typed: string) => false;

export const limitOfField = (most?: number) => most;

/**
 * `display: contents` gives the wrapper no box, so the children's layout stays as it was.
 */
export const Composing = ({ onChange, children }: ComposingProps) => (
  <div
    style={{ display: 'contents' }}
    onCompositionStart={() => onChange(true)}
    onCompositionEnd={() => onChange(false)}
  >
    {children}
  </div>
);
