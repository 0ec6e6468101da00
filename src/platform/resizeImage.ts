import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { layOnWhite } from './layOnWhite';
import { fileSize } from './sendFile';

export interface ImageLimits {
  maxWidth: number;
  maxHeight: number;
  /** From 0 to 1. */
  quality: number;
}

/**
 * Whether a failure means that this device reads no such pictures, as browsers do with those of an iPhone. A phone
 * that fails doesn't tell: it may also be short of memory.
 */
export const isUnreadable = (error: unknown) =>
  (error as { code?: string }).code === 'ERR_IMAGE_MANIPULATOR_LOAD';

/** A JPEG copy of the image that is no larger than allowed; small images keep their measures. */
export async function resizeImage(path: string, { quality, ...size }: ImageLimits) {
  const image = await ImageManipulator.manipulate(path, size).renderAsync();
  layOnWhite(image);
  const { uri } = await image.saveAsync({ compress: quality, format: SaveFormat.JPEG });
  return { path: uri, size: await fileSize(uri) };
}
