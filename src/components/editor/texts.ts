type Texts = { [name: string]: unknown };

const isText = (value: unknown) => typeof value === 'string' && value !== '';

/**
 * The named texts of a form as they are sent: trimmed, and empty ones left out. Where the record has a text
 * that the user has emptied, the empty one is sent, or the record would keep what is gone from the form.
 */
export function textsOf<Draft extends object, Name extends keyof Draft & string>(
  draft: Draft,
  saved: object | undefined,
  ...names: Name[]
) {
  const texts = names.map(name => [name, String(draft[name] ?? '').trim()] as const);
  const sent = texts.filter(([name, text]) => text || isText((saved as Texts | undefined)?.[name]));
  return Object.fromEntries(sent) as { [N in Name]?: string };
}

/** Fields that no form shows, as they go back: none stays null, and what the record lacks is not sent. */
export const asRead = <Saved extends object, Name extends keyof Saved & string>(
  saved: Saved | undefined,
  ...names: Name[]
) =>
  Object.fromEntries(
    names.filter(name => saved && name in saved).map(name => [name, saved?.[name] ?? null]),
  ) as { [N in Name]?: Saved[N] | null };
