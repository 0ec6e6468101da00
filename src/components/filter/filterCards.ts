import type { FilterField } from './filterField';

type FilterCard = { key: string; title?: string; fields: FilterField[] };

/** Fields of one group share the card that stands where the first of them does. */
export function filterCards(schema: FilterField[]): FilterCard[] {
  const cards = new Map<unknown, FilterCard>();
  for (const field of schema) {
    // A field of its own is its own group, so that no group name can meet it.
    const group = field.group || field;
    const card = cards.get(group);
    if (card) card.fields.push(field);
    else cards.set(group, { key: field.key, title: field.cardTitle, fields: [field] });
  }
  return [...cards.values()];
}
