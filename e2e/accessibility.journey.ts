import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { test } from 'node:test';
import type { AxeResults, NodeResult, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';
import { run } from '../scripts/processes.ts';
import { isWanted } from './contrast.ts';
import { journey, open } from './harness.ts';
import { tour } from './tour.ts';
import { tourAfterWork } from './tourAfterWork.ts';
import { tourCommunity } from './tourCommunity.ts';
import { tourGames } from './tourGames.ts';
import { tourOfCompany } from './tourOfCompany.ts';
import { tourRewards } from './tourRewards.ts';
import { tourVouchers } from './tourVouchers.ts';

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');
const options: RunOptions = { iframes: false, resultTypes: ['violations'] };

/** What axe says of a weak contrast. */
interface Colors {
  fgColor: string;
  bgColor: string;
}
const isFixed = ({ any: [check] }: NodeResult): boolean => {
  const colors = check?.data as Colors | undefined;
  return Boolean(colors && isWanted(colors.fgColor, colors.bgColor));
};

/** The faults on the page, one a line. */
async function findFaults(page: Page, where: string, more?: RunOptions): Promise<string[]> {
  await page.evaluate(axe);
  const all = JSON.stringify({ ...options, ...more });
  const { violations } = await page.evaluate<AxeResults>(`axe.run(document, ${all})`);
  return violations.flatMap(({ id, nodes }) =>
    nodes
      .filter((node) => id !== 'color-contrast' || !isFixed(node))
      .map(({ failureSummary, html }) => `${where}: ${id}\n  ${html.slice(0, 200)}\n  ${failureSummary}`),
  );
}

const CONTROLS = ['button', 'link', 'radio', 'checkbox', 'switch', 'tab'].map((role) => `[role=${role}]`).join(', ');

/** Controls that the Tab key passes by, or that don't show when they have the focus. Text fields show it by their frame. */
async function findUnreached(page: Page, where: string): Promise<string[]> {
  const wanted = await page.evaluate((controls) => {
    const canBeUsed = (control: Element) =>
      control.checkVisibility({ visibilityProperty: true }) &&
      !control.closest('[inert], [aria-hidden=true], [aria-disabled=true]');
    const names = [...document.querySelectorAll(controls)].filter(canBeUsed).map((control, index) => {
      control.setAttribute('data-place', String(index));
      return control.outerHTML.slice(0, 200);
    });
    return names;
  }, CONTROLS);
  const missing = new Map(wanted.entries());
  // Text fields and scrollable parts are stops too.
  for (let presses = wanted.length + 15; presses > 0 && missing.size > 0; presses -= 1) {
    await page.keyboard.press('Tab');
    const place = await page.evaluate(() => {
      const focused = document.activeElement;
      return focused && getComputedStyle(focused).outlineStyle !== 'none' ? focused.getAttribute('data-place') : null;
    });
    if (place) missing.delete(Number(place));
  }
  return [...missing.values()].map((html) => `${where}: out of reach for the Tab key\n  ${html}`);
}

const report = (faults: string[]): void => {
  if (faults.length) throw new Error(`${faults.length} faults\n${faults.join('\n')}`);
};

const TOURS = {
  accessibility: tour,
  'accessibility after the work': tourAfterWork,
  'accessibility of rewards': tourRewards,
  'accessibility of vouchers': tourVouchers,
  'accessibility of a company': tourOfCompany,
  'accessibility of the community': tourCommunity,
  'accessibility of games': tourGames,
};
const WALKS = Object.entries(TOURS).flatMap(([name, road]) =>
  (['en', 'vi'] as const).map((locale) => ({ name, road, locale })),
);

for (const { name, road, locale } of WALKS) {
  journey(`${name}, ${locale}`, async (walk) => {
    const faults: string[] = [];
    await road(walk, locale, async (place) => {
      // Colours of what is still fading in are nobody's choice.
      await walk.page.waitForTimeout(600);
      faults.push(...(await findFaults(walk.page, place)));
      // The keys take the same way in every language.
      if (locale === 'en') faults.push(...(await findUnreached(walk.page, place)));
    });
    report(faults);
  });
}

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
