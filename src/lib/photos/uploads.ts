import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { ask, closeDialogs, tell } from '@/lib/dialogs/dialogs';
import { getIsoCodeGlobal, getUserIdGlobal } from '@/lib/globals';
import { toBase64 } from '@/lib/tools/base64';
import { buildKey } from '@/platform/keys';
import { within } from '@/platform/network/within';
import { randomId } from '@/platform/random/id';
import { appendFile, type UploadFile } from '@/platform/storage';
import type { PhotoStorage } from '../records/foundation.ts';

export type { UploadFile } from '@/platform/storage';

/** Answer of the object storage to a successful photo upload. */
const STATUS_CODE_201 = 201;
const LIFETIME = 5 * 60_000;
const ALGORITHM = 'AWS4-HMAC-SHA256';

/** The fields that let the storage accept one file under one name for some minutes. */
export function signUpload(storage: PhotoStorage, key: string, type: string, now = new Date()): Record<string, string> {
  const time = now.toISOString().replace(/[-:]|\.\d+/g, '');
  const day = time.slice(0, 8);
  const scope = [day, storage.region, 's3', 'aws4_request'];
  const fields = {
    key,
    'Content-Type': type,
    success_action_status: String(STATUS_CODE_201),
    'x-amz-algorithm': ALGORITHM,
    'x-amz-credential': [storage.accessKey, ...scope].join('/'),
    'x-amz-date': time,
  };
  const policy = toBase64(
    utf8ToBytes(
      JSON.stringify({
        expiration: new Date(now.getTime() + LIFETIME).toISOString(),
        conditions: [{ bucket: storage.bucket }, ...Object.entries(fields).map(([name, value]) => ({ [name]: value }))],
      }),
    ),
  );
  const signingKey = scope.reduce(
    (secret, part) => hmac(sha256, secret, utf8ToBytes(part)),
    utf8ToBytes(`AWS4${storage.secretKey}`),
  );
  return { ...fields, policy, 'x-amz-signature': bytesToHex(hmac(sha256, signingKey, utf8ToBytes(policy))) };
}

const addressOf = ({ bucket, region }: PhotoStorage): string =>
  buildKey('STORAGE_URL') || `https://${bucket}.s3.${region}.amazonaws.com/`;

/** The storage answers with a record or with a page of tags. */
const readLocation = (answer: string): string | undefined =>
  /"location"\s*:\s*"([^"]+)"/.exec(answer)?.[1] ?? /<Location>([^<]+)<\/Location>/.exec(answer)?.[1];

/** Whoever waits longer for a photo waits in vain. Films are larger, and their upload covers nothing. */
const PATIENCE = 30_000;

/** By the file's own address: what is stored is not sent again, however often it is tried. */
const stored = new Map<string, string>();

/** What is sent in a chat is shared; all else lies with the customer whose it is. */
const CHAT = 'asker-chat';

function folderOf({ keyPrefix }: PhotoStorage, path: string): string {
  if (path === CHAT) return `${keyPrefix}${path}/`;
  return [keyPrefix.replace(/\/$/, ''), 'uploadImage', getIsoCodeGlobal(), getUserIdGlobal(), path, ''].join('/');
}

/**
 * The stored address, or nothing when the storage refuses the file, can't be reached or does not come to an end. `path`: what
 * it is for.
 */
export async function uploadFile(file: UploadFile, path: string): Promise<string | undefined> {
  const known = stored.get(file.uri);
  if (known) return known;
  const { AWS3: storage } = await getRemoteConfigSetting();
  if (!storage) return undefined;
  const patience = file.type.startsWith('video') ? LIFETIME : PATIENCE;
  const address = await within(patience, async (signal) => {
    const form = new FormData();
    const fields = signUpload(storage, folderOf(storage, path) + file.name, file.type);
    for (const [name, value] of Object.entries(fields)) form.append(name, value);
    await appendFile(form, 'file', file);
    const response = await fetch(addressOf(storage), { method: 'POST', body: form, signal });
    return response.status === STATUS_CODE_201 ? readLocation(await response.text()) : undefined;
  }).catch(() => undefined);
  if (address) stored.set(file.uri, address);
  return address;
}

/** So long a cover may lie over the app; then the customer decides. */
const LONG = 8000;

/** What comes of an upload that is waited for; nothing once the customer does not want to wait any longer. */
export async function patiently<Result>(upload: Promise<Result>): Promise<Result | undefined> {
  const about = `upload ${randomId()}`;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<undefined>((stop) => {
    timer = setTimeout(async () => {
      const answer = await ask('UPLOAD.SLOW', { stop: 'UPLOAD.STOP', wait: 'UPLOAD.WAIT' }, { about });
      if (answer === 'stop') stop(undefined);
    }, LONG);
  });
  try {
    return await Promise.race([upload, end]);
  } finally {
    clearTimeout(timer);
    closeDialogs(about);
  }
}

/**
 * Sends the files and answers with their addresses, in order. Those that failed are missing, and the customer is told how
 * many: who sends evidence compares the counts. Trying again sends only what is missing.
 */
export async function upLoadImages(files: readonly UploadFile[], path: string): Promise<string[]> {
  const all = await patiently(Promise.all(files.map((file) => uploadFile(file, path))));
  const addresses = all ?? files.map(({ uri }) => stored.get(uri));
  const count = addresses.filter((address) => !address).length;
  if (count > 0) void tell('NUMBER_OF_UPLOAD_FAIL', { values: { count } });
  return addresses.filter((address) => address !== undefined);
}
