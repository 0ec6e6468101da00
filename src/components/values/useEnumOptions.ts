import { autorun } from 'mobx';
import { useEffect, useState } from 'react';
import { CorePlatformApi } from '@/api/CorePlatformApi';
import { ProductCenterApi } from '@/api/ProductCenterApi';
import { useIsInFront } from '@/app/navigation/useNavigation';
import { ofSession } from '@/app/ofSession';
import { container } from '@/app/storeContainer';
import { WordList } from './WordList';

const enumerations = ofSession(() => new Map<string, WordList>());

/** A server-side code list, such as "PurchaseOrderStatus". All screens of a session share it. */
export function enumWords(name: string): WordList {
  const ask = async () => (name ? container.resolve(ProductCenterApi).getEnumOptions(name) : []);
  const words = enumerations().get(name) ?? new WordList(ask);
  enumerations().set(name, words);
  return words;
}

/** A list of the platform's dictionary, such as the units of accessories. Each screen holds its own. */
export const dictWords = (typeid: number) =>
  new WordList(async () => {
    const page = await container.resolve(CorePlatformApi).listDict({ typeid, pageNo: 1, pageSize: 1000 });
    return page.rows.map(({ sid, name }) => ({ value: sid, label: name }));
  });

/** The options of a list; empty until they have arrived. Each return to the screen makes up for a failure. */
export function useWords(words: WordList) {
  const [options, setOptions] = useState(words.options);
  const isInFront = useIsInFront();
  useEffect(() => {
    if (isInFront) words.load().catch(() => {});
  }, [words, isInFront]);
  useEffect(() => autorun(() => setOptions(words.options)), [words]);
  return options;
}

export const useEnumOptions = (name: string) => useWords(enumWords(name));

/** Gives the word for a value of a code list: `word(order.status, '草稿')` reads 草稿 until the server's came. */
export function useEnumWord(name: string) {
  const words = enumWords(name);
  useWords(words);
  return (value: unknown, own?: string) => words.wordFor(value, own);
}
