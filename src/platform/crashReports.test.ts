import { maskSecrets } from '@/app/log';
import { reporterOptions, reporterUser } from './crashReports';

const { beforeBreadcrumb, beforeSend } = reporterOptions({
  dsn: 'https://key@example.com/1',
  mask: maskSecrets,
});

test('reports an error without the secrets around it', () => {
  const sdkProcessingMetadata: { self?: unknown } = {};
  sdkProcessingMetadata.self = sdkProcessingMetadata;
  const event = {
    message: 'token=S3cret&unitId=3',
    extra: { user: { password: 'S3cret', loginName: 'lina' } },
    sdkProcessingMetadata,
  };
  expect(beforeSend(event)).toEqual({
    message: 'token=***&unitId=3',
    extra: { user: { password: '***', loginName: 'lina' } },
    sdkProcessingMetadata,
  });
});

test.each([
  [
    'a request without what was searched for',
    {
      category: 'xhr',
      data: { method: 'GET', url: 'https://a.cn/zvkiv/workers?keyword=139', status_code: 200 },
    },
    { category: 'xhr', data: { method: 'GET', url: 'https://a.cn/zvkiv/workers', status_code: 200 } },
  ],
  [
    'its query where that is noted by itself',
    { description: 'GET /workers?keyword=吴霞', data: { 'http.query': '?keyword=吴霞' } },
    { description: 'GET /workers', data: { 'http.query': '' } },
  ],
  [
    'a tap on a phone without its text',
    { category: 'touch', message: 'Touch event within element: 吴霞', data: { path: [{ label: '吴霞' }] } },
    { category: 'touch' },
  ],
  [
    'a click without the question that it answered',
    { category: 'ui.click', message: 'div[aria-label="确定要停用 吴霞 吗？"] > button' },
    { category: 'ui.click' },
  ],
])('notes %s', (_, step, noted) => expect(beforeBreadcrumb(step)).toEqual(noted));

test.each([
  [
    { mobile: '138', userName: '', uniCode: 'U2' },
    { id: '138', username: '138', uniCode: 'U2' },
  ],
  [
    { mobile: '138', userName: '李娜', uniCode: '' },
    { id: '138', username: '李娜' },
  ],
  [{ mobile: '', userName: '' }, {}],
])('reports %j as its user', (user, reported) => expect(reporterUser(user)).toEqual(reported));
