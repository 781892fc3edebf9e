// The release build for the browser, into dist/. Texts are compressed once here instead of at every request.
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';
import { root, run } from './processes.ts';

const folder = process.env.DIST ?? 'dist';
const dist = path.join(root, folder);
const code = await run('expo', ['export', '-p', 'web', '--output-dir', folder]);
if (code !== 0) process.exit(code);
// Those of `npm start`; whoever serves the build brings its own.
rmSync(path.join(dist, 'keys.js'), { force: true });

// The app fetches what its screens share when the first of them opens (src/platform/chunks).
const page = path.join(dist, 'index.html');
const scripts = /<script src="([^"]*__common-[^"]*)" defer><\/script>/;
writeFileSync(page, readFileSync(page, 'utf8').replace(scripts, '<link rel="shared-code" href="$1">'));

for (const entry of readdirSync(dist, { recursive: true, withFileTypes: true })) {
  const file = path.join(entry.parentPath, entry.name);
  if (!entry.isFile() || !/\.(js|mjs|css|html|svg|json)$/.test(file)) continue;
  const quality = { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } };
  writeFileSync(`${file}.br`, brotliCompressSync(readFileSync(file), quality));
}
