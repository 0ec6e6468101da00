import { staffDraft } from './staffDraft';

test('a sex and a status that came as texts are among the choices of the form', () => {
  const sent = { sex: '0', flag: '0' };
  expect(staffDraft(sent as never)).toMatchObject({ sex: 0, flag: 0 });
});
