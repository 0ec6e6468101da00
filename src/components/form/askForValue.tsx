import { makeAutoObservable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { TextInputProps } from 'react-native';
import { t } from '@/app/i18n/i18n';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Submit, type SubmitOptions } from '@/components/load/submit';
import { Dialog, showDialog } from '@/components/overlay/Dialog';
import { useLayer } from '@/components/overlay/Modal';
import { NumberRow } from './NumberRow';
import { TextRow } from './TextRow';

type Question = Pick<SubmitOptions<unknown>, 'success' | 'seconds' | 'failed' | 'failure' | 'lookAt'> & {
  title: string;
  /** A function reads a store: the message then follows what it reads. */
  message?: string | (() => string);
  /** What is asked for; without it the placeholder says so, and the field has the whole width. */
  label?: string;
  placeholder?: string;
  /** What stands in the field at first. */
  initial?: string;
  /** "text" has one line, unless given. */
  kind?: 'text' | 'lines' | 'number';
  maxLength?: number;
  keyboardType?: TextInputProps['keyboardType'];
  /** What is said when nothing was entered; without it the value may be empty. */
  required?: string;
  /** What is wrong with a value, in words. */
  check?: (value: string) => string | undefined;
  /** The button that accepts. */
  confirm?: string;
  isDangerous?: boolean;
  /** Sends the value, without blanks around it. Until it is accepted the dialog stays, with what was typed. */
  send?: (value: string) => Promise<unknown>;
  /** As `isDone` of `Submit`. */
  isDone?: (value: string) => Promise<unknown>;
  /** Told the value once the dialog closes: one that has been accepted, or is not sent at all. */
  take?: (value: string) => void;
};

/** Asks for one value, such as a price or a reason, in a dialog. */
export function askForValue(question: Question) {
  const answer = new ValueAnswer(question);
  const accept = async () => {
    if (!(await answer.accept())) return;
    dialog.hide();
    question.take?.(answer.value);
  };
  const dialog = showDialog(<ValueDialog question={question} answer={answer} onAccept={accept} />, {
    maskClosable: false,
    form: answer,
  });
}

class ValueAnswer {
  draft: { value: string };
  errors: { value?: string } = {};
  readonly submit = new Submit();

  constructor(private readonly question: Question) {
    this.draft = { value: question.initial ?? '' };
    makeAutoObservable<ValueAnswer, 'question'>(this, { question: false });
  }

  get value() {
    return this.draft.value.trim();
  }

  get isTouched() {
    return this.value !== (this.question.initial ?? '').trim();
  }

  /** Completes with true once the dialog may close. */
  async accept() {
    const { value } = this;
    const { required, check, send, success, seconds, failed, failure, lookAt, isDone } = this.question;
    const wrong = (!value && required) || check?.(value);
    runInAction(() => {
      this.errors = { value: wrong || undefined };
    });
    if (wrong) return false;
    const options = { busy: '', success, seconds, failed, failure, lookAt };
    return (
      !send || this.submit.run(() => send(value), { ...options, isDone: isDone && (() => isDone(value)) })
    );
  }
}

type Props = { question: Question; answer: ValueAnswer; onAccept: () => void };

const ValueDialog = observer(({ question, answer, onAccept }: Props) => {
  const { dismiss } = useLayer();
  const { title, message, label, placeholder, kind, required, isDangerous, confirm } = question;
  const { maxLength, keyboardType } = question;
  const { isBusy } = answer.submit;
  const Row = kind === 'number' ? NumberRow : TextRow;
  return (
    <Dialog
      title={title}
      message={typeof message === 'function' ? message() : message}
      footer={
        <ActionBar>
          <Button kind="secondary" label={t('common.cancel')} disabled={isBusy} onPress={dismiss} />
          <Button
            kind={isDangerous ? 'danger' : 'primary'}
            label={confirm ?? t('common.confirm')}
            isBusy={isBusy}
            onPress={onAccept}
          />
        </ActionBar>
      }
    >
      <Row
        form={answer}
        field="value"
        placeholder={placeholder}
        maxLength={maxLength}
        keyboardType={keyboardType}
        label={label ?? ''}
        aria-label={label ?? placeholder}
        required={!!required}
        multiline={kind === 'lines'}
        autoFocus
        selectTextOnFocus
        onSubmitEditing={kind === 'lines' ? undefined : onAccept}
        isLast
      />
    </Dialog>
  );
});
