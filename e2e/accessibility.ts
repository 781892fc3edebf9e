import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { AxeResults, NodeResult, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';
import { isWanted } from './contrast.ts';
import { journey } from './harness.ts';
import type { tour } from './tour.ts';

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
export async function findFaults(page: Page, where: string, more?: RunOptions): Promise<string[]> {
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
      !control.closest('[inert], [aria-hidden=true], [aria-disabled=true]') &&
      // Arrows lead to what is not chosen in a column.
      !control.matches('[aria-orientation=vertical] [tabindex="-1"]');
    const names = [...document.querySelectorAll(controls)].filter(canBeUsed).map((control, index) => {
      control.setAttribute('data-place', String(index));
      return control.outerHTML.slice(0, 200);
    });
    return names;
  }, CONTROLS);
  const missing = new Map(wanted.entries());
  // Text fields and scrollable parts are stops too. The way back stands before the title, where the focus begins: a list
  // that loads on has no end from which one comes around to it.
  for (let presses = 0; presses < wanted.length + 16 && missing.size > 0; presses += 1) {
    await page.keyboard.press(presses === 0 ? 'Shift+Tab' : 'Tab');
    const place = await page.evaluate(() => {
      const focused = document.activeElement;
      return focused && getComputedStyle(focused).outlineStyle !== 'none' ? focused.getAttribute('data-place') : null;
    });
    if (place) missing.delete(Number(place));
  }
  return [...missing.values()].map((html) => `${where}: out of reach for the Tab key\n  ${html}`);
}

export const report = (faults: string[]): void => {
  if (faults.length) throw new Error(`${faults.length} faults\n${faults.join('\n')}`);
};

/** Walks the tour in two languages and looks for faults wherever it stops. */
export function checkTour(name: string, road: typeof tour): void {
  for (const locale of ['en', 'vi'] as const) {
    journey(`accessibility of ${name}, ${locale}`, async (walk) => {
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
}
