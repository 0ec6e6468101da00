import { Linking } from 'react-native';
import { t } from '@/app/i18n/i18n';
import { showActionSheetWithOptions } from '@/components/overlay/showActionSheetWithOptions';
import { alert } from '@/platform/alert';
import { choosePictures, mayUseCamera, takePhoto } from '@/platform/imagePicker';
import { errorText } from '@/services/http';

async function photograph() {
  if (await mayUseCamera()) return takePhoto();
  alert(t('imageUpload.unableToUseCamera'), t('imageUpload.settingAllowCamera'), [
    { text: t('common.cancel'), style: 'cancel' },
    { text: t('imageUpload.goToSetting'), onPress: () => Linking.openSettings() },
  ]);
  return [];
}

/** Lets the user take or choose pictures, no more than `count`. */
export function pickImages(count: number, onPick: (uris: string[]) => void) {
  const sources = [
    { name: t('imageUpload.photograph'), failed: t('imageUpload.unableToUseCamera'), pick: photograph },
    {
      name: t('imageUpload.selectFromAlbum'),
      failed: t('imageUpload.unableToUsePhotoAlbum'),
      pick: () => choosePictures(count),
    },
  ];
  showActionSheetWithOptions(
    {
      title: t('common.pleaseSelect'),
      options: sources.map(({ name }) => name),
      cancelText: t('common.cancel'),
    },
    async index => {
      const { pick, failed } = sources[index];
      try {
        onPick(await pick());
      } catch (error) {
        alert(failed, errorText(error));
      }
    },
  );
}
