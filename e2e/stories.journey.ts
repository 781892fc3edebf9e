/*
 * Plays a story for a few seconds, opens another and goes back, then checks that the first has
 * kept its position. A push with `navigateTo` leads to the list, so it has to come after the
 * sign-in.
 */
import assert from 'node:assert/strict';
import { journey } from './harness.ts';
import { enter, home, signIn } from './steps.ts';

const MINH = {
  isoCode: 'VN',
  phone: '0987000845',
  password: 'Minh1234',
  name: 'Minh',
  locations: [home],
  language: 'en',
};

journey('stories', async (walk) => {
  const { page, control, tap } = walk;
  const { _id: customerId } = await control.send<{ _id: string }>('customers', MINH);
  await enter(walk);
  await signIn(walk, MINH.phone, MINH.password);
  await control.send('push', {
    customerId,
    title: 'A story',
    body: 'For tonight',
    data: { navigateTo: 'StoryTellingList' },
    opened: true,
  });

  // Heard for some seconds, then another one: the first waits where it stopped.
  await tap('story_story-moon');
  await page.waitForFunction(() =>
    /^00:\d\d$/.test(document.querySelector('[data-testid="storyLength"]')?.textContent ?? ''),
  );
  await tap('btnPlayStory');
  // Real playing time, half a second more than the last assert demands.
  await page.waitForTimeout(3500);
  await tap('more_story-owl');
  await page.getByRole('heading', { name: 'The owl who couldn’t sleep' }).waitFor();
  await tap('btnBack');
  await tap('reading_story-moon');
  const bar = page.getByTestId('storyDetailScreen').getByRole('progressbar');
  await page
    .getByTestId('storyLength')
    .filter({ hasText: /^00:\d\d$/ })
    .waitFor();
  // `getAttribute` gives text or null; null becomes 0, so a bar without a value fails here.
  assert.ok(Number(await bar.getAttribute('aria-valuenow')) >= 3);
});
