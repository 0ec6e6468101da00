/*
 * Drives the layer stack through `Modal`, the action sheet and `BottomSheetModal`, mostly with
 * `ModalProvider` mounted to draw it. Layers are named by single capital letters, so `shown()` can
 * read the stack from bottom to top, while `hidden` collects the names whose `onModalDidHidden`
 * ran. Both are needed, since a layer can also go without that callback.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Keyboard, Text } from 'react-native';
import { alert } from '@/platform/alert';
import { BottomSheetModal } from './BottomSheetModal';
import { layers, Modal, type ModalOptions } from './Modal';
import { ModalProvider } from './ModalProvider';
import { showActionSheetWithOptions } from './showActionSheetWithOptions';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

const hidden: string[] = [];
const show = (name: string, options: ModalOptions = {}) =>
  act(() => Modal.show(<Text>{name}</Text>, { onModalDidHidden: () => hidden.push(name), ...options }));
/**
 * Covered layers count as hidden elements, so they must be included. The pattern leaves out longer
 * texts such as `Screen` or a toast.
 */
const shown = () =>
  screen.queryAllByText(/^[A-Z]$/, { includeHiddenElements: true }).map(text => text.props.children);

beforeEach(() => {
  hidden.length = 0;
});
// `layers` belongs to the module, so what one test leaves open would still be there in the next.
afterEach(() => act(Modal.hideAll));

test('closing a layer closes what was opened from it, and nothing else', async () => {
  await render(<ModalProvider />);
  await show('A');
  const b = await show('B', { animation: true });
  await show('C');
  await act(() => b.hide());
  await waitFor(() => expect(shown()).toEqual(['A']));
  // Sorted, because B is animated and C is not, and the order in which they finish does not matter
  // here.
  expect(hidden.sort()).toEqual(['B', 'C']);

  // It is gone, and must not take the place of another.
  await act(() => b.hide());
  // Without the check in `hide()`, B's index would be -1 and `slice(-1)` would pick the last
  // layer, closing A.
  expect(shown()).toEqual(['A']);
});

test('the keyboard leaves for whatever opens: below it a first tap would only close it', async () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  // No provider is mounted: the keyboard is dismissed when the layer is shown, not when it is
  // drawn.
  await act(() => showActionSheetWithOptions({ options: ['A'] }, () => {}));
  expect(dismiss).toHaveBeenCalled();
});

test('a unique layer silently takes the place of one of its kind', async () => {
  await render(<ModalProvider />);
  await show('A', { modalType: 'update' });
  await show('B', { modalType: 'update', unique: true });
  expect(shown()).toEqual(['B']);
  await show('C', { modalType: 'other', unique: true });
  await show('D', { unique: true });
  // C stays beside B because their types differ, and D replaces nothing because it has no
  // `modalType`.
  expect(shown()).toEqual(['B', 'C', 'D']);
  await act(Modal.hideAll);
  expect(shown()).toEqual([]);
  // Neither being replaced nor `hideAll` runs `onModalDidHidden`.
  expect(hidden).toEqual([]);
});

test('a form is closed only when nothing is lost by it, and never while it is being sent', async () => {
  // A plain object will do, as `dismiss()` reads the form anew at each call.
  const form = { isTouched: true, submit: { isBusy: true } };
  await render(<ModalProvider />);
  const layer = await show('A', { form });
  await act(() => layer.dismiss());
  // The busy check comes before the question, so the touched form does not even lead to an alert.
  expect(alert).not.toHaveBeenCalled();

  form.submit.isBusy = false;
  // Cancel comes first, as it leaves the layer open for the second round.
  for (const [choice, left] of [
    ['cancel', ['A']],
    ['destructive', []],
  ] as const) {
    // Not awaited yet: it stays pending until a button is pressed. The alert has already been
    // called by then, so its third argument holds the buttons.
    const closing = layer.dismiss();
    const buttons = jest.mocked(alert).mock.lastCall?.[2] ?? [];
    await act(async () => {
      buttons.find(button => button.style === choice)?.onPress?.();
      await closing;
    });
    // `dismiss()` does not wait for the `hide()` it starts, so the layer may go a little later.
    await waitFor(() => expect(shown()).toEqual(left));
  }
});

const Broken = () => {
  throw new Error('no such field');
};

test('a layer that fails while it is drawn closes, and leaves the app alone', async () => {
  // React reports the error on the console even though a boundary catches it.
  jest.spyOn(console, 'error').mockImplementation();
  await render(
    <ModalProvider>
      <Text>Screen</Text>
    </ModalProvider>,
  );
  // `mustBeAnswered` stops only `dismiss()`; a failed layer is taken off with `remove()`.
  await act(() => Modal.show(<Broken />, { mustBeAnswered: true }));
  expect(layers).toHaveLength(0);
  expect(screen.getByText('Screen')).toBeOnTheScreen();
  expect(screen.getByText('加载失败')).toBeOnTheScreen();
});

test('a sheet that its owner holds shows what the owner draws now', async () => {
  const sheet = (text: string, open = true, temporarilyHidden = false) => (
    <ModalProvider>
      <Text>Screen</Text>
      <BottomSheetModal open={open} temporarilyHidden={temporarilyHidden} onClose={() => {}}>
        <Text>{text}</Text>
      </BottomSheetModal>
    </ModalProvider>
  );
  const { rerender } = await render(sheet('A'));
  await rerender(sheet('B'));
  expect(shown()).toEqual(['B']);
  // This query skips hidden elements, so null means that the screen is covered, not that it is
  // gone.
  expect(screen.queryByText('Screen')).toBeNull();
  await rerender(sheet('B', true, true));
  expect(screen.queryByText('Screen')).toBeOnTheScreen();
  // Out of sight but still in `layers`, so the screen below is free again.
  expect(screen.queryByText('B')).toBeNull();
  await rerender(sheet('B', false));
  await waitFor(() => expect(shown()).toEqual([]));
  // The owner keeps one Layer throughout, and opening again puts it back on the list with the new
  // content.
  await rerender(sheet('C'));
  expect(shown()).toEqual(['C']);
});
