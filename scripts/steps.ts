import { spawnSync } from 'node:child_process';
import { rmSync } from 'node:fs';
import path from 'node:path';
import { root, runQuietly } from './processes.ts';
import { KIT_KEYS } from './test/kits/keys.ts';

type Command = readonly [string, ...string[]];

const BACKEND_TESTS: Command = ['node', '--test', 'backend/**/*.test.ts'];
const bundle = (platform: string): Command => ['expo', 'export', '-p', platform, '--output-dir', `.cache/${platform}`];

const git = (...args: string[]): boolean => spawnSync('git', args, { cwd: root, stdio: 'ignore' }).status === 0;

/** Tests of the last commit and of what is not committed yet: the app's by file, the backend's as a whole. */
function changed(): readonly Command[] {
  const since = git('rev-parse', 'HEAD~1') ? 'HEAD~1' : 'HEAD';
  const hasBackend = !git('diff', '--quiet', since, '--', 'backend', 'src/lib/constants', 'src/lib/records');
  return [
    ['jest', `--changedSince=${since}`, '--passWithNoTests'],
    // Texts are found by their folder, so nothing else leads from one that changed to its test.
    ['jest', 'src/texts'],
    ...(hasBackend ? [BACKEND_TESTS] : []),
  ];
}

/** Every check by its name. The commands of one check run side by side. */
const STEPS = {
  types: [
    ['tsc', '--noEmit'],
    ['tsc', '--noEmit', '-p', 'tsconfig.web.json'],
    ['tsc', '-p', 'tsconfig.node.json'],
  ],
  lint: [
    ['oxlint', '--quiet'],
    ['biome', 'check', '--diagnostic-level=error'],
    ['node', 'scripts/pictures/build.ts', '--check'],
  ],
  changed: changed(),
  unit: [['jest', '--silent'], BACKEND_TESTS],
  build: [['node', 'scripts/build.ts']],
  journeys: [['node', 'scripts/e2e.ts', '--built']],
  phones: [bundle('android'), bundle('ios')],
  // Once more, with the kits of the outside services.
  kits: [bundle('android'), bundle('ios')],
  projects: [['node', '--test', 'scripts/test/*.test.ts']],
} satisfies Record<string, readonly Command[]>;

export type Step = keyof typeof STEPS;

/** Adds up the passed tests, as Jest and Node's test runner report them. */
const countPassed = (output: string): number =>
  Array.from(output.matchAll(/^(?:Tests:.*?(\d+) passed|. pass (\d+))/gm), ([, byJest, byNode]) =>
    Number(byJest ?? byNode),
  ).reduce((sum, count) => sum + count, 0);

/**
 * Runs checks one after the other; resolves to the exit code of the first that fails. Only a failed check prints all that
 * its commands say. A passed one prints a line, and the lines that begin with "!".
 */
export async function runAll(names: readonly Step[]): Promise<number> {
  let passedTests = 0;
  for (const name of names) {
    const from = Date.now();
    const env = name === 'kits' ? { ...process.env, ...KIT_KEYS } : process.env;
    const results = await Promise.all(STEPS[name].map(([command, ...args]) => runQuietly(command, args, { env })));
    const failed = results.find(({ code }) => code !== 0);
    if (failed) console.log(failed.output);
    const output = results.map((result) => result.output).join('\n');
    const passed = countPassed(output);
    const time = `${Math.round((Date.now() - from) / 1000)} s`;
    console.log(`${failed ? '✗' : '✓'} ${name} (${passed ? `${passed} tests, ` : ''}${time})`);
    for (const note of output.match(/^! .*$/gm) ?? []) console.log(`  ${note}`);
    if (failed) return failed.code;
    passedTests += passed;
  }
  rmSync(path.join(root, '.cache'), { recursive: true, force: true });
  console.log(`${passedTests} passed, 0 failed`);
  return 0;
}
