import { gcm } from '@noble/ciphers/aes.js';
import { x25519 } from '@noble/curves/ed25519.js';
import { hkdf } from '@noble/hashes/hkdf.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { randomBytes } from '@/platform/random';

/** What nobody but the card provider may read. */
export interface CardSecrets {
  /** All digits, without blanks. */
  number: string;
  cvv: string;
}

const PURPOSE = utf8ToBytes('vindaro card v1');
const NONCE_LENGTH = 12;

const fromBase64 = (text: string): Uint8Array => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
const toBase64 = (bytes: Uint8Array): string => btoa(String.fromCharCode(...bytes));

/**
 * Seals card data for the holder of the private key: not even this device can open it again.
 * The text is the Base64 of a one-time key, a nonce and the record. A provider's own kit takes the place of this folder.
 */
export function encryptCard(card: CardSecrets, publicKey: string): string {
  const receiver = fromBase64(publicKey);
  const oneTimeSecret = randomBytes(32);
  const oneTimeKey = x25519.getPublicKey(oneTimeSecret);
  const shared = x25519.getSharedSecret(oneTimeSecret, receiver);
  const key = hkdf(sha256, shared, concatBytes(oneTimeKey, receiver), PURPOSE, 32);
  const nonce = randomBytes(NONCE_LENGTH);
  const { number, cvv } = card;
  return toBase64(
    concatBytes(oneTimeKey, nonce, gcm(key, nonce).encrypt(utf8ToBytes(JSON.stringify({ number, cvv })))),
  );
}
