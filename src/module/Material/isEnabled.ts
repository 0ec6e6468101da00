/** Whether a fabric or another material is in use. A missing flag counts as such, and some servers send a text. */
export const isEnabled = ({ flag }: { flag?: number | string }) => Number(flag ?? 1) === 1;
