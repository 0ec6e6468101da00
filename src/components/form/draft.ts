import { runInAction } from 'mobx';

/** An editor's store: what is being written, and what is wrong with it. */
export type Form<Draft> = { draft: Draft; errors?: { [Field in keyof Draft]?: string } };

/** The fields of a draft that can hold such a value. */
type FieldOf<Draft, Value> = {
  [Field in keyof Draft]-?: Value extends Draft[Field] ? Field : never;
}[keyof Draft];

export type TextFieldOf<Draft> = FieldOf<Draft, string>;

/** For rows that show and change one field of a draft, or a value of which somebody else takes care. */
export type Bound<Draft, Value> =
  | { form: Form<Draft>; field: FieldOf<Draft, Value>; value?: undefined; onChange?: undefined }
  | { form?: undefined; field?: undefined; value: Value; onChange: (value: Value) => void };

export function readBound<Draft, Value>({ form, field, value, onChange }: Bound<Draft, Value>) {
  if (!form) return { value, onChange };
  return {
    value: form.draft[field] as Value,
    errorText: form.errors?.[field],
    onChange: (next: Value) => write(form, field, next as Draft[typeof field]),
  };
}

/** What was wrong with an entry is no longer said once it changes. */
function write<Draft, Field extends keyof Draft>(form: Form<Draft>, field: Field, value: Draft[Field]) {
  runInAction(() => {
    form.draft[field] = value;
    delete form.errors?.[field];
  });
}

/** One text of a draft, for the input that shows and changes it. */
export function textOf<Draft>(form: Form<Draft>, field: TextFieldOf<Draft>) {
  return {
    value: (form.draft[field] ?? '') as string,
    onChangeText: (text: string) => write(form, field, text as Draft[typeof field]),
  };
}
