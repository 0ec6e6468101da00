import { StyleSheet } from 'react-native';
import type { WorkOrder } from '@/api/WorkOrderApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { fromZvDocCaptions } from '@/components/image/captions';
import { ImageView } from '@/components/image/ImageView';
import { PlaceholderImage } from '@/components/image/PlaceholderImage';
import * as Light from '@/platform/lightViews';
import { workOrderColor } from './workOrderColor';

type Props = {
  work: WorkOrder;
  status: string;
  /** Stands above the picture. */
  day?: string;
};

/** The style of a work order, with its status across the picture. */
export function WorkOrderPicture({ work, status, day }: Props) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <Light.View style={styles.frame}>
      <ImageView
        url={fromZvDocCaptions(work.zvDocCaptions, 'centerDocIds')}
        placeholder={
          <Light.View style={styles.placeholder}>
            <PlaceholderImage size={100} />
          </Light.View>
        }
        style={styles.picture}
      />
      {!!day && <Light.Text style={[styles.band, styles.day]}>{day}</Light.Text>}
      <Light.Text
        style={[styles.band, styles.status, { backgroundColor: colors[workOrderColor(work.status)] }]}
      >
        {status}
      </Light.Text>
    </Light.View>
  );
}

const createStyles = ({ colors, fontWeight, radius, text }: AppTheme) =>
  StyleSheet.create({
    frame: {
      position: 'relative',
      width: 100,
      height: 140,
      borderRadius: radius.md,
      backgroundColor: colors.bgPage,
      overflow: 'hidden',
    },
    picture: { width: 100, height: 140 },
    placeholder: { flex: 1, justifyContent: 'center' },
    band: {
      ...text.sm,
      position: 'absolute',
      left: 0,
      right: 0,
      paddingVertical: 2,
      textAlign: 'center',
      color: 'white',
      // Whoever taps a band means the picture.
      pointerEvents: 'none',
    },
    day: { top: 0, backgroundColor: 'rgba(0,0,0,0.5)' },
    status: { bottom: 0, fontWeight: fontWeight.semibold },
  });
