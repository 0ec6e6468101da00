import { maskSecrets } from '@/app/log';
import { reporterOptions, reporterUser } from './crashReports';

const { beforeSend } = reporterOptions({ dsn: 'https://key@example.com/1', mask: maskSecrets });

test('reports an error without the secrets around it', () => {
  const sdkProcessingMetadata: { self?: unknown } = {};
  sdkProcessingMetadata.self = sdkProcessingMetadata;
  const event = {
    message: 'GET device/status?token=S3cret&unitId=3',
    extra: { user: { password: 'S3cret', loginName: 'lina' } },
    sdkProcessingMetadata,
  };
  expect(beforeSend(event)).toEqual({
    message: 'GET device/status?token=***&unitId=3',
    extra: { user: { password: '***', loginName: 'lina' } },
    sdkProcessingMetadata,
  });
});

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
