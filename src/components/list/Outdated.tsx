import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { PagedList } from './PagedList';

type Props = {
  list: Pick<PagedList<unknown>, 'isOutdated'>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Pales what still answers the question before, while the answer to a newer one is on its way. */
export const Outdated = observer(({ list, style, children }: Props) => (
  <View style={[style, list.isOutdated && styles.pale]}>{children}</View>
));

const styles = StyleSheet.create({ pale: { opacity: 0.5 } });
