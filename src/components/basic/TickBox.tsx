import { StyleSheet, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Icon } from './Icon';

/** Whether a row is ticked; "mixed" for one that stands for several, of which some are. */
type Tick = boolean | 'mixed';

/** Shows whether a row is ticked; the row takes the press and tells its state. */
export function TickBox({ isTicked }: { isTicked: Tick }) {
  const styles = useStyles(createStyles);
  return (
    <View style={[styles.box, !!isTicked && styles.ticked]}>
      {isTicked === 'mixed' ? (
        <View style={styles.some} />
      ) : (
        isTicked && <Icon name="check" size={14} color="white" />
      )}
    </View>
  );
}

const createStyles = ({ colors, radius }: AppTheme) =>
  StyleSheet.create({
    box: {
      width: 20,
      height: 20,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.sm,
    },
    ticked: { borderColor: colors.primary, backgroundColor: colors.primary },
    some: { width: 10, height: 2, borderRadius: 1, backgroundColor: 'white' },
  });
