import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { DocOwner } from '@/api/DocApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { useReadOnly } from '@/components/form/ReadOnly';
import { ImageUploads } from './ImageUploads';
import { pickImages } from './pickImages';
import { UploadCell } from './UploadCell';
import { type ImageUploadItem, idsOf, idsOfDone, type StoredImages } from './uploadItems';

export type ImageUploadProps = StoredImages &
  Partial<DocOwner> & {
    /**
     * Told after every change of the ids of the finished pictures, joined by ",", and of all pictures.
     * Nothing is saved while `isUploading(items)`.
     */
    onChange?: (ids: string, items: ImageUploadItem[]) => void;
    maxCount?: number;
    disabled?: boolean;
    numberOfCol?: number;
    itemMargin?: number;
    /** What picked pictures are scaled down to, and their quality from 0 to 1. */
    maxWidth?: number;
    maxHeight?: number;
    quality?: number;
  };

/** A form field for several pictures. Each is sent to the document server as soon as it is picked. */
export const ImageUpload = observer((props: ImageUploadProps) => {
  const { onChange, maxCount = 5, numberOfCol = 4, itemMargin = 15 } = props;
  const isReadOnly = useReadOnly();
  const disabled = props.disabled || isReadOnly;
  const { maxWidth = 1080, maxHeight = 1920, quality = 0.8 } = props;
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const [uploads] = useState(() => new ImageUploads(props, props, { maxWidth, maxHeight, quality }));
  const [width, setWidth] = useState(0);
  const report = useRef(onChange);

  useLayoutEffect(() => {
    report.current = onChange;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other ids make other pictures, nothing else does
  useLayoutEffect(() => uploads.follow(props), [idsOf(props.value).join(',')]);
  useEffect(() => {
    const stop = reaction(
      () => uploads.items,
      items => report.current?.(idsOfDone(items), items),
      { fireImmediately: uploads.items.length > 0 },
    );
    return () => {
      stop();
      uploads.close();
    };
  }, [uploads]);

  const size = Math.floor((width - itemMargin * (numberOfCol - 1)) / numberOfCol);
  const room = maxCount - uploads.items.length;
  const pick = () => pickImages(room, uris => uploads.add(uris));
  return (
    <View
      style={[styles.grid, { gap: itemMargin }]}
      onLayout={({ nativeEvent }) => setWidth(Math.floor(nativeEvent.layout.width) || width)}
    >
      {width > 0 &&
        uploads.items.map((item, position) => (
          <UploadCell
            key={item.key}
            items={uploads.items}
            position={position}
            size={size}
            onRetry={disabled ? undefined : () => uploads.retry(item)}
            onRemove={disabled ? undefined : () => uploads.remove(item.key)}
          />
        ))}
      {width > 0 && room > 0 && !isReadOnly && (
        <Touch
          aria-label={t('common.add')}
          disabled={disabled}
          onPress={pick}
          style={[styles.add, { width: size, height: size }]}
        >
          <Text style={styles.plus}>+</Text>
        </Touch>
      )}
    </View>
  );
});

const createStyles = ({ colors, fonts, radius }: AppTheme) =>
  StyleSheet.create({
    grid: { flexDirection: 'row', flexWrap: 'wrap' },
    add: {
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderStyle: 'dashed',
      borderColor: colors.border,
      borderRadius: radius.md,
    },
    plus: { fontSize: fonts.display, color: colors.textTertiary },
  });
