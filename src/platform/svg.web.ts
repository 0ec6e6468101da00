// Browsers draw vectors themselves.
export const Svg = 'svg';
export const Path = 'path';
