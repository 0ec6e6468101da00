import { WebView } from 'react-native-webview';
import { isWebAddress } from './webAddress';

export type WebPageProps = {
  url: string;
  /** Names the page for screen readers. */
  title: string;
  /** Called for the first page and for every page that the user goes on to; in the browser only `onEnd` is. */
  onStart: () => void;
  /** Called whether the page has come or not. */
  onEnd: () => void;
};

// Frames inside a page begin as one of these.
const isEmptyPage = (url: string) => url === 'about:blank' || url === 'about:srcdoc';

/** A page of the web. It can neither reach the app nor open other apps. */
export const WebPage = ({ url, onStart, onEnd }: WebPageProps) => (
  <WebView
    source={{ uri: url }}
    // Whatever this list leaves out is handed to the system, which may open another app for it.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={request => isWebAddress(request.url) || isEmptyPage(request.url)}
    onLoadStart={onStart}
    onLoadEnd={onEnd}
  />
);
