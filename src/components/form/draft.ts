import { runInAction } from 'mobx';

/** An editor's store: what is being written, and what is wrong with it. */
export type Form<Draft> = { draft: Draft; errors?: { [Field in keyof Draft]?: string } };

export type TextFieldOf<Draft> = {
  [Field in keyof Draft]-?: string extends Draft[Field] ? Field : never;
}[keyof Draft];

/** One text of a draft, for the input that shows and changes it. */
export function textOf<Draft>(form: Form<Draft>, field: TextFieldOf<Draft>) {
  const draft = form.draft as Record<typeof field, string | undefined>;
  return {
    value: draft[field] ?? '',
    onChangeText: (text: string) =>
      runInAction(() => {
        draft[field] = text;
      }),
  };
}
