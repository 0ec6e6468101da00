import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto';
import { encryptForOwner } from './rsa';

jest.mock('expo-crypto', () => ({ getRandomBytes: jest.requireActual('node:crypto').randomBytes }));

test('the owner of the key reads the text, whatever it was padded with', () => {
  const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 1024 });
  const pem = publicKey.export({ type: 'spki', format: 'pem' }).toString();
  const decrypt = (text: string) =>
    privateDecrypt({ key: privateKey, padding: constants.RSA_PKCS1_PADDING }, Buffer.from(text, 'base64'));
  const texts = Array.from({ length: 20 }, () => encryptForOwner('密钥 1', pem));
  expect(new Set(texts).size).toBe(20);
  expect(texts.map(text => decrypt(text).toString())).toEqual(texts.map(() => '密钥 1'));
});
