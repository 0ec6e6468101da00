import { cbc, ecb } from '@noble/ciphers/aes.js';
import { bytesToUtf8, concatBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { getRandomBytes } from 'expo-crypto';

export const toBase64 = (bytes: Uint8Array) =>
  btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(''));
export const fromBase64 = (text: string) => Uint8Array.from(atob(text), letter => letter.charCodeAt(0));

/** AES in ECB mode with PKCS#7 padding, as Base64. */
export const encryptText = (text: string, key: string) =>
  toBase64(ecb(utf8ToBytes(key)).encrypt(utf8ToBytes(text)));

export const decryptText = (base64: string, key: string) =>
  bytesToUtf8(ecb(utf8ToBytes(key)).decrypt(fromBase64(base64)));

/** 16 characters each. */
export type LogKeys = { aesKey: string; aesIV: string };

/**
 * AES in CBC mode, as Base64 on one line. Key and IV are fixed, so the text starts with one random
 * block, to be dropped when reading; without it, equal beginnings would show.
 */
export function encryptLog(text: string, { aesKey, aesIV }: LogKeys) {
  const plain = concatBytes(getRandomBytes(16), utf8ToBytes(text));
  return toBase64(cbc(utf8ToBytes(aesKey), utf8ToBytes(aesIV)).encrypt(plain));
}
