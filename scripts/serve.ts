// Serves the release build and the local backend. Prints one line when both answer.
import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import path from 'node:path';
import { environment } from '../backend/environment.ts';
import { rangeOf } from '../backend/ranges.ts';
import { keysScript, localKeys } from './keys.ts';
import { root, start, waitFor } from './processes.ts';

const port = Number(environment('PORT'));
const backendPort = Number(environment('BACKEND_PORT'));
const dist = path.join(root, process.env.DIST ?? 'dist');

/**
 * An ending that is not listed here is sent as `application/octet-stream`.
 */
const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.ttf': 'font/ttf',
  '.wav': 'audio/wav',
  '.wasm': 'application/wasm',
};

// Journeys look at where they are, through this key alone.
const keys = keysScript({ ...localKeys({ port: backendPort, mode: 'prod' }), JOURNEYS: 'true' });

const server = createServer((request, response) => {
  const asked = decodeURIComponent(new URL(request.url ?? '/', 'http://localhost').pathname);
  // Answered from memory before `dist` is looked at, so a `keys.js` in the build is never sent.
  if (asked === '/keys.js') {
    response.writeHead(200, { 'content-type': TYPES['.js'], 'cache-control': 'no-store' }).end(keys);
    return;
  }
  const wanted = path.join(dist, path.normalize(asked));
  const isFile = wanted.startsWith(dist) && existsSync(wanted) && statSync(wanted).isFile();
  // Only a path without an ending falls back to `index.html`, so that the app can route it:
  // `/orders/12` gets the page, a missing `/logo.png` gets 404.
  if (!isFile && path.extname(asked)) {
    response.writeHead(404).end();
    return;
  }
  const file = isFile ? wanted : path.join(dist, 'index.html');
  // The `.br` file must lie beside the original, which still gives the content type and the cache
  // rule.
  const isCompressed = existsSync(`${file}.br`) && /\bbr\b/.test(String(request.headers['accept-encoding']));
  const { size } = statSync(file);
  // Ranges count bytes of the plain file, so they are ignored when the compressed one is sent.
  const range = isCompressed ? undefined : rangeOf(request.headers.range, size);
  response.writeHead(range ? 206 : 200, {
    'content-type': TYPES[path.extname(file)] ?? 'application/octet-stream',
    // Files with a digest in their name never change.
    'cache-control': /[0-9a-f]{32}/.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
    vary: 'accept-encoding',
    ...(isCompressed && { 'content-encoding': 'br' }),
    ...(range && { 'content-range': `bytes ${range.start}-${range.end}/${size}` }),
  });
  // Both ends of a range are included, here as in `content-range`: `bytes 0-99/500` sends 100
  // bytes.
  createReadStream(isCompressed ? `${file}.br` : file, range).pipe(response);
});

// The backend's errors are always shown, its other output only with `VERBOSE`.
start('node', ['backend/server.ts'], { stdio: ['ignore', process.env.VERBOSE ? 'inherit' : 'ignore', 'inherit'] });
// If the backend stays silent for 60 seconds, this throws and the server never starts to listen.
await waitFor(`http://localhost:${backendPort}/`);
server.listen(port, 'localhost', () => {
  console.log(`Vindaro at http://localhost:${port}, its backend at http://localhost:${backendPort}`);
});
