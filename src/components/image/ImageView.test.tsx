import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Pressable, Text } from 'react-native';
import type { PictureProps } from '@/platform/picture';
import { ImageView } from './ImageView';

jest.mock('@/platform/picture', () => ({
  SourcePicture: ({ uri, onError }: PictureProps) => {
    const { Text: Sample } = jest.requireActual<typeof import('react-native')>('react-native');
    return <Sample onPress={onError}>{uri}</Sample>;
  },
}));

afterEach(() => jest.useRealTimers());

test('a picture that failed leaves touches to its card, and is tried again', async () => {
  jest.useFakeTimers();
  const openCard = jest.fn();
  await render(
    <Pressable onPress={openCard}>
      <ImageView url={[{ uris: ['a', 'b'], org: 'c' }]} placeholder={<Text>none</Text>} />
    </Pressable>,
  );
  for (const uri of ['a', 'b']) await fireEvent.press(screen.getByText(uri));
  expect(screen.queryByRole('button', { name: '图片' })).toBeNull();
  await fireEvent.press(screen.getByText('none'));
  expect(openCard).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTime(5000));
  expect(screen.getByText('a')).toBeOnTheScreen();
});
