import type { WebPageProps } from './webPage';

/** The frame counts as a site of its own: its scripts reach neither the app nor what it keeps in the browser. */
export const WebPage = ({ url, title, onEnd }: WebPageProps) => (
  <iframe
    src={url}
    title={title}
    sandbox="allow-scripts allow-forms"
    referrerPolicy="no-referrer"
    onLoad={onEnd}
    style={{ flex: 1, border: 0 }}
  />
);
