import { fromZvDocCaptions, type ImageUrlItem } from './captions';

test.each<[string, Parameters<typeof fromZvDocCaptions>[0], ImageUrlItem[]]>([
  ['no captions', undefined, []],
  ['another field', { other: [{ org: ['a'] }] }, []],
  ['an empty size', { img: [{ h240: [], h360: ['b'], org: ['a'] }] }, [{ uri: 'b', org: 'a' }]],
  ['the original only', { img: [{ org: ['a'] }] }, [{ uri: 'a', org: 'a' }]],
  ['an address that is no list', { img: [{ org: 'a' }] }, [{ uri: 'a', org: 'a' }]],
  ['missing and empty entries', { img: [null, {}, { org: ['a'] }] }, [{ uri: 'a', org: 'a' }]],
  [
    'a size of empty texts',
    { img: [{ h240: [''], h360: ['b'], org: ['a'] }] },
    [{ uri: undefined, org: 'a' }],
  ],
  [
    'alternatives',
    { img: [{ h240: ['b', 'c'], org: ['a', 'd'] }] },
    [{ uri: 'b', uris: ['b', 'c'], org: 'a', orgs: ['a', 'd'] }],
  ],
])('reads %s', (_, captions, pictures) => expect(fromZvDocCaptions(captions, 'img')).toEqual(pictures));
