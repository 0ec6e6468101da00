import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';

export const mayUseCamera = async () => (await requestCameraPermissionsAsync()).granted;

/** Local addresses of what the user photographed; none when they changed their mind. */
export const takePhoto = async () => ((await launchCameraAsync()).assets ?? []).map(({ uri }) => uri);

/** The system's own picker shows the album, so that the app needs no right to it. */
export async function choosePictures(limit: number) {
  const { assets } = await launchImageLibraryAsync({ allowsMultipleSelection: true, selectionLimit: limit });
  // An Android without a picker for photos knows no limit.
  return (assets ?? []).slice(0, limit).map(({ uri }) => uri);
}
