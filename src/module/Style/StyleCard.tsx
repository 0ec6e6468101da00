import { StyleSheet, Text, View } from 'react-native';
import type { Style } from '@/api/Style';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { formatDateOnly } from '@/components/date/format';
import { fromZvDocCaptions } from '@/components/image/captions';
import { StatusCard } from '@/components/statusList/StatusCard';
import { countComma } from './countComma';

type Props = { id: number; style: Style; isEnabled: boolean; onPress: () => void; onSwitchOver?: () => void };

export function StyleCard({ style, ...card }: Props) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { className, year, seasonName } = style;
  const season = [year, seasonName].filter(Boolean).join(' ');
  const colors = countComma(style.colorids) + t('styleList.card.colorUnit');
  const sizes = countComma(style.sizeids) + t('styleList.card.sizeUnit');
  const listed = formatDateOnly(style.marketdate, '');
  return (
    <StatusCard
      {...card}
      title={style.code || String(style.id)}
      name={style.name}
      pictures={fromZvDocCaptions(style.zvDocCaptions, 'centerDocIds')}
    >
      <Text numberOfLines={1} style={styles.fact}>
        {[className || t('styleList.card.categoryFallback'), season].filter(Boolean).join(' · ')}
      </Text>
      <View style={styles.footer}>
        <Text style={styles.fact}>{`${colors} · ${sizes}`}</Text>
        {!!listed && <Text style={styles.fact}>{`${t('styleList.card.createdAt')} ${listed}`}</Text>}
      </View>
    </StatusCard>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    fact: { ...text.sm, color: colors.textSecondary },
    footer: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
    },
  });
