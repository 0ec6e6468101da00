import { fetch } from 'expo/fetch';
import { t } from '@/app/i18n/i18n';
import { Toast } from '@/components/message/Toast';
import { addToAlbum, mayAddToAlbum } from '@/platform/album';

type SaveImageResult =
  | { ok: true }
  | { ok: false; reason: 'PERMISSION_DENIED' | 'DOWNLOAD_FAILED' | 'SAVE_FAILED'; message?: string };

function reasonOf(message: string) {
  if (/denied|permission|授权|PHPhotosError|access/i.test(message)) return 'PERMISSION_DENIED';
  return /download|http|network/i.test(message) ? 'DOWNLOAD_FAILED' : 'SAVE_FAILED';
}

const extensionOf = (url: string) => (/\.([a-z\d]+)$/i.exec(url.split('?')[0])?.[1] ?? 'jpg').toLowerCase();

/** Never throws. */
export async function saveImageToAlbum(url: string | undefined): Promise<SaveImageResult> {
  if (!url) return { ok: false, reason: 'SAVE_FAILED', message: 'empty url' };
  try {
    if (!(await mayAddToAlbum())) return { ok: false, reason: 'PERMISSION_DENIED' };
    const response = await fetch(url);
    if (!response.ok) throw new Error(`download HTTP ${response.status}`);
    await addToAlbum(new Uint8Array(await response.arrayBuffer()), `save-${Date.now()}.${extensionOf(url)}`);
    return { ok: true };
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error ?? '');
    return { ok: false, reason: reasonOf(message), message };
  }
}

/** Saves a picture and tells the user how it went. */
export async function saveImageAndTell(url: string | undefined) {
  const result = await saveImageToAlbum(url);
  if (result.ok) return Toast.success(t('imageBrowser.saveSuccess'));
  const isDenied = result.reason === 'PERMISSION_DENIED';
  const text = t(isDenied ? 'imageBrowser.permissionDenied' : 'imageBrowser.saveFailed');
  Toast.fail(result.message ? `${text}: ${result.message}` : text);
}
