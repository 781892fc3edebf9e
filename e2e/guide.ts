import assert from 'node:assert/strict';
import type { Locale } from '../src/lib/constants/countries.ts';
import type { Walk } from './harness.ts';
import { enter } from './steps.ts';

type Show = (name: string) => Promise<void>;

/** Opens many screens one after the other, and shows each. */
export type Tour = (walk: Walk, language: Locale, show: Show) => Promise<void>;

/** From the very first start to the home tab, in this language. */
export async function enterIn(walk: Walk, language: Locale): Promise<void> {
  await walk.tap('chooseLanguageHeaderButton');
  await walk.tap(`modalChooseTheLanguageItemBtn-${language}`);
  await walk.page.getByRole('dialog').waitFor({ state: 'detached' });
  await enter(walk);
}

/** What a tour does again and again. */
export function guide({ page, tap }: Walk, show: Show) {
  const seen = (testID: string) => page.getByTestId(testID).filter({ visible: true }).first();
  const leave = async () => {
    await page.keyboard.press('Escape');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  };
  return {
    back: () => tap('btnBack'),
    /** Shows a screen once this is on it. */
    screen: async (name: string, testID: string) => {
      await seen(testID).waitFor();
      await show(name);
    },
    leave,
    /** Something that opens over the screen, and leaves with Escape. */
    over: async (name: string, testID: string) => {
      await tap(testID);
      await page.getByRole('dialog').waitFor();
      await show(name);
      await leave();
      const isBack = await seen(testID).evaluate(
        (control) => document.activeElement !== document.body && document.activeElement?.contains(control),
      );
      assert.ok(isBack, `${name}: the focus has not come back`);
    },
  };
}
