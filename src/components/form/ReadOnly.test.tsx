/*
 * Draws form rows over one observable form and checks what they say in two states: open to change
 * with an error, and inside `ReadOnly`. A second test presses a choice and checks that the draft
 * and the error follow.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { makeAutoObservable } from 'mobx';
import type { ReactElement } from 'react';
import { ChoiceRow } from './ChoiceRow';
import { DayRow } from './DayRow';
import { FieldRow } from './FieldRow';
import { NumberRow } from './NumberRow';
import { ReadOnly } from './ReadOnly';
import { SwitchRow } from './SwitchRow';
import { TextRow } from './TextRow';

/**
 * All fields start out wrong, so whichever row is drawn has a message to show.
 */
const wrong = { name: '不行', width: '不行', day: '不行', kind: '不行', isUrgent: '不行' };
/**
 * `errors` is a copy because a row deletes the message of the field it changes. With `wrong`
 * itself in the store, the tests would depend on each other.
 */
const makeForm = () =>
  makeAutoObservable({
    draft: { name: '府绸', width: '150', day: '2027-03-05 14:07:00', kind: 2, isUrgent: true },
    errors: { ...wrong } as Partial<typeof wrong>,
  });
const kinds = [
  { label: '面料', value: 1 },
  { label: '辅料', value: 2 },
];

type Form = ReturnType<typeof makeForm>;
const row = { label: '栏', required: true };

// The last column is what remains to be read without an input: the day loses its time, kind 2
// becomes the label of its option, and `true` becomes a word.
test.each<[string, (form: Form) => ReactElement, text: string]>([
  ['text', form => <TextRow form={form} field="name" {...row} />, '府绸'],
  ['number', form => <NumberRow form={form} field="width" {...row} />, '150'],
  ['day', form => <DayRow form={form} field="day" {...row} />, '2027-03-05'],
  ['choice', form => <ChoiceRow form={form} field="kind" options={kinds} {...row} />, '辅料'],
  ['switch', form => <SwitchRow form={form} field="isUrgent" {...row} />, '是'],
  ['picker', () => <FieldRow value="晨光" onPress={() => {}} errorText="不行" {...row} />, '晨光'],
])('a row for a %s can be wrong or only be read', async (_, draw, text) => {
  const form = makeForm();
  const { rerender } = await render(draw(form));
  expect(screen.getByText('栏 *')).toBeOnTheScreen();
  expect(screen.getByRole('alert')).toHaveTextContent('不行');

  await rerender(<ReadOnly>{draw(form)}</ReadOnly>);
  expect(screen.getByText('栏')).toBeOnTheScreen();
  expect(screen.getByText(text)).toBeOnTheScreen();
  // `queryByRole` gives null where `getByRole` would throw, which is what a check for absence
  // needs.
  for (const role of ['alert', 'button', 'switch'] as const) expect(screen.queryByRole(role)).toBeNull();
  expect(screen.queryByLabelText('栏')).toBeNull();
});

test('what was wrong is no longer said once it changes', async () => {
  const form = makeForm();
  await render(<ChoiceRow form={form} field="kind" options={kinds} {...row} />);
  // The draft starts at kind 2, so pressing the other option is a real change, to 1.
  await fireEvent.press(screen.getByText('面料'));
  expect(form.draft.kind).toBe(1);
  expect(screen.queryByRole('alert')).toBeNull();
});
