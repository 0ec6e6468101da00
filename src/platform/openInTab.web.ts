/** Some pages refuse to be shown in the frame of another. The new tab learns nothing of this one. */
export const openInTab = (url: string) => {
  window.open(url, '_blank', 'noopener,noreferrer');
};
