import { File, Paths } from 'expo-file-system';
import { requestPermissionsAsync, saveToLibraryAsync } from 'expo-media-library/legacy';

/** Asks only for the right to add pictures, and only where the system wants to be asked. */
export const mayAddToAlbum = async () => (await requestPermissionsAsync(true)).granted;

export async function addToAlbum(picture: Uint8Array<ArrayBuffer>, name: string) {
  const file = new File(Paths.cache, name);
  await file.write(picture);
  await saveToLibraryAsync(file.uri);
}
