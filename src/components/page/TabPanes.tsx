import { type PropsWithChildren, type ReactNode, useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Refresh, RefreshPlace } from './RefreshButton';

type Props<Key extends string> = { selected: Key; render: (key: Key) => ReactNode };

/** What stands under tabs: drawn when its tab is first chosen, and kept from then on with all that was done in it. */
export function TabPanes<Key extends string>({ selected, render }: Props<Key>) {
  const [seen, setSeen] = useState<Key[]>([selected]);
  if (!seen.includes(selected)) setSeen([...seen, selected]);
  return seen.map(key => (
    <Pane key={key} isShown={key === selected}>
      {render(key)}
    </Pane>
  ));
}

function Pane({ isShown, children }: PropsWithChildren<{ isShown: boolean }>) {
  const offer = useContext(RefreshPlace);
  const [refresh, setRefresh] = useState<Refresh>();
  // The header's button is for what the user looks at.
  useEffect(() => {
    if (!isShown) return;
    offer(refresh);
    return () => offer();
  }, [isShown, refresh, offer]);
  return (
    <View style={isShown ? styles.shown : styles.hidden} aria-hidden={!isShown}>
      <RefreshPlace value={setRefresh}>{children}</RefreshPlace>
    </View>
  );
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });
