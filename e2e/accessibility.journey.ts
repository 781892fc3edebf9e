/*
 * Registers the accessibility checks of the booking tour, then walks one booking by keys alone on
 * a small screen, and last builds the gallery and lets axe look at it. In the keyboard walk, press
 * and write both go through reach, which moves the focus with Tab, while opens checks a screen's
 * title, focus and room before the next keys are pressed. The gallery test runs outside the
 * journey helper with an environment of its own, so it has to close what it opened.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';
import { run } from '../scripts/processes.ts';
import { checkTour, findFaults, report } from './accessibility.ts';
import { journey, open } from './harness.ts';
import { enlargeText } from './largeText.ts';
import { tour } from './tour.ts';

// Registers two journeys, English and Vietnamese; the English one also looks for controls that Tab
// passes by.
checkTour('a booking', tour);

type Role = Parameters<Page['getByRole']>[0];

/** Controls that are narrower than their words. */
const findNarrow = (page: Page): Promise<string[]> =>
  page.evaluate(() =>
    [...document.querySelectorAll('main [role=button], main [role=radio], main [role=checkbox]')]
      .filter((control) => control.checkVisibility() && control.scrollWidth > control.clientWidth + 2)
      .map((control) => control.textContent),
  );

journey(
  'a booking by keyboard, with text twice as large',
  async ({ page }) => {
    await enlargeText(page, 2);
    await page.reload();
    const reach = async (role: Role, name: string | RegExp) => {
      const control = page.getByRole(role, { name, exact: true }).filter({ visible: true }).first();
      await control.waitFor();
      // The focus is looked at before each press, so a control that has it already costs no key.
      // The last press is not followed by a look: a control may be 59 Tabs away, not 60.
      for (let presses = 0; presses < 60; presses += 1) {
        if (await control.evaluate((element) => element === document.activeElement)) return;
        await page.keyboard.press('Tab');
      }
      throw new Error(`The Tab key does not lead to ${name}`);
    };
    const press = async (role: Role, name: string | RegExp) => {
      await reach(role, name);
      // Space is the key that chooses a radio button; Enter sets off the others.
      await page.keyboard.press(role === 'radio' ? 'Space' : 'Enter');
    };
    const write = async (name: string, text: string) => {
      await reach('textbox', name);
      await page.keyboard.type(text);
    };
    /** It says its name, begins with it, and has room for its words. */
    const opens = async (title: string) => {
      const isThere = (name: string) => document.title === name && document.activeElement?.textContent === name;
      // Runs inside the page, so the title is handed over as an argument. Waiting for title and
      // focus together keeps findNarrow from measuring the screen before.
      await page.waitForFunction(isThere, title);
      assert.deepEqual(await findNarrow(page), [], title);
    };

    await opens('Choose your country');
    await press('radio', 'Vietnam');
    await press('button', 'Next');
    await opens('Choose a service');
    await press('button', 'Skip');
    await press('button', 'Log in or sign up');
    await press('button', 'Log in');
    await opens('Log in');
    await write('Phone number (required)', '0912345678');
    await write('Password (required)', 'Vindaro123');
    await press('button', 'Log in');
    await press('button', 'Home cleaning');
    await press('button', 'Start now');
    await press('button', /^27 Trần Quang Diệu/);
    await opens('27 Trần Quang Diệu');
    await press('radio', /^2 hours/);
    // The digit before Next makes this wait until the button's name holds a number.
    await press('button', /\d.*Next/);
    await opens('Home cleaning');
    await press('radio', /8 January/);
    await press('button', /\d.*Next/);
    await press('button', 'Close');
    await opens('Confirm and book');
    await press('button', 'Book');
    await opens('It’s booked');
  },
  { viewport: { width: 360, height: 640 } },
);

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
  // Build and open get the same ROOT and DIST, so that what is opened is what was just built.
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
    // The tallest scrollHeight counts, not the document's, since a part that scrolls by itself
    // hides its length from the document.
    await walk.page.setViewportSize({ width: 430, height });
    await walk.page.waitForTimeout(1500);
    report(await findFaults(walk.page, 'gallery', PIECES));
  } finally {
    await close();
  }
});
