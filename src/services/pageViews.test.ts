import { deployment } from '@/app/deployment';
import { httpClient } from './http';
import { startLocalServer } from './http/localServer';
import { trackPageView } from './pageViews';

test('reports the pages of known users, without their session', async () => {
  const server = await startLocalServer();
  const arrival = new Promise<void>(resolve =>
    server.answerWith(response => {
      response.end();
      resolve();
    }),
  );
  deployment.pageViewUrl = `${server.url}/track`;
  httpClient.setRequestConfig({ httpHeader: { 'X-Session-Id': 's-1' } });
  trackPageView('Home');
  trackPageView('Home', { loginName: 'zhangsan' });
  trackPageView('Mine', { uniCode: 'u1', mobile: '13800000000', sessionId: 's-1' });
  await arrival;
  expect(server.asked).toHaveLength(1);
  const [{ headers, body }] = server.asked;
  expect(headers).not.toHaveProperty('x-session-id');
  expect(JSON.parse(body)).toEqual({
    productCode: 'kivios',
    sn: 'u1',
    userId: 'u1',
    eventType: 'Mine',
    eventLabel: 'Mine',
    event: 'zorvi_front',
    datetime: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/),
    type: 'md',
    productVersion: expect.any(String),
    systemVersion: expect.any(String),
  });
  server.close();
});
