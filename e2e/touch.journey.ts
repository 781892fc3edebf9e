import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './harness.ts';
import { enter } from './steps.ts';

type Point = readonly [x: number, y: number];

/** A finger on the glass: it goes from one point to another in so many steps, a frame each, and stays there. */
async function fingerOf(page: Page) {
  const session = await page.context().newCDPSession(page);
  const tell = (type: 'touchStart' | 'touchMove' | 'touchEnd', [x, y]: Point = [0, 0]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [{ x, y }] });
  return {
    async pull(from: Point, to: Point, steps: number) {
      await tell('touchStart', from);
      for (let step = 1; step <= steps; step++) {
        const part = step / steps;
        await tell('touchMove', [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part]);
        await page.waitForTimeout(10);
      }
    },
    lift: () => tell('touchEnd'),
  };
}

journey(
  'in the hand',
  async (walk) => {
    const { page, tap } = walk;
    const { pull, lift } = await fingerOf(page);
    const seen = (testID: string | RegExp) => page.getByTestId(testID).filter({ visible: true });
    await enter(walk);

    // The row of banners stays where the finger holds it, then rests on a slide.
    const banner = seen(/^marketingCampaign_/).first();
    await banner.waitFor();
    await page.waitForTimeout(1200);
    const { y = 0, height = 0 } = (await banner.boundingBox()) ?? {};
    const left = async () => (await banner.boundingBox())?.x;
    await pull([300, y + height / 2], [180, y + height / 2], 12);
    // The last step may be a frame away.
    await page.waitForTimeout(200);
    const held = await left();
    await page.waitForTimeout(3500);
    assert.equal(await left(), held);
    await lift();
    await page.waitForTimeout(600);
    assert.notEqual(await left(), held);

    // Nothing covers the last words of the page.
    const link = page.getByRole('link', { name: 'Privacy policy' });
    await link.waitFor();
    await page.mouse.move(195, 400);
    await page.mouse.wheel(0, 5000);
    await page.getByTestId('homeSupportChat').waitFor();
    await page.waitForTimeout(500);
    const isFree = await link.evaluate((element) => {
      const { left, right, top, height } = element.getBoundingClientRect();
      const isOn = (x: number) => element.contains(document.elementFromPoint(x, top + height / 2));
      return [left + 2, (left + right) / 2, right - 2].every(isOn);
    });
    assert.ok(isFree, 'Something lies over the privacy link');
    await page.mouse.wheel(0, -5000);

    // A sheet with a long list comes back from a short pull, and leaves after a long one.
    await tap('homeAllServices');
    const sheet = page.getByRole('dialog');
    await sheet.waitFor();
    await page.waitForTimeout(500);
    const top = (await sheet.boundingBox())?.y;
    await pull([195, 500], [195, 560], 30);
    assert.ok(((await sheet.boundingBox())?.y ?? 0) > (top ?? 0) + 40);
    await lift();
    await page.waitForTimeout(600);
    assert.equal((await sheet.boundingBox())?.y, top);
    await pull([195, 450], [195, 780], 8);
    await lift();
    await sheet.waitFor({ state: 'detached' });

    // The next list comes in with the finger.
    await tap('Tab_Activity');
    await seen('Tab_Schedule').waitFor();
    await pull([320, 500], [90, 500], 15);
    await lift();
    await page.waitForFunction("__navigation.params?.screen === 'Tab_Schedule'");
    assert.equal(await seen('Tab_Schedule').getAttribute('aria-selected'), 'true');
  },
  { hasTouch: true, isMobile: true },
);
