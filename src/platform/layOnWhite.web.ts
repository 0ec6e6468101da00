import type { ImageRef } from 'expo-image-manipulator';

/** What is transparent in a picture, as around garments that were cut out, would be black in a JPEG. */
export function layOnWhite(image: ImageRef) {
  // Its type leaves out what a browser has drawn it on.
  const { canvas } = image as ImageRef & { canvas: HTMLCanvasElement };
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  context.globalCompositeOperation = 'destination-over';
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, canvas.width, canvas.height);
}
