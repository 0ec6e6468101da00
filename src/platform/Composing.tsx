import type { ReactNode } from 'react';

export type ComposingProps = { onChange: (isComposing: boolean) => void; children: ReactNode };

/** Whether what has been typed may be pinyin that becomes a character. */
export const mayBeHalfTyped = (typed: string) => /^[a-z'\u2006]+$/.test(typed);

/** The limit that a text field can keep by itself: a phone's would cut half-typed pinyin. */
export const limitOfField = (_most?: number): number | undefined => undefined;

/** Tells when the text of a field inside is half-typed, as pinyin before it becomes characters. Phones do not say. */
export const Composing = ({ children }: ComposingProps) => children;
