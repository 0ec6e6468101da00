import { StyleSheet } from 'react-native';
import type { WorkOrder } from '@/api/WorkOrderApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Icon } from '@/components/basic/Icon';
import { fromZvDocCaptions } from '@/components/image/captions';
import { ImageView } from '@/components/image/ImageView';
import { PlaceholderImage } from '@/components/image/PlaceholderImage';
import * as Light from '@/platform/lightViews';

/** One work order of a worker. */
export function InHandRow({ work, onPress }: { work: WorkOrder; onPress: () => void }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { styleCode, styleName, processName, colorName, sizeName, planQty, ticketCode, packageNo } = work;
  return (
    <Light.Touch onPress={onPress} style={styles.row}>
      <ImageView
        url={fromZvDocCaptions(work.zvDocCaptions, 'centerDocIds')}
        placeholder={<PlaceholderImage size={56} style={styles.picture} />}
        style={styles.picture}
      />
      <Light.View style={styles.facts}>
        <Light.Touch role="link" onPress={onPress} style={styles.style}>
          <Light.Text numberOfLines={1} style={styles.styleName}>
            {[styleCode || '-', styleName].filter(Boolean).join(' ')}
          </Light.Text>
        </Light.Touch>
        <Light.Text style={styles.goods}>
          {[processName, `${colorName || '-'} / ${sizeName || '-'}`, `${planQty ?? 0}件`]
            .filter(Boolean)
            .join(' · ')}
        </Light.Text>
        <Light.Text
          style={styles.fact}
        >{`菲票 ${ticketCode || '-'}${packageNo ? `  包 ${packageNo}` : ''}`}</Light.Text>
        <Light.Text style={styles.fact}>{`领工 ${work.receiveTime?.slice(0, 19) || '-'}`}</Light.Text>
      </Light.View>
      <Icon name="chevron-right" size={16} color={colors.textTertiary} />
    </Light.Touch>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    picture: { width: 56, height: 78, borderRadius: radius.md, backgroundColor: colors.bgPage },
    facts: { flex: 1 },
    // As high as a finger without parting the lines.
    style: { minHeight: 44, marginVertical: -12, justifyContent: 'center' },
    styleName: { ...text.md, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    goods: { ...text.md, color: colors.textPrimary },
    fact: { ...text.sm, color: colors.textSecondary },
  });
