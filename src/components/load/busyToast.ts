import { shownToast, Toast } from '@/components/message/Toast';

type Options = {
  /** Leaves the way back open. */
  mayLeave?: boolean;
};

/** Blocks the screen until `end` is called; a toast that came after it stays. */
export function showBusy(text: string, { mayLeave }: Options = {}) {
  const cover = (words: string) => {
    Toast.loading(words, mayLeave);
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
