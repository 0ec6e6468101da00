import { StyleSheet, View } from 'react-native';
import { type Target, useNavigation } from '@/app/navigation/useNavigation';
import { useTheme } from '@/app/theme/useTheme';
import type { IconName } from './Icon';
import { Tile } from './Tile';
import type { Tint } from './TintedIcon';

/** A way into another screen. */
export type Entry = { label: string; icon: IconName; tint: Tint; opens: Target };

/** Ways into other screens, four in a row. */
export function Tiles({ entries }: { entries: Entry[] }) {
  const { navigate } = useNavigation();
  const { spacing } = useTheme();
  return (
    <View style={[styles.tiles, { padding: spacing.sm }]}>
      {entries.map(({ label, icon, tint, opens }) => (
        <Tile key={label} label={label} icon={icon} tint={tint} onPress={() => navigate(...opens)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ tiles: { flexDirection: 'row', flexWrap: 'wrap' } });
