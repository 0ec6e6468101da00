import { walkEveryThird } from './support/enlargedText.ts';

await walkEveryThird(2);
