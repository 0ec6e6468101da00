import { render, screen } from '@testing-library/react-native';
import { FlatList, ScrollView } from 'react-native';
import { setUpScrollViews } from './scrollViews';

// The toolkit's stand-in for tests has no inner class.
jest.unmock('react-native/Libraries/Components/ScrollView/ScrollView');

test.each([
  ['a scroll view', <ScrollView key="0" testID="view" />, false],
  ['a list', <FlatList key="1" testID="view" data={[]} renderItem={() => null} />, false],
  ['a scroll view that asks for it', <ScrollView key="2" testID="view" scrollsToTop />, true],
])('a tap on the status bar and %s', async (_, view, scrollsToTop) => {
  setUpScrollViews();
  await render(view);
  expect(screen.getByTestId('view').props.scrollsToTop).toBe(scrollsToTop);
});
