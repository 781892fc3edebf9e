// Types, lint and the tests of what changed: for between two steps of work. With a text, only the tests whose file or
// name holds it.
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
    console.error(`No test holds “${text}”. Of a name that is put together, give a part that stands in the code.`);
    return 1;
  }
  const name = ofFile.length > 0 ? '.' : RegExp.escape(text);
  const backend = files.filter((file) => file.startsWith('backend'));
  const app = files.filter((file) => !backend.includes(file));
  const codes = [
    app.length > 0 && (await run('jest', ['-t', name, '--runTestsByPath', ...app])),
    backend.length > 0 &&
      (await run('node', ['--test', '--test-force-exit', `--test-name-pattern=${name}`, ...backend])),
  ];
  return codes.find(Boolean) || 0;
}

const text = process.argv.slice(2).join(' ');
process.exit(await (text ? runNamed(text) : runAll(['types', 'lint', 'changed'])));
