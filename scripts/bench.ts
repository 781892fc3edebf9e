// How the app starts for a customer who returns signed in, beside an empty page that the same tools built.
// Machines differ and are busy at times, so the two take turns and what counts are the ratios of one run.
import type { Page } from 'playwright-core';
import { environment } from '../backend/environment.ts';
import { open } from '../e2e/harness.ts';
import { enter, signIn } from '../e2e/steps.ts';
import { run } from './processes.ts';

const RUNS = 15;
const APP = process.env.DIST ?? 'dist';
const EMPTY = '.cache/empty';
const TILE = 'homeServiceAIR_CONDITIONER_SERVICE';

const median = (numbers: number[]): number => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? 0;
const kilobytes = (bytes: number): string => `${Math.round(bytes / 1000)} kB`;

/** Notes when a control with this test id can be pressed: it stands on the page and nothing covers it. */
const watch = (testID: string) => `(() => {
  const look = () => {
    const found = document.querySelector('[data-testid="${testID}"]');
    const { left, top, width, height } = found?.getBoundingClientRect() ?? { width: 0 };
    const hit = width && document.elementFromPoint(left + width / 2, top + height / 2);
    if (hit && (found.contains(hit) || hit.contains(found))) globalThis.__readyAt ??= performance.now();
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
})()`;

/** Starts a page again and again, each time with an empty cache. */
async function starter(page: Page, address: string, testID: string) {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.setCacheDisabled', { cacheDisabled: true });
  await page.addInitScript(watch(testID));
  const times: number[] = [];
  const loads: number[] = [];
  const start = async () => {
    const finished: { at: number; bytes: number }[] = [];
    const note = ({ timestamp, encodedDataLength }: { timestamp: number; encodedDataLength: number }) =>
      finished.push({ at: timestamp * 1000, bytes: encodedDataLength });
    session.on('Network.loadingFinished', note);
    let from = 0;
    session.once('Network.requestWillBeSent', ({ timestamp }) => {
      from = timestamp * 1000;
    });
    await page.goto(address);
    await page.waitForFunction('globalThis.__readyAt', undefined, { polling: 20 });
    const time = Number(await page.evaluate('globalThis.__readyAt'));
    session.off('Network.loadingFinished', note);
    times.push(time);
    loads.push(finished.filter(({ at }) => at - from <= time).reduce((sum, { bytes }) => sum + bytes, 0));
    // Nothing of this page may run while the other one is measured.
    await page.goto('about:blank');
  };
  return { session, start, time: () => median(times), bytes: () => median(loads) };
}

if (!process.argv.includes('--built')) {
  for (const [folder, page] of [
    [APP, undefined],
    [EMPTY, './gallery/EmptyPage'],
  ] as const) {
    const env = { ...process.env, DIST: folder, ...(page && { ROOT: page }) };
    const code = await run('node', ['scripts/build.ts'], { env, stdio: ['ignore', 'ignore', 'inherit'] });
    if (code !== 0) process.exit(code);
  }
}

const empty = await open({}, { DIST: EMPTY });
const { walk, close } = await open({}, { DIST: APP });
const { page, address } = walk;
await page.goto(address);
await enter(walk, 'VN');
await signIn(walk, '0912345678', environment('DEMO_PASSWORD'));
await page.waitForTimeout(1500);

const least = await starter(empty.walk.page, empty.walk.address, 'ready');
const app = await starter(page, address, TILE);
for (let count = 0; count < RUNS; count += 1) {
  await least.start();
  await app.start();
}
await empty.close();

const opened = [];
for (let count = 0; count < RUNS; count += 1) {
  await page.goto(address);
  await page.getByTestId(TILE).waitFor();
  await page.waitForTimeout(2000);
  opened.push(
    await page.evaluate(async (testID) => {
      const from = performance.now();
      document.querySelector<HTMLElement>(`[data-testid="${testID}"]`)?.click();
      while (!document.querySelector('[data-testid="btnBack"]')) await new Promise(requestAnimationFrame);
      return performance.now() - from;
    }, TILE),
  );
}
await app.session.send('Performance.enable');
const { metrics } = await app.session.send('Performance.getMetrics');
await close();

const row = (name: string, value: string, ratio?: number) =>
  console.log(`${name.padEnd(44)}${value.padStart(9)}${ratio ? `${ratio.toFixed(1)} times`.padStart(12) : ''}`);
console.log('');
row('Empty page: until it shows', `${Math.round(least.time())} ms`);
row('Empty page: loaded before that', kilobytes(least.bytes()));
row('App: until a service can be pressed', `${Math.round(app.time())} ms`, app.time() / least.time());
row('App: loaded before that', kilobytes(app.bytes()), app.bytes() / least.bytes());
row('From the tile to its introduction', `${Math.round(median(opened))} ms`);
row('Memory', kilobytes(metrics.find(({ name }) => name === 'JSHeapUsedSize')?.value ?? 0));
