import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Icon, type IconName } from '@/components/basic/Icon';
import { TEXT_TERTIARY_DIM } from './loginPalette';

/** What the app is used for, in three pictures. */
export function BottomTags() {
  const { t } = useI18n();
  const tags: [IconName, string][] = [
    ['scissors', t('login.brand.tagCut')],
    ['thread', t('login.brand.tagSew')],
    ['bag-plus', t('login.brand.tagStore')],
  ];
  return (
    <View style={styles.tags}>
      {tags.map(([icon, label]) => (
        <View key={icon} style={styles.tag}>
          <Icon name={icon} size={15} color="rgba(147,197,253,0.5)" />
          <Text style={styles.tagLabel}>{label}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 24 },
  tag: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tagLabel: { fontSize: 11, color: TEXT_TERTIARY_DIM },
});
