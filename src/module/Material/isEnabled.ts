type Flagged = { flag?: number | string };

/** Whether a fabric or another material is in use. A missing flag counts as such, and some servers send a text. */
export const isEnabled = ({ flag }: Flagged) => Number(flag ?? 1) === 1;

/** The same for a form: nothing where the record does not tell, until somebody chooses. */
export const chosenStatus = (record?: Flagged) =>
  record && record.flag === undefined ? undefined : isEnabled(record ?? {});
