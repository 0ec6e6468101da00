import { shownToast, Toast } from '@/components/message/Toast';

/** Blocks the screen until `end` is called; a toast that came after it stays. */
export function showBusy(text: string) {
  const cover = (words: string) => {
    Toast.loading(words);
    return shownToast.get();
  };
  let own = cover(text);
  return {
    /** Tells how far it is. */
    say: (words: string) => {
      if (shownToast.get() === own) own = cover(words);
    },
    end: () => {
      if (shownToast.get() === own) Toast.dismiss();
    },
  };
}
