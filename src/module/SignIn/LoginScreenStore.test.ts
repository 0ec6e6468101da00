/*
 * Checks how LoginScreenStore treats a change of server during a sign-in, and which account set it
 * preselects. Each store comes from a child container of its own, while the tests count on
 * UserStore outliving it, as between two visits to the screen.
 */
import { container } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { fakeServer } from '@/services/fakeServer';
import { LoginScreenStore } from './LoginScreenStore';

test.each([
  ['taken', 'http://server/zvkiv', true],
  ['left alone once another server was chosen', 'http://other/zvkiv', false],
])('the session of a server is %s', async (_, chosenMeanwhile, isLoggedIn) => {
  const accountsets = { code: 0, data: { rows: [{ id: 7, name: '一厂' }] } };
  fakeServer(accountsets, { code: 0, data: { sessionId: 's' } });
  const user = container.resolve(UserStore);
  await user.clearSession();
  user.setServerUrl('http://server/zvkiv');
  const store = container.createChildContainer().resolve(LoginScreenStore);
  await store.refreshAccountsets();
  Object.assign(store.draft, { loginName: 'zhangsan', password: '123456' });
  // Not awaited yet: the server has to change while the request is under way. login() has noted
  // the old URL by then.
  const signIn = store.login();
  user.setServerUrl(chosenMeanwhile);
  await signIn;
  expect(user.isLoggedIn).toBe(isLoggedIn);
});

test.each([
  ['a number', 8],
  ['a text', '8'],
])('the account set chosen last is chosen again, its id being %s', async (_, id) => {
  fakeServer({
    code: 0,
    data: {
      rows: [
        { id: 7, name: '一厂' },
        { id, name: '二厂' },
      ],
      sessionId: 's',
    },
  });
  const user = container.resolve(UserStore);
  const open = async () => {
    await user.clearSession();
    // The company code becomes 'number' or 'string', so each case remembers its own account set
    // and the first expectation of 7 holds in both.
    user.setCode(typeof id);
    const store = container.createChildContainer().resolve(LoginScreenStore);
    await store.refreshAccountsets();
    return store;
  };
  const store = await open();
  expect(store.selectedEpid).toBe(7);
  // The cast lets a text through where the type promises a number.
  store.setSelectedEpid(id as number);
  Object.assign(store.draft, { loginName: 'zhangsan', password: '123456' });
  await store.login();
  expect((await open()).selectedAccountset?.name).toBe('二厂');
});
