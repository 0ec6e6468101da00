import { StyleSheet } from 'react-native';
import { Button } from '@/components/basic/Button';

/** Stands beside the title of a card, as high as a finger without making the title higher. */
export const TitleButton = (props: { label: string; onPress: () => void }) => (
  <Button kind="text" {...props} style={styles.button} />
);

const styles = StyleSheet.create({ button: { marginVertical: -12, marginRight: -16 } });
