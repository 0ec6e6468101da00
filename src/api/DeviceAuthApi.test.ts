import { container } from '@/app/storeContainer';
import { fakeServer } from '@/services/fakeServer';
import { DeviceAuthApi } from './DeviceAuthApi';

test.each([
  ['in the data', { code: 0, data: { status: 'approved' } }],
  ['beside the code', { code: 0, status: 'approved' }],
  ['beside data that lack it', { code: 0, data: {}, status: 'approved' }],
])('finds the decision about a device %s', async (_, reply) => {
  fakeServer(reply);
  expect(await container.resolve(DeviceAuthApi).status('t', 8)).toMatchObject({ status: 'approved' });
});
