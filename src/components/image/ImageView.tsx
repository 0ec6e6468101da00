import type { ReactNode } from 'react';
import { type ImageStyle, Pressable, type StyleProp } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Toast } from '@/components/message/Toast';
import { SourcePicture } from '@/platform/picture';
import type { ImageUrlItem } from './captions';
import { usePictureSource } from './Picture';
import { saveImageAndTell } from './saveImageToAlbum';

type Props = {
  url: ImageUrlItem[];
  /** Which of the pictures is shown. */
  showIndex?: number;
  /** Leaves every touch to the card or row around the picture. */
  disableBrowser?: boolean;
  /** Shown when there is no picture. */
  placeholder?: ReactNode;
  resizeMode?: 'cover' | 'contain';
  style?: StyleProp<ImageStyle>;
};

/** One of a record's pictures. A tap shows them all in full size, a long press saves this one. */
export function ImageView({
  url,
  showIndex = 0,
  disableBrowser,
  placeholder,
  resizeMode = 'cover',
  style,
}: Props) {
  const { t } = useI18n();
  const item = url[showIndex];
  const { uri, onError } = usePictureSource(
    (item?.uris ?? [item?.uri]).filter(source => source !== undefined),
  );
  // What stands for a picture leaves touches to the card or row around it.
  if (!uri) return placeholder;
  const picture = <SourcePicture uri={uri} fit={resizeMode} style={style} onError={onError} />;
  if (disableBrowser) return picture;

  const browse = () =>
    import('./ImageBrowser').then(
      ({ showImageBrowser }) => showImageBrowser(url, showIndex),
      () => Toast.fail(t('common.loadFailed')),
    );
  return (
    <Pressable
      role="button"
      aria-label={t('picture')}
      delayLongPress={500}
      onPress={browse}
      onLongPress={() => saveImageAndTell(item.org ?? item.uri)}
    >
      {picture}
    </Pressable>
  );
}
