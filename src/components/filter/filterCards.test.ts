/*
 * Checks how `filterCards` gathers a flat schema into titled cards.
 */
import { filterCards } from './filterCards';
import type { FilterField } from './filterField';

const text = (key: string, group?: string, cardTitle?: string): FilterField => ({
  key,
  type: 'text',
  label: key,
  valueKey: key,
  group,
  cardTitle,
});

// "due" joins the first card across "code" and its title "Later" is dropped, while the ungrouped
// field keyed "date" stays out of the group "date".
test('fields of a group share the card of the first, others have their own', () => {
  const cards = filterCards([
    text('ordered', 'date', 'Dates'),
    text('code'),
    text('due', 'date', 'Later'),
    text('date'),
  ]);
  expect(cards.map(({ title, fields }) => [title, ...fields.map(field => field.key)])).toEqual([
    ['Dates', 'ordered', 'due'],
    [undefined, 'code'],
    [undefined, 'date'],
  ]);
});
