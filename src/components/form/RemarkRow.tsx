import type { Form } from './draft';
import { TextRow } from './TextRow';

type Props = {
  form: Form<{ remark: string }>;
  label: string;
  placeholder: string;
  /** As many characters as the server keeps. */
  maxLength?: number;
  /** It has a card to itself, whose title names it. */
  isAlone?: boolean;
};

/** The remark on a whole record: the last row of its form, in the words of its page. */
export const RemarkRow = ({ label, isAlone, ...row }: Props) => (
  <TextRow {...row} field="remark" label={isAlone ? '' : label} aria-label={label} multiline isLast />
);
