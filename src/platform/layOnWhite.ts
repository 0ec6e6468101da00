import type { ImageRef } from 'expo-image-manipulator';

/** Phones offer no way to lay a ground under a picture. */
export const layOnWhite = (_image: ImageRef) => {};
