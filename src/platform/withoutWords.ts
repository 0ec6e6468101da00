/** A refusal of the device has words for developers only; without them the app tells it in its own. */
export const withoutWords = <T>(asked: Promise<T>) =>
  asked.catch(cause => {
    throw new Error('', { cause });
  });
