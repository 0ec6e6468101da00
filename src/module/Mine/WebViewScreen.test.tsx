/*
 * Checks which addresses `WebViewScreen` lets through and when its loading cover is shown. The web
 * view is replaced by a mock that draws nothing; `open` renders the screen in a real navigator and
 * returns the props that the mock received, so the tests can call its handlers as the web view
 * would.
 */
import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { WebView } from 'react-native-webview';
import { WebViewScreen } from './WebViewScreen';

jest.mock('react-native-webview', () => ({ WebView: jest.fn(() => null) }));

type Request = Parameters<NonNullable<ComponentProps<typeof WebView>['onShouldStartLoadWithRequest']>>[0];

async function open(url: string) {
  // Drops the calls of earlier openings; otherwise a refused address would return the props of the
  // page before it.
  jest.mocked(WebView).mockClear();
  const Navigation = createStaticNavigation(
    createNativeStackNavigator({
      screenOptions: { headerShown: false },
      screens: { WebView: { screen: WebViewScreen, initialParams: { url, title: 'Terms' } } },
    }),
  );
  await render(<Navigation />);
  // Undefined when no web view was drawn, which is how a refused address shows.
  return jest.mocked(WebView).mock.lastCall?.[0] as ComponentProps<typeof WebView> | undefined;
}

test.each<[string, boolean]>([
  ['https://example.com/terms', true],
  ['HTTP://example.com', true],
  ['javascript:alert(1)', false],
  ['file:///data/secrets', false],
  ['intent://pay#Intent;scheme=bank;end', false],
  ['tel:110', false],
  ['', false],
])('%s opens: %s', async (url, opens) => {
  // Each address is tried twice: first as the one the screen is opened with, then as one that an
  // already open page wants to go to. 'tel:110' has to fail both ways.
  expect(!!(await open(url))).toBe(opens);
  const page = await open('https://example.com');
  expect(page?.onShouldStartLoadWithRequest?.({ url } as Request)).toBe(opens);
  // Otherwise the system would be asked to open what the page may not.
  expect(page?.originWhitelist).toEqual(['*']);
});

test('each page is covered until its load has ended', async () => {
  // Finds the cover by the Chinese text of its label, so the test depends on that language and
  // wording.
  const isCovered = () => !!screen.queryByLabelText('加载中…');
  const page = await open('https://example.com');
  expect(isCovered()).toBe(true);
  await act(() => page?.onLoadEnd?.({} as never));
  expect(isCovered()).toBe(false);
  await act(() => page?.onLoadStart?.({} as never));
  expect(isCovered()).toBe(true);
});
