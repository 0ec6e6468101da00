import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { fileSize } from './sendFile';

export interface ImageLimits {
  maxWidth: number;
  maxHeight: number;
  /** From 0 to 1. */
  quality: number;
}

/** A JPEG copy of the image that is no larger than allowed; small images keep their measures. */
export async function resizeImage(path: string, { maxWidth, maxHeight, quality }: ImageLimits) {
  const context = ImageManipulator.manipulate(path);
  const { width, height } = await context.renderAsync();
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  if (scale < 1) context.resize({ width: Math.round(width * scale) });
  const image = await context.renderAsync();
  const { uri } = await image.saveAsync({ compress: quality, format: SaveFormat.JPEG });
  return { path: uri, size: await fileSize(uri) };
}
