/*
 * Takes the dialog that asks for a value through a whole exchange: refused by its own checks,
 * nearly cancelled, refused by the server, then accepted. The steps build on each other, since
 * what was typed and the open dialog carry over. A second test looks at the keyboard for numbers.
 */
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Toast } from '@/components/message/Toast';
import { Modal } from '@/components/overlay/Modal';
import { ModalProvider } from '@/components/overlay/ModalProvider';
import { alert } from '@/platform/alert';
import { askForValue } from './askForValue';

// The mock answers nothing, so a question whether to leave stays open and the dialog with it.
jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
// Dialogs stand still, so that none leaves behind a test's back.
jest.mock('@/components/overlay/Moving', () => ({ Moving: ({ children }: PropsWithChildren) => children }));
// The toolkit's text field of tests has no caret.
jest.mock('@/platform/caret', () => ({
  ...jest.requireActual('@/platform/caret'),
  goingOnAtEnd: () => ({}),
}));

afterEach(() =>
  act(() => {
    Modal.hideAll();
    Toast.dismiss();
  }),
);

test('a reason stays with the user until the server has accepted it', async () => {
  // Only the first sending fails; the test sets the second answer later, before it confirms again.
  const send = jest.fn<Promise<unknown>, [string]>().mockRejectedValueOnce(new Error('库存不足'));
  const take = jest.fn();
  await render(<ModalProvider />);
  await act(() =>
    askForValue({
      title: '作废',
      label: '原因',
      required: '请输入作废原因',
      failure: 'toast',
      check: value => (value.length < 3 ? '太短' : undefined),
      send,
      take,
    }),
  );
  const confirm = () => userEvent.press(screen.getByText('确定'));
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('原因'), text);

  // Blanks are trimmed away, so this counts as nothing entered, and `required` speaks before
  // `check` does.
  await type('  ');
  await confirm();
  expect(screen.getByRole('alert')).toHaveTextContent('请输入作废原因');
  // One character passes `required` but is shorter than the three that `check` wants.
  await type('错');
  await confirm();
  expect(screen.getByRole('alert')).toHaveTextContent('太短');
  expect(send).not.toHaveBeenCalled();

  await type(' 数量录错 ');
  // The value differs from the initial one, so cancelling asks first instead of closing.
  await userEvent.press(screen.getByText('取消'));
  expect(alert).toHaveBeenCalledTimes(1);
  await confirm();
  await screen.findByText('库存不足');
  // The field keeps the blanks as typed, although the value was sent without them.
  expect(screen.getByLabelText('原因')).toHaveDisplayValue(' 数量录错 ');
  expect(take).not.toHaveBeenCalled();

  send.mockResolvedValueOnce(undefined);
  await confirm();
  await waitFor(() => expect(take).toHaveBeenCalledWith('数量录错'));
  // Two equal calls show that the refused attempts before never reached the server, and that the
  // retry sent the same trimmed value.
  expect(send.mock.calls).toEqual([['数量录错'], ['数量录错']]);
});

test('a price is typed on the keys for numbers', async () => {
  await render(<ModalProvider />);
  await act(() => askForValue({ title: '单价', label: '单价', kind: 'number' }));
  // The question names no `keyboardType`; the kind alone has to bring it.
  expect(screen.getByLabelText('单价').props.keyboardType).toBe('decimal-pad');
});
