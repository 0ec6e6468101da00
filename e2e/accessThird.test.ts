import { walkEveryThird } from './support/enlargedText.ts';

walkEveryThird(2);
