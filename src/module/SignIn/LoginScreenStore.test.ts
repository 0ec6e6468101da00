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
  const signIn = store.login();
  user.setServerUrl(chosenMeanwhile);
  await signIn;
  expect(user.isLoggedIn).toBe(isLoggedIn);
});
