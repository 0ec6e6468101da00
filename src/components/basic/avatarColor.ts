const people = ['#1677FF', '#52C41A', '#FA8C16', '#722ED1', '#EB2F96', '#13C2C2', '#2F54EB', '#FAAD14'];

/** One of the colours, always the same for the same text, by which people or styles are told apart. */
export function avatarColor(text: string, palette: readonly string[] = people) {
  let hash = 0;
  for (let at = 0; at < text.length; at++) hash = (Math.imul(hash, 31) + text.charCodeAt(at)) >>> 0;
  return palette[hash % palette.length];
}
