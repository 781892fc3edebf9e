/**
 * The services beside the backend: what the app's platform folders talk to in the browser.
 *
 * | address | does |
 * |---|---|
 * | `GET /remote-config` | the values of remote configuration; socket `/remote-config/events`: {values} at each change |
 * | `POST /maintenance` | {isAllSystem} |
 * | `POST /reports` | error reports |
 * | `POST /analytics`, `POST /engagement` | events, listed among the calls |
 * | `GET /engagement/inbox` | its messages for the customer |
 * | `POST /links/v1/shortLinks` | {shortLink}; socket `/links/events` |
 * | `GET /maps/api/…` | addresses and ways, see `maps.ts` |
 * | `GET /ip` | {ip} |
 * | `PUT /storage/…` with the photo, or `POST /storage` as a form with `key` and `file` | 201, {location} |
 * | `GET /identity/google`, `facebook`, `apple` | the provider's page, see `identityPage.ts`; `POST`: signs in there |
 * | `GET /pictures/…`, `GET /gameArt/…`, `GET /people/…`, `GET /goods/…`, `GET /videos/…`, `GET /stories/…` | pictures, videos and sounds of the records |
 * | socket `/push/events?device=TOKEN` | push messages to that device token |
 *
 * The sockets for links and push begin with {initial}: what started the app, or null. Then come {message}s.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { sendJson, serverAddress } from './answers.ts';
import { serveIdentity } from './identityPage.ts';
import type { World } from './model.ts';
import { rangeOf } from './ranges.ts';
import { remoteConfig } from './remoteConfig.ts';
import { drawProduct } from './shop/pictures.ts';

const ASSETS = fileURLToPath(new URL('../assets/', import.meta.url));
const PICTURE_TYPES: Record<string, string> = {
  svg: 'image/svg+xml',
  png: 'image/png',
  jpg: 'image/jpeg',
  webp: 'image/webp',
  mp4: 'video/mp4',
  mp3: 'audio/mpeg',
};

function sendBytes({ headers }: FastifyRequest, reply: FastifyReply, bytes: Buffer) {
  const range = rangeOf(headers.range, bytes.length);
  if (range) reply.code(206).header('content-range', `bytes ${range.start}-${range.end}/${bytes.length}`);
  return reply.send(range ? bytes.subarray(range.start, range.end + 1) : bytes);
}

function sendPicture(folder: string) {
  return (request: FastifyRequest<{ Params: { '*': string } }>, reply: FastifyReply) => {
    const name = request.params['*'];
    const type = PICTURE_TYPES[/^(?:[\w-]+\/)*[\w-]+\.(\w+)$/.exec(name)?.[1] ?? ''];
    const file = join(ASSETS, folder, name);
    if (!type || !existsSync(file)) return reply.callNotFound();
    return sendBytes(request, reply.type(type).header('cache-control', 'max-age=3600'), readFileSync(file));
  };
}

interface Photo {
  name: string;
  type: string;
  bytes: Buffer;
}

/** A photo comes as it is to its own address, or in a form that says where it goes. */
async function readPhoto(request: FastifyRequest<{ Params: { '*'?: string } }>): Promise<Photo | undefined> {
  const { body, headers } = request;
  if (!Buffer.isBuffer(body)) return undefined;
  const type = headers['content-type'] ?? 'application/octet-stream';
  if (!type.startsWith('multipart/form-data')) return { name: request.params['*'] ?? '', type, bytes: body };
  const form = await new Response(new Uint8Array(body), { headers: { 'content-type': type } }).formData();
  const file = form.get('file');
  if (!(file instanceof File)) return undefined;
  return { name: String(form.get('key') ?? file.name), type: file.type, bytes: Buffer.from(await file.arrayBuffer()) };
}

export function serveOutside(app: FastifyInstance, world: World) {
  app.get('/', { config: { call: false } }, async () => ({ ok: true }));
  app.get('/remote-config', async (request) => remoteConfig(world, serverAddress(request)));
  app.post('/maintenance', async () => ({ isAllSystem: false }));
  app.get('/ip', async (request) => ({ ip: request.ip }));

  for (const [path, call] of Object.entries({
    '/reports': 'reports',
    '/analytics': 'analytics',
    '/engagement': 'engagement',
  })) {
    app.post(path, { config: { call } }, async () => ({ ok: true }));
  }

  app.get('/engagement/inbox', async () => world.letters);

  app.post('/links/v1/shortLinks', { config: { call: 'links' } }, async (request, reply) => {
    const info = (request.body as { dynamicLinkInfo?: { link?: unknown } } | null)?.dynamicLinkInfo;
    if (typeof info?.link !== 'string') return sendJson(reply.code(400), { error: { message: 'link is missing' } });
    const shortLink = `${serverAddress(request)}/links/${world.links.size + 1}`;
    world.links.set(shortLink, info.link);
    return { shortLink, previewLink: shortLink };
  });

  serveIdentity(app, world);

  const upload = async (request: FastifyRequest<{ Params: { '*'?: string } }>, reply: FastifyReply) => {
    const photo = await readPhoto(request);
    if (!photo?.name) return sendJson(reply.code(400), { error: { message: 'A photo and its name are needed' } });
    if (request.exchange) {
      request.exchange.call.body = { name: photo.name, type: photo.type, size: photo.bytes.length };
    }
    const location = `${serverAddress(request)}/storage/${encodeURI(photo.name)}`;
    world.photos.set(photo.name, photo);
    return reply.code(201).header('location', location).send({ location });
  };
  const storage = { config: { call: 'storage' } };
  app.post('/storage', storage, upload);
  app.post('/storage/*', storage, upload);
  app.put('/storage/*', storage, upload);
  app.get<{ Params: { '*': string } }>('/storage/*', { config: { call: false } }, async (request, reply) => {
    const photo = world.photos.get(request.params['*']);
    if (!photo) return reply.callNotFound();
    // Whatever was stored: it is a picture here, never a page that runs.
    const safely = { 'x-content-type-options': 'nosniff', 'content-security-policy': 'sandbox' };
    return sendBytes(request, reply.type(photo.type).headers(safely), photo.bytes);
  });

  app.get('/pictures/*', { config: { call: false } }, sendPicture('pictures'));
  app.get('/gameArt/*', { config: { call: false } }, sendPicture('games'));
  app.get('/people/*', { config: { call: false } }, sendPicture('people'));
  app.get('/stories/*', { config: { call: false } }, sendPicture('stories'));
  app.get('/videos/*', { config: { call: false } }, sendPicture('videos'));
  app.get<{ Params: { picture: string } }>(
    '/goods/:picture.svg',
    { config: { call: false } },
    async (request, reply) => {
      const drawing = drawProduct(request.params.picture);
      return drawing
        ? reply.type('image/svg+xml').header('cache-control', 'max-age=3600').send(drawing)
        : reply.callNotFound();
    },
  );
}
