export const mayAddToAlbum = async () => true;

/** A browser has no album: the picture goes where downloads go. */
export async function addToAlbum(picture: Uint8Array<ArrayBuffer>, name: string) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([picture]));
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 10_000);
}
