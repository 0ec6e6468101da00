import { bytesToNumberBE, concatBytes, numberToBytesBE, utf8ToBytes } from '@noble/ciphers/utils.js';
import { getRandomBytes } from 'expo-crypto';
import { fromBase64, toBase64 } from './cipher';

/** RSA with PKCS#1 v1.5 padding, as Base64: only the owner of the private key can read it. */
export function encryptForOwner(text: string, publicKeyPem: string) {
  const { modulus, exponent } = readPublicKey(publicKeyPem);
  const message = utf8ToBytes(text);
  const padding = randomNonZeroBytes(modulus.length - message.length - 3);
  const block = concatBytes(Uint8Array.of(0, 2), padding, Uint8Array.of(0), message);
  const encrypted = power(bytesToNumberBE(block), bytesToNumberBE(exponent), bytesToNumberBE(modulus));
  return toBase64(numberToBytesBE(encrypted, modulus.length));
}

function readPublicKey(pem: string) {
  const [key] = split(fromBase64(pem.replace(/-----.*?-----|\s/g, '')));
  const [, afterAlgorithm] = split(key);
  const [bits] = split(afterAlgorithm);
  // The first byte counts unused bits.
  const [numbers] = split(bits.subarray(1));
  const [modulus, afterModulus] = split(numbers);
  const [exponent] = split(afterModulus);
  // A leading zero only says that the number is positive.
  return { modulus: modulus.subarray(modulus[0] === 0 ? 1 : 0), exponent };
}

/** The first value of a DER text, and what follows it. */
function split(der: Uint8Array): [value: Uint8Array, rest: Uint8Array] {
  // Long values say first how many bytes their length takes.
  const lengthBytes = der[1] > 0x80 ? der[1] - 0x80 : 0;
  const start = 2 + lengthBytes;
  const end = start + (lengthBytes ? Number(bytesToNumberBE(der.subarray(2, start))) : der[1]);
  return [der.subarray(start, end), der.subarray(end)];
}

function randomNonZeroBytes(count: number) {
  if (count < 8) throw new RangeError('The text is too long for this key');
  const bytes = getRandomBytes(count);
  while (bytes.includes(0)) bytes.set(getRandomBytes(1), bytes.indexOf(0));
  return bytes;
}

function power(base: bigint, exponent: bigint, modulus: bigint) {
  let result = 1n;
  for (const bit of exponent.toString(2)) {
    result = (result * result) % modulus;
    if (bit === '1') result = (result * base) % modulus;
  }
  return result;
}
