const palette = ['#1677FF', '#52C41A', '#FA8C16', '#722ED1', '#EB2F96', '#13C2C2', '#2F54EB', '#FAAD14'];

/** One of eight colours, always the same for the same text, by which people are told apart. */
export function avatarColor(text: string) {
  let hash = 0;
  for (let at = 0; at < text.length; at++) hash = (Math.imul(hash, 31) + text.charCodeAt(at)) >>> 0;
  return palette[hash % palette.length];
}
