import type { ComposingProps } from './Composing';

export const Composing = ({ onChange, children }: ComposingProps) => (
  <div
    style={{ display: 'contents' }}
    onCompositionStart={() => onChange(true)}
    onCompositionEnd={() => onChange(false)}
  >
    {children}
  </div>
);
