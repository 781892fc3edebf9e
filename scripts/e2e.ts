// Walks the browser journeys, or those whose name holds the given text, against the release build. With `--lean absent`,
// `null` or `empty`, the backend sends no more than it must: see `backend/promises`.
import { existsSync, mkdirSync, readdirSync, readFileSync } from 'node:fs';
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

// A busy machine can make a walk too slow for its limits. Files with a journey that failed are walked once more, on their own.
const failed = path.join(root, '.cache/failed-journeys.txt');
mkdirSync(path.dirname(failed), { recursive: true });
const walk = (atOnce: number, walked: readonly string[]) =>
  run(
    'node',
    [
      '--test',
      `--test-concurrency=${atOnce}`,
      '--test-reporter=spec',
      '--test-reporter-destination=stdout',
      '--test-reporter=./scripts/test/failedFiles.ts',
      `--test-reporter-destination=${failed}`,
      ...walked,
    ],
    { env: { ...process.env, BACKEND_LEAN: values.lean } },
  );
let code = await walk(4, files);
if (code !== 0) {
  const again = readFileSync(failed, 'utf8').split('\n').filter(Boolean);
  console.log('Some journeys failed. Walking their files again, one at a time …');
  code = await walk(1, again.length > 0 ? again : files);
  if (code === 0) for (const file of again) console.log(`! needed a second try: ${path.relative(root, file)}`);
}
process.exit(code);
