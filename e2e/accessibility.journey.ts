import { test } from 'node:test';
import type { RunOptions } from 'axe-core';
import { run } from '../scripts/processes.ts';
import { checkTour, findFaults, report } from './accessibility.ts';
import { open } from './harness.ts';
import { tour } from './tour.ts';

checkTour('a booking', tour);

// Components stand here without the screen that gives them their place. The last rule takes hour and minute, which
// are two texts, for one number.
const SCREEN_RULES = [
  'region',
  'landmark-no-duplicate-main',
  'landmark-unique',
  'heading-order',
  'label-content-name-mismatch',
];
const PIECES: RunOptions = { rules: Object.fromEntries(SCREEN_RULES.map((rule) => [rule, { enabled: false }])) };

test('accessibility of the gallery', { timeout: 180_000 }, async () => {
  const env = { ROOT: './gallery/index', DIST: '.cache/gallery' };
  if ((await run('node', ['scripts/build.ts'], { env: { ...process.env, ...env }, stdio: 'ignore' })) !== 0) {
    throw new Error('The gallery could not be built');
  }
  const { walk, close } = await open({}, env);
  try {
    await walk.page.goto(walk.address);
    await walk.page.getByRole('heading').first().waitFor();
    // Colours are told apart only where they can be seen.
    const height = await walk.page.evaluate(() =>
      Math.max(...[...document.querySelectorAll('#root *')].map(({ scrollHeight }) => scrollHeight)),
    );
    await walk.page.setViewportSize({ width: 430, height });
    await walk.page.waitForTimeout(1500);
    report(await findFaults(walk.page, 'gallery', PIECES));
  } finally {
    await close();
  }
});
