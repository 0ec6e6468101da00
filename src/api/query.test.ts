import { codeOrName } from './query';

test.each([
  ['  ', {}],
  [' K-021 ', { codeLike: 'K-021' }],
  ['四合扣', { nameLike: '四合扣' }],
  ['15mm扣', { nameLike: '15mm扣' }],
  ['ボタン', { codeLike: 'ボタン' }],
])('"%s" is searched for as %j', (keyword, query) => expect(codeOrName(keyword)).toEqual(query));
