import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

type Props<Key extends string> = { selected: Key; render: (key: Key) => ReactNode };

/** What stands under tabs: drawn when its tab is first chosen, and kept from then on with all that was done in it. */
export function TabPanes<Key extends string>({ selected, render }: Props<Key>) {
  const [seen, setSeen] = useState<Key[]>([selected]);
  if (!seen.includes(selected)) setSeen([...seen, selected]);
  return seen.map(key => (
    <View key={key} style={key === selected ? styles.shown : styles.hidden} aria-hidden={key !== selected}>
      {render(key)}
    </View>
  ));
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });
