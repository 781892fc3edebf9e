// The release build for the browser, into dist/. Texts are compressed once here instead of at every request.
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { root, run } from './processes.ts';

const compress = promisify(brotliCompress);

const folder = process.env.DIST ?? 'dist';
const dist = path.join(root, folder);
const code = await run('expo', ['export', '-p', 'web', '--output-dir', folder]);
if (code !== 0) process.exit(code);
// Those of `npm start`; whoever serves the build brings its own.
rmSync(path.join(dist, 'keys.js'), { force: true });

const files = readdirSync(dist, { recursive: true, withFileTypes: true })
  .filter((entry) => entry.isFile())
  .map((entry) => path.join(entry.parentPath, entry.name));

// The home tab's fonts come beside the app, not after it, so that its texts are drawn once.
const fonts = files
  .filter((file) => /Montserrat-(Medium|Bold)\.\w+\.woff2$/.test(file))
  .map((file) => `<link rel="preload" as="font" crossorigin href="/${path.relative(dist, file)}">`);

const page = path.join(dist, 'index.html');
const html = readFileSync(page, 'utf8')
  // The app fetches what its screens share when the first of them opens (src/platform/chunks).
  .replace(/<script src="([^"]*__common-[^"]*)" defer><\/script>/, '<link rel="shared-code" href="$1">')
  .replace('</head>', `${fonts.join('')}</head>`);
writeFileSync(page, html);

// The start's code names the file of each screen, but not this one. Whoever taps at once would find nothing there.
const [, shared = ''] = /<link rel="shared-code" href="([^"]*)">/.exec(html) ?? [];
const [, start = ''] = /<script src="([^"]*\/index-[^"]*)"/.exec(html) ?? [];
if (shared && start) {
  const modules = readFileSync(path.join(dist, shared), 'utf8').matchAll(/\},(\d+),[[{]/g);
  const isShared = new Set(Array.from(modules, ([, id]) => Number(id)));
  const file = path.join(dist, start);
  const name = (text: string): string => {
    const { paths, ...wanted } = JSON.parse(text) as Record<string, number> & { paths: Record<string, string> };
    for (const id of Object.values(wanted)) if (isShared.has(id)) paths[id] ??= shared;
    return JSON.stringify({ ...wanted, paths });
  };
  writeFileSync(file, readFileSync(file, 'utf8').replace(/\{(?:"\d+":\d+,)+"paths":\{[^}]*\}\}/g, name));
}

const texts = files.filter((file) => /\.(js|mjs|css|html|svg|json)$/.test(file));
await Promise.all(texts.map(async (file) => writeFile(`${file}.br`, await compress(await readFile(file)))));
