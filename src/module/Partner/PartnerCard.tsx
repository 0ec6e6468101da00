import { StyleSheet, Text } from 'react-native';
import type { PartnerFields } from '@/api/records';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { StatusCard, type StatusCardProps } from '@/components/statusList/StatusCard';

type Props = Omit<StatusCardProps, 'title' | 'children'> & {
  partner: PartnerFields;
  code?: string;
  /** What the partner does, in words as far as that is known. */
  kinds: (string | undefined)[];
};

/** A supplier or a factory in its list: who it is, and how to reach it. */
export function PartnerCard({ partner, code, kinds, ...card }: Props) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { contactName, contactPhone, address } = partner;
  return (
    <StatusCard {...card} title={code || String(partner.id)}>
      <Text style={styles.fact}>
        {[kinds.filter(Boolean).join(' / ') || '-', contactName].filter(Boolean).join(' · ')}
      </Text>
      {!!contactPhone && <Text style={styles.fact}>{`${t('terms.phone')} ${contactPhone}`}</Text>}
      {!!address && (
        <Text numberOfLines={2} style={styles.fact}>
          {`${t('terms.address')} ${address}`}
        </Text>
      )}
    </StatusCard>
  );
}

const createStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({ fact: { ...text.sm, color: colors.textSecondary } });
