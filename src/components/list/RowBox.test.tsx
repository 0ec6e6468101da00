import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { PagedGridView } from './PagedGridView';
import { PagedList } from './PagedList';
import { PagedListView } from './PagedListView';
import { RowBox } from './RowBox';
import { RowPlaces } from './RowPlaces';

/** What a phone asks the box around a text when a finger comes down there: whether it keeps the touch for itself. */
function touch(text: string) {
  let view = screen.getByText(text).parent;
  while (view && !view.props.onStartShouldSetResponderCapture) view = view.parent;
  return view?.props.onStartShouldSetResponderCapture();
}

let drawings = 0;

function Device({ id }: { id: string }) {
  const [drawing] = useState(() => ++drawings);
  return <Text>{`Device ${id}, drawing ${drawing}`}</Text>;
}

test('a row that has just moved up takes no tap for half a second', async () => {
  const rows = [1, 2, 3].map(id => ({ id }));
  const list = new PagedList(async () => ({ rows, total: 3 }));
  await render(<PagedListView list={list} renderItem={({ id }) => <Text>{`Order ${id}`}</Text>} />);
  await screen.findByText('Order 1');
  expect(touch('Order 2')).toBe(false);

  await act(async () => list.remove(1));
  expect(touch('Order 2')).toBe(true);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 500);
  expect(touch('Order 2')).toBe(false);

  // Whoever asks for other rows expects them to move.
  rows.splice(0, 2);
  await act(() => list.refresh());
  expect(touch('Order 3')).toBe(false);
  clock.mockRestore();
});

test('what is read on takes taps at once, also where it goes on a row that was not full', async () => {
  const place = { top: 0, bottom: 100 } as DOMRect;
  const views = jest.spyOn(View.prototype, 'getBoundingClientRect' as never).mockReturnValue(place as never);
  const rows = [1, 2, 3, 4].map(id => ({ id }));
  const list = new PagedList(
    async ({ pageNo }) => ({ rows: rows.slice(pageNo * 2 - 2, pageNo * 2), total: 4 }),
    {
      pageSize: 2,
      keeps: () => true,
    },
  );
  await render(<PagedGridView list={list} renderItem={({ id }) => <Text>{`Order ${id}`}</Text>} />);
  await screen.findByText('Order 2');
  await act(() => list.loadMore());
  expect(touch('Order 3')).toBe(false);
  views.mockRestore();
});

test('a press that begins on one row ends on no other that its views are used for', async () => {
  const places = new RowPlaces();
  const row = (id: string) => (
    <RowBox id={id} places={places}>
      <Device id={id} />
    </RowBox>
  );
  await render(row('1'));
  await screen.rerender(row('2'));
  touch('Device 2, drawing 1');
  await screen.rerender(row('2'));
  expect(screen.getByText('Device 2, drawing 1')).toBeOnTheScreen();
  await screen.rerender(row('3'));
  expect(screen.getByText('Device 3, drawing 2')).toBeOnTheScreen();
  await screen.rerender(row('4'));
  expect(screen.getByText('Device 4, drawing 2')).toBeOnTheScreen();
});
