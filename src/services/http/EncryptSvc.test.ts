import {
  constants,
  createCipheriv,
  createDecipheriv,
  generateKeyPairSync,
  privateDecrypt,
} from 'node:crypto';
import { deployment } from '@/app/deployment';
import { EncryptSvc } from './EncryptSvc';
import { HttpClient } from './index';
import { startLocalServer } from './localServer';

jest.mock('expo-crypto', () => ({
  getRandomBytes: (count: number) => crypto.getRandomValues(new Uint8Array(count)),
  randomUUID: () => crypto.randomUUID(),
}));

const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
const SESSION_KEY = '0123456789abcdef';

const open = (base64: string) =>
  privateDecrypt(
    { key: privateKey, padding: constants.RSA_PKCS1_PADDING },
    Buffer.from(base64, 'base64'),
  ).toString();
const encrypt = (text: string, key: string) => {
  const cipher = createCipheriv('aes-128-ecb', key, null);
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64');
};
const decrypt = (base64: string, key: string) => {
  const decipher = createDecipheriv('aes-128-ecb', key, null);
  return decipher.update(base64, 'base64', 'utf8') + decipher.final('utf8');
};

/** Plays the gateway; without a key it refuses the handshake politely. */
function gateway(form: URLSearchParams, hasKey: boolean) {
  switch (form.get('apiKey')) {
    case 'zv-gateway-getTimeStamp':
      return { code: 0, data: { val: 1700000000, isProd: false } };
    case 'zv-gateway-security-getAuthKey': {
      if (!hasKey || open(form.get('authcode') ?? '') !== '1700000000') return { code: 0, data: {} };
      return { code: 0, data: { key: encrypt(SESSION_KEY, open(form.get('token') ?? '')), keyVer: '9' } };
    }
    default:
      return { code: 0, data: { val: encrypt('{"secret":"白布"}', SESSION_KEY) } };
  }
}

test('a request that asks for encryption is sent with a proof, or not at all', async () => {
  const server = await startLocalServer();
  const client: HttpClient = new HttpClient(async () => EncryptSvc.getInstance(client));
  client.setRequestConfig({ baseURL: server.url, repeatTimes: 0 });
  const send = async (hasKey: boolean) => {
    server.answerWith(response => {
      const form = new URLSearchParams(server.asked.at(-1)?.body);
      response.end(JSON.stringify(gateway(form, hasKey)));
    });
    return client.post('orders', { id: 5 }, { needEncryption: true });
  };
  const calls = () => server.asked.map(({ body }) => new URLSearchParams(body).get('apiKey'));

  await expect(send(true)).rejects.toMatchObject({ name: 'DLError' });
  expect(calls()).toEqual(['zv-gateway-getTimeStamp']);

  deployment.gatewayPublicKeys.test = publicKey.export({ type: 'spki', format: 'pem' }).toString();
  await expect(send(false)).rejects.toMatchObject({ name: 'DLError' });
  expect(calls()).toEqual(['zv-gateway-getTimeStamp', 'zv-gateway-security-getAuthKey']);

  expect(await send(true)).toEqual({ code: 0, data: { secret: '白布' } });
  const form = new URLSearchParams(server.asked[2].body);
  expect([form.get('id'), form.get('_sec_keyVer')]).toEqual(['5', '9']);
  expect(decrypt(form.get('_sec_token') ?? '', SESSION_KEY)).toBe('1700000000');

  await send(true);
  expect(calls()).toEqual(['zv-gateway-getTimeStamp', null]);
  server.close();
});
