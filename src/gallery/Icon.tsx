import { StyleSheet, Text, View } from 'react-native';
import { useTheme } from '@/app/theme/useTheme';
import { Icon, type IconName } from '@/components/basic/Icon';
import { IconText } from '@/components/basic/IconText';
import { iconPaths } from '@/components/basic/iconPaths';
import { Shelf } from './Shelf';

export function IconPieces() {
  const { colors, text } = useTheme();
  const hint = 'BOM 快照：下单时冻结，后续款号 BOM 变更不影响本单 Frozen when the order is placed';
  return (
    <Shelf>
      <IconText icon="info" text={hint} style={{ ...text.sm, color: colors.textWarning }} />
      <View style={styles.grid}>
        {(Object.keys(iconPaths) as IconName[]).map(name => (
          <View key={name} style={styles.cell}>
            <Icon name={name} />
            <Text style={{ color: colors.textSecondary, fontSize: 10 }}>{name}</Text>
          </View>
        ))}
      </View>
    </Shelf>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '25%', alignItems: 'center', gap: 4, paddingVertical: 12 },
});
