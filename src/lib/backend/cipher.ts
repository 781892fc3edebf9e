import { cbc } from '@noble/ciphers/aes.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { Log } from '@/lib/reports/log';
import { fromBase64, toBase64 } from '@/lib/tools/base64';
import { randomBytes } from '@/platform/random';

const IV_LENGTH = 16;
const CHECK_LENGTH = 32;

const keyOf = (keyText: string | null | undefined) => sha256(utf8ToBytes(keyText ?? ''));

const isEqual = (a: Uint8Array, b: Uint8Array) =>
  a.length === b.length && a.reduce((difference, byte, index) => difference | (byte ^ (b[index] ?? 0)), 0) === 0;

/** Verifies an envelope (vector, ciphertext, check value; Base64), then deciphers it. Null when it does not fit. */
export function decryptWithHMAC(envelope: string | null | undefined, keyText?: string | null): string | null {
  try {
    const bytes = fromBase64(envelope ?? '');
    const key = keyOf(keyText);
    const ciphertext = bytes.slice(IV_LENGTH, -CHECK_LENGTH);
    if (!isEqual(hmac(sha256, key, ciphertext), bytes.slice(-CHECK_LENGTH))) throw new Error('⚠️ Dữ liệu bị thay đổi!');
    const plain = cbc(key, bytes.slice(0, IV_LENGTH)).decrypt(ciphertext);
    return new TextDecoder('utf-8', { fatal: true }).decode(plain);
  } catch (failure) {
    Log.consoleLog('Lỗi giải mã:', failure);
    return null;
  }
}

/** Enciphers a text into an envelope of its own; an empty text when there is no secure random source. */
export function encryptWithHMAC(plain: string | null | undefined, keyText?: string | null): string {
  try {
    const key = keyOf(keyText);
    const vector = randomBytes(IV_LENGTH);
    const ciphertext = cbc(key, vector).encrypt(utf8ToBytes(plain ?? ''));
    return toBase64(vector, ciphertext, hmac(sha256, key, ciphertext));
  } catch (failure) {
    Log.consoleLog('❌ Lỗi mã hóa:', failure);
    return '';
  }
}
