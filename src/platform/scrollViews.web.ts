import { ScrollView } from 'react-native';

/** Firefox makes whatever scrolls a stop of the Tab key, others only what has no stop of its own. */
export const noStop = navigator.userAgent.includes('Firefox') ? { tabIndex: -1 as const } : {};

type Parts = { render: (props: object, ref: null) => { type: { defaultProps?: object } } };

/** Also for those inside of lists. */
export function setUpScrollViews() {
  // Only classes still have default properties: this one is what the toolkit's scroll view draws.
  const { type } = (ScrollView as unknown as Parts).render({}, null);
  type.defaultProps = { ...type.defaultProps, ...noStop };
}
