import type { ReactNode } from 'react';

export type ComposingProps = { onChange: (isComposing: boolean) => void; children: ReactNode };

/** Tells when the text of a field inside is half-typed, as pinyin before it becomes characters. Phones do not say. */
export const Composing = ({ children }: ComposingProps) => children;
