import { Platform, ScrollView } from 'react-native';

type Parts = (props: object) => { type: { defaultProps?: object } };

/** A tap on the status bar leaves every scroll view where it is, also those inside of lists. */
export function setUpScrollViews() {
  if (Platform.OS !== 'ios') return;
  // Only classes still have default properties: this one is what the toolkit's scroll view draws.
  const { type } = (ScrollView as unknown as Parts)({});
  type.defaultProps = { ...type.defaultProps, scrollsToTop: false };
}
