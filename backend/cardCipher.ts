/** The card provider's side of `src/platform/cards`: the key that the app encrypts for, and its opposite. */
import { createDecipheriv, createHash, createPrivateKey, createPublicKey, diffieHellman, hkdfSync } from 'node:crypto';
import { z } from 'zod';
import { keys } from './environment.ts';

const KEY_LENGTH = 32;
const NONCE_LENGTH = 12;
const TAG_LENGTH = 16;

// How X25519 keys begin in the forms that Node reads.
const PRIVATE = Buffer.from('302e020100300506032b656e04220420', 'hex');
const PUBLIC = Buffer.from('302a300506032b656e032100', 'hex');

const privateKey = createPrivateKey({
  key: Buffer.concat([PRIVATE, createHash('sha256').update(keys.card).digest()]),
  format: 'der',
  type: 'pkcs8',
});
const publicKey = createPublicKey(privateKey).export({ format: 'der', type: 'spki' }).subarray(PUBLIC.length);

export const cardPublicKey = publicKey.toString('base64');

const secretsSchema = z.strictObject({ number: z.string().regex(/^\d{12,19}$/), cvv: z.string().regex(/^\d{3,4}$/) });

/** Undefined for what was not encrypted for this key, or changed on its way. */
export function decryptCard(text: string): z.infer<typeof secretsSchema> | undefined {
  try {
    const bytes = Buffer.from(text, 'base64');
    const oneTimeKey = bytes.subarray(0, KEY_LENGTH);
    const nonce = bytes.subarray(KEY_LENGTH, KEY_LENGTH + NONCE_LENGTH);
    const sender = createPublicKey({ key: Buffer.concat([PUBLIC, oneTimeKey]), format: 'der', type: 'spki' });
    const shared = diffieHellman({ privateKey, publicKey: sender });
    const salt = Buffer.concat([oneTimeKey, publicKey]);
    const key = Buffer.from(hkdfSync('sha256', shared, salt, 'vindaro card v1', KEY_LENGTH));
    const decipher = createDecipheriv('aes-256-gcm', key, nonce, { authTagLength: TAG_LENGTH });
    decipher.setAuthTag(bytes.subarray(-TAG_LENGTH));
    const record = bytes.subarray(KEY_LENGTH + NONCE_LENGTH, -TAG_LENGTH);
    return secretsSchema.parse(JSON.parse(Buffer.concat([decipher.update(record), decipher.final()]).toString()));
  } catch {
    return undefined;
  }
}
