import { shownToast, Toast } from '@/components/Toast';

/** Blocks the screen until the returned function is called; a toast that came after it stays. */
export function showBusy(text: string): () => void {
  Toast.loading(text);
  const own = shownToast.get();
  return () => {
    if (shownToast.get() === own) Toast.dismiss();
  };
}
