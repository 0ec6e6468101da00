import { pathId } from './pathId';

test.each([
  [12, '12'],
  ['adev', 'adev'],
  ['../login?x=1', '..%2Flogin%3Fx%3D1'],
  ['禾', '%E7%A6%BE'],
])('%j stays one segment', (id, segment) => expect(pathId(id)).toBe(segment));

test.each(['', '.', '..'])('%j would change the path around it', id => {
  expect(() => pathId(id)).toThrow(TypeError);
});
