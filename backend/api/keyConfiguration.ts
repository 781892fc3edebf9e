/*
 * Hands the app its configuration of keys and addresses as one encrypted text, which seal produces
 * from the JSON. Guests may ask for it.
 */
import { createCipheriv, createHash, createHmac, randomBytes } from 'node:crypto';
import type { KeyConfiguration } from '../../src/lib/records/foundation.ts';
import { keys } from '../environment.ts';
import { family, operation } from '../operations.ts';

/** Base64 of vector, AES-256-CBC ciphertext and HMAC-SHA-256 of the ciphertext; both under the key text's digest. */
function seal(text: string): string {
  // The digest is always 32 bytes, the length AES-256 needs, however long the key text is.
  const key = createHash('sha256').update(keys.decrypt).digest();
  // A new vector for each call makes the same configuration come out as a different text every
  // time.
  const vector = randomBytes(16);
  const cipher = createCipheriv('aes-256-cbc', key, vector);
  const sealed = Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]);
  const check = createHmac('sha256', key).update(sealed).digest();
  // A reader splits by length: 16 bytes of vector in front, 32 bytes of check at the end,
  // ciphertext between. A text of 20 bytes is padded to 32, so 80 bytes are encoded.
  return Buffer.concat([vector, sealed, check]).toString('base64');
}

export const keyConfiguration = family('env', {
  'get-asker-env': operation({
    guest: true,
    answer({ world, country, address }) {
      // The socket address follows the scheme of the server address, since only the leading http
      // is replaced: http becomes ws, and https becomes wss.
      const configuration: KeyConfiguration = {
        accessKey: keys.access[country],
        secretKey: keys.secret,
        apiServerURL: address,
        webSocketEnpoint: address.replace(/^http/, 'ws'),
        apiMaintainURL: `${address}/maintenance`,
        aws3: world.settings[country].AWS3Config,
        loginGoogle: { webClientId: country },
        vnpay: { tmnCode: 'LOCAL' },
      };
      return { data: seal(JSON.stringify(configuration)) };
    },
  }),
});
