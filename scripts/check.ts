// Types, lint and the tests of what changed, for use while working. With a text, only the test files whose path contains it;
// if there are none, those that contain it themselves.
import { globSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { root, run } from './processes.ts';
import { runAll } from './steps.ts';

async function runNamed(text: string): Promise<number> {
  const all = globSync(['src/**/*.test.{ts,tsx}', 'backend/**/*.test.ts'], { cwd: root });
  const ofFile = all.filter((file) => file.includes(text));
  const files =
    ofFile.length > 0 ? ofFile : all.filter((file) => readFileSync(path.join(root, file), 'utf8').includes(text));
  if (files.length === 0) {
    console.error(`No test file contains “${text}”.`);
    return 1;
  }
  const backend = files.filter((file) => file.startsWith('backend'));
  const app = files.filter((file) => !backend.includes(file));
  const codes = [
    app.length > 0 && (await run('jest', ['--silent', '--runTestsByPath', ...app])),
    backend.length > 0 && (await run('node', ['--test', '--test-force-exit', ...backend])),
  ];
  return codes.find(Boolean) || 0;
}

const text = process.argv.slice(2).join(' ');
process.exit(await (text ? runNamed(text) : runAll(['types', 'lint', 'changed'])));
