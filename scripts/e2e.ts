// Walks the browser journeys, or those whose name holds the given text, against the release build. With `--lean absent` or
// `--lean null` the backend says no more than it must.
import { existsSync, mkdirSync, readdirSync, rmSync } from 'node:fs';
import path from 'node:path';
import { parseArgs } from 'node:util';
import { root, run } from './processes.ts';

const { values, positionals: names } = parseArgs({
  allowPositionals: true,
  options: { built: { type: 'boolean' }, lean: { type: 'string', default: '' } },
});
const files = readdirSync(path.join(root, 'e2e'))
  .filter((file) => file.endsWith('.journey.ts') && (!names.length || names.some((name) => file.includes(name))))
  .map((file) => `e2e/${file}`);
if (!files.length) {
  console.error(`No journey is called ${names.join(' or ')}.`);
  process.exit(1);
}

if (!values.built || !existsSync(path.join(root, 'dist/index.html'))) {
  const code = await run('node', ['scripts/build.ts']);
  if (code !== 0) process.exit(code);
}

// A busy machine can make a walk too slow for its limits. What failed is walked once more, on its own.
const passed = path.join(root, '.cache/journeys.json');
mkdirSync(path.dirname(passed), { recursive: true });
rmSync(passed, { force: true });
const walk = (atOnce: number) =>
  run('node', ['--test', `--test-rerun-failures=${passed}`, `--test-concurrency=${atOnce}`, ...files], {
    env: { ...process.env, BACKEND_LEAN: values.lean },
  });
let code = await walk(4);
if (code !== 0) {
  console.log('Some journeys failed. Walking these again, one at a time …');
  code = await walk(1);
}
process.exit(code);
