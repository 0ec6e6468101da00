import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useTheme } from '@/app/theme/useTheme';
import { StatusTag } from '@/components/basic/StatusTag';
import { SwipeableActionCard } from '@/components/form/SwipeableActionCard';
import type { ImageUrlItem } from '@/components/image/captions';
import { Thumbnail } from '@/components/image/Thumbnail';
import { RecordCard } from '@/components/record/RecordCard';

export type StatusCardProps = {
  id: number;
  title: string;
  name?: string;
  /** Records of kinds without pictures leave them out. */
  pictures?: ImageUrlItem[];
  isEnabled: boolean;
  onPress: () => void;
  /** Disables an enabled record and the other way round; without it the card cannot be swiped. */
  onSwitchOver?: () => void;
  /** Stands under the name. */
  children?: ReactNode;
};

/** A master record in a list; a swipe to the left uncovers its change of status. */
export function StatusCard({ id, name, pictures, isEnabled, onSwitchOver, ...record }: StatusCardProps) {
  const { colors, spacing } = useTheme();
  const { t } = useI18n();
  const card = (
    <RecordCard
      {...record}
      name={name || '-'}
      picture={pictures && <Thumbnail size={72} pictures={pictures} />}
      tag={
        <StatusTag
          tone={isEnabled ? 'success' : 'neutral'}
          label={t(isEnabled ? 'terms.enabled' : 'terms.disabled')}
          dot
        />
      }
      style={[styles.card, !isEnabled && styles.disabled]}
    />
  );
  return (
    <View style={{ marginHorizontal: spacing.base }}>
      {onSwitchOver ? (
        <SwipeableActionCard
          recordId={id}
          actionLabel={t(isEnabled ? 'common.disable' : 'common.enable')}
          actionColor={isEnabled ? colors.danger : colors.primary}
          marginBottom={spacing.md}
          onAction={onSwitchOver}
        >
          {card}
        </SwipeableActionCard>
      ) : (
        card
      )}
    </View>
  );
}

const styles = StyleSheet.create({ card: { marginHorizontal: 0 }, disabled: { opacity: 0.6 } });
