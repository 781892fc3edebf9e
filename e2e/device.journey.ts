import { tmpdir } from 'node:os';
import path from 'node:path';
import { filmOf } from './film.ts';
import { journey } from './harness.ts';

// Camera, sound and the like in a real browser, on the page of the gallery that shows them.

const CODE = 'T-task-1-W-tasker-9';

journey(
  'device',
  async ({ page, tap }) => {
    await page.goto(new URL('?only=device', page.url()).href);
    await tap('scan');
    await page.getByTestId('scanned').filter({ hasText: CODE }).waitFor();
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
    await news('click', 'ended ended');
    await news('nothing', 'failed');
    await tap('play music');
    await tap('half music');
    await tap('time music');
    await news('music', ' [45]\\.\\d');

    await tap('record film');
    await news('film', 'ready ended');
    await tap('missing film');
    await news('film', 'failed');

    await tap('take card');
    await page.waitForFunction(() => document.querySelector<HTMLImageElement>('[data-testid=taken] img')?.naturalWidth);
  },
  {},
  { ROOT: './gallery/index', DIST: '.cache/gallery' },
  filmOf(CODE, path.join(tmpdir(), 'vindaro-code.y4m')),
);
