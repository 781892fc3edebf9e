// Walks the browser journeys, or those whose name holds the given text, against the release build.
import { existsSync, mkdirSync, readdirSync, rmSync } from 'node:fs';
import path from 'node:path';
import { root, run } from './processes.ts';

const args = process.argv.slice(2);
const names = args.filter((word) => !word.startsWith('--'));
const files = readdirSync(path.join(root, 'e2e'))
  .filter((file) => file.endsWith('.journey.ts') && (!names.length || names.some((name) => file.includes(name))))
  .map((file) => `e2e/${file}`);
if (!files.length) {
  console.error(`No journey is called ${names.join(' or ')}.`);
  process.exit(1);
}

if (!args.includes('--built') || !existsSync(path.join(root, 'dist/index.html'))) {
  const code = await run('node', ['scripts/build.ts']);
  if (code !== 0) process.exit(code);
}

// A busy machine can make a walk too slow for its limits. What failed is walked once more, on its own.
const passed = path.join(root, '.cache/journeys.json');
mkdirSync(path.dirname(passed), { recursive: true });
rmSync(passed, { force: true });
const walk = (atOnce: number) =>
  run('node', ['--test', `--test-rerun-failures=${passed}`, `--test-concurrency=${atOnce}`, ...files]);
let code = await walk(4);
if (code !== 0) {
  console.log('Some journeys failed. Walking these again, one at a time …');
  code = await walk(1);
}
process.exit(code);
