/*
 * Runs two journeys' worth of checks in one browser session: scanning a code, sounds, film and
 * taking a picture on the gallery page, then a voice call between a customer and a tasker. The
 * checks read the text of elements whose test id starts with "news", where the latest event stands
 * last. The call comes at the end because it loads the gallery page again with its own parameters.
 */
import assert from 'node:assert/strict';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { callToken } from '../backend/calls/keys.ts';
import { filmOf } from './film.ts';
import { journey, type Walk } from './harness.ts';
import { holdVoices, keepLines, loudness, PHONES, SILENCE } from './voiceLine.ts';

// Camera, sound and the like in a real browser, on the page of the gallery that shows them.

const CODE = 'T-task-1-W-tasker-9';
/**
 * Needs a customer and a confirmed booking first, because the tasker's id comes from the booking's
 * acceptedTasker. The customer's page and a second page for the tasker share one browser context,
 * and sound is measured on both.
 */
async function talk({ page, backend, control, tap }: Walk): Promise<void> {
  const { _id: me } = await control.send<{ _id: string }>('customers', { isoCode: 'VN', phone: '0987000555' });
  const task = { customerId: me, serviceName: 'CLEANING', status: 'CONFIRMED' };
  const { acceptedTasker } = await control.send<{ acceptedTasker: { _id: string }[] }>('tasks', task);
  const tasker = acceptedTasker[0]?._id ?? '';
  const voices = await holdVoices(page);
  const other = await page.context().newPage();
  await Promise.all([page, other].map(keepLines));
  await page.goto(
    new URL(`?${new URLSearchParams({ only: 'device', call: callToken(me), me, tasker })}`, page.url()).href,
  );
  await other.goto(`${backend}/tasker/${tasker}`);
  // The pattern is tied to the end of the text, so "joined" passes only when it is the latest
  // state, whatever came before it.
  const until = (states: string) =>
    page
      .getByTestId('news call')
      .filter({ hasText: new RegExp(`${states}$`) })
      .waitFor({ timeout: 30_000 });
  const hear = () => Promise.all([loudness(page), loudness(other)]);

  await tap('open calls');
  await tap('call tasker');
  await until('joining ringing');
  await other.getByText('Answer').click();
  await until('joined');
  await other.getByText('connected').waitFor();
  const [fromTasker, fromCustomer] = await hear();
  assert.ok(fromTasker > SILENCE && fromCustomer > SILENCE, 'Both hear each other');
  await tap('mute call');
  // Half a second lets sound already under way fade before the level is measured.
  await page.waitForTimeout(500);
  assert.ok((await loudness(other)) < SILENCE, 'The customer is muted');
  await tap('unmute call');

  voices.cut();
  await until('reconnecting joined');
  assert.ok((await loudness(page)) > SILENCE, 'The voice has found a new way');
  await other.getByText('Hang up').click();
  await until(`left by ${tasker}`);

  // This time the call comes from the tasker's side and the customer ends it, so the last state
  // names the customer's id instead of the tasker's.
  await control.send('phone-calls', { step: 'call', taskerId: tasker, customerId: me });
  await until('ringing');
  await tap('answer call');
  await until('joined');
  await tap('end call');
  await until(`left by ${me}`);
  await other.getByText('The call is over').waitFor();
}

journey(
  'device',
  async (walk) => {
    const { page, tap } = walk;
    await page.goto(new URL('?only=device', page.url()).href);
    await tap('scan');
    await page.getByTestId('scanned').filter({ hasText: CODE }).waitFor();
    // The second tap on the same button closes the scanner: its video element has to leave the
    // page.
    await tap('scan');
    await page.locator('video').waitFor({ state: 'detached' });

    const news = (name: string, text: string) =>
      page
        .getByTestId(`news ${name}`)
        .filter({ hasText: new RegExp(`${text}$`) })
        .waitFor();
    await tap('play click');
    await news('click', 'loaded ended');
    await tap('play click');
    // Two endings in a row, with no "loaded" between them, show that the second play used the
    // sound already loaded.
    await news('click', 'ended ended');
    await news('nothing', 'failed');
    await tap('play music');
    await tap('half music');
    await tap('time music');
    // Matches a last entry such as 4.8 or 5.1, the position after the jump to the middle.
    await news('music', ' [45]\\.\\d');

    await tap('record film');
    await news('film', 'ready ended');
    await tap('missing film');
    await news('film', 'failed');

    await tap('take card');
    // naturalWidth is undefined without an image and 0 until it has loaded, so a truthy value
    // means a picture with real pixels.
    await page.waitForFunction(() => document.querySelector<HTMLImageElement>('[data-testid=taken] img')?.naturalWidth);

    await talk(walk);
  },
  {},
  { ROOT: './gallery/index', DIST: '.cache/gallery' },
  [...filmOf(CODE, path.join(tmpdir(), 'vindaro-code.y4m')), ...PHONES],
);
