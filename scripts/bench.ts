// How the app starts for a customer who returns signed in, beside an empty page that the same tools built.
// Machines differ, so what counts are the ratios of one run.
import type { CDPSession, Page } from 'playwright-core';
import { environment } from '../backend/environment.ts';
import { open } from '../e2e/harness.ts';
import { enter, signIn } from '../e2e/steps.ts';
import { run } from './processes.ts';

const RUNS = 7;
const EMPTY = '.cache/empty';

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

async function start(page: Page, session: CDPSession, address: string, testID: string) {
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
  await page.getByTestId(testID).first().waitFor();
  session.off('Network.loadingFinished', note);
  const bytes = finished.filter(({ at }) => at - from <= time).reduce((sum, entry) => sum + entry.bytes, 0);
  return { time, bytes };
}

async function measure(page: Page, address: string, testID: string) {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.setCacheDisabled', { cacheDisabled: true });
  await page.addInitScript(watch(testID));
  const starts: Awaited<ReturnType<typeof start>>[] = [];
  for (let count = 0; count < RUNS; count += 1) starts.push(await start(page, session, address, testID));
  return {
    session,
    time: median(starts.map(({ time }) => time)),
    bytes: median(starts.map(({ bytes }) => bytes)),
  };
}

const TILE = 'homeServiceAIR_CONDITIONER_SERVICE';

for (const [folder, page] of [
  ['dist', undefined],
  [EMPTY, './gallery/EmptyPage'],
] as const) {
  const env = { ...process.env, DIST: folder, ...(page && { ROOT: page }) };
  const code = await run('node', ['scripts/build.ts'], { env, stdio: ['ignore', 'ignore', 'inherit'] });
  if (code !== 0) process.exit(code);
}

const empty = await open({}, { DIST: EMPTY });
const least = await measure(empty.walk.page, empty.walk.address, 'ready');
await empty.close();

const { walk, close } = await open();
const { page, address } = walk;
await page.goto(address);
await enter(walk, 'VN');
await signIn(walk, '0912345678', environment('DEMO_PASSWORD'));
await page.waitForTimeout(1500);
const app = await measure(page, address, TILE);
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
row('Empty page: until it shows', `${Math.round(least.time)} ms`);
row('Empty page: loaded before that', kilobytes(least.bytes));
row('App: until a service can be pressed', `${Math.round(app.time)} ms`, app.time / least.time);
row('App: loaded before that', kilobytes(app.bytes), app.bytes / least.bytes);
row('From the tile to its introduction', `${Math.round(median(opened))} ms`);
row('Memory', kilobytes(metrics.find(({ name }) => name === 'JSHeapUsedSize')?.value ?? 0));
