import assert from 'node:assert/strict';
import { journey } from './harness.ts';
import { enter, signIn } from './steps.ts';

journey('stories', async (walk) => {
  const { page, control, tap } = walk;
  await enter(walk);
  await signIn(walk, '0912345678', 'Vindaro123');
  const customerId = await page.evaluate(
    () => /"userId":"([^"]+)"/.exec(localStorage.getItem('persist:auth') ?? '')?.[1],
  );
  await control.send('push', {
    customerId,
    title: 'A story',
    body: 'For tonight',
    data: { navigateTo: 'StoryTellingList' },
    opened: true,
  });

  // Heard for some seconds, then another one: the first waits where it stopped.
  await tap('story_story-moon');
  await page
    .getByTestId('storyLength')
    .filter({ hasText: /^00:\d\d$/ })
    .waitFor();
  await tap('btnPlayStory');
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
  assert.ok(Number(await bar.getAttribute('aria-valuenow')) >= 3);
});
