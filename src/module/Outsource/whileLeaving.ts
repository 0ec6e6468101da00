type Leaving<Saved> = { submit: { isLeaving: boolean }; record: { value?: Saved } };

/** What a form goes on showing as it slides away: read again, it would seem to lose what was just sent. */
export const whileLeaving = <Saved>({ submit, record }: Leaving<Saved>) =>
  submit.isLeaving ? record.value : undefined;
