// How the app starts for a customer who returns signed in, beside an empty page that the same tools built.
// Machines differ and are busy at times, so the two take turns and what counts are the ratios of one run. `DIST` may name
// several builds, to be compared in that run: DIST=dist,before npm run bench -- --built
import { existsSync } from 'node:fs';
import path from 'node:path';
import type { Page } from 'playwright-core';
import { environment } from '../backend/environment.ts';
import { open } from '../e2e/harness.ts';
import { enter, signIn } from '../e2e/steps.ts';
import { root, run } from './processes.ts';

const RUNS = 15;
const APPS = (process.env.DIST ?? 'dist').split(',');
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

/** Starts a page again and again, with the cache that the last start has left. */
async function starter(page: Page, address: string, testID: string) {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await page.addInitScript(watch(testID));
  const times: number[] = [];
  const open = async () => {
    await page.goto(address);
    await page.waitForFunction('globalThis.__readyAt', undefined, { polling: 20 });
    return Number(await page.evaluate('globalThis.__readyAt'));
  };
  // Nothing of this page may run while another one is measured.
  const leave = () => page.goto('about:blank');
  const start = async () => {
    times.push(await open());
    await leave();
  };
  /** What the very first start loads until then. */
  const firstLoad = async () => {
    const finished: { at: number; bytes: number }[] = [];
    const note = ({ timestamp, encodedDataLength }: { timestamp: number; encodedDataLength: number }) =>
      finished.push({ at: timestamp * 1000, bytes: encodedDataLength });
    let from = 0;
    session.once('Network.requestWillBeSent', ({ timestamp }) => {
      from = timestamp * 1000;
    });
    session.on('Network.loadingFinished', note);
    await session.send('Network.setCacheDisabled', { cacheDisabled: true });
    const time = await open();
    session.off('Network.loadingFinished', note);
    await session.send('Network.setCacheDisabled', { cacheDisabled: false });
    await leave();
    return finished.filter(({ at }) => at - from <= time).reduce((sum, { bytes }) => sum + bytes, 0);
  };
  return { session, start, firstLoad, time: () => median(times) };
}

for (const [folder = '', page] of [[APPS[0]], [EMPTY, './gallery/EmptyPage']]) {
  if (process.argv.includes('--built') && existsSync(path.join(root, folder, 'index.html'))) continue;
  const env = { ...process.env, DIST: folder, ...(page && { ROOT: page }) };
  const code = await run('node', ['scripts/build.ts'], { env, stdio: ['ignore', 'ignore', 'inherit'] });
  if (code !== 0) process.exit(code);
}

/** The build in this folder, with a customer signed in. */
async function begin(folder: string) {
  const { walk, close } = await open({}, { DIST: folder });
  const { page, address } = walk;
  await page.goto(address);
  await enter(walk, 'VN');
  await signIn(walk, '0912345678', environment('DEMO_PASSWORD'));
  await page.waitForTimeout(1500);
  const app = await starter(page, address, TILE);
  const opened: number[] = [];
  /** From a tap on the home tab to what it opens. */
  const tap = async () => {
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
  };
  const memory = async () => {
    await app.session.send('HeapProfiler.collectGarbage');
    await app.session.send('Performance.enable');
    const { metrics } = await app.session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'JSHeapUsedSize')?.value ?? 0;
  };
  return { ...app, folder, tap, tapTime: () => median(opened), memory, close };
}

const empty = await open({}, { DIST: EMPTY });
const least = await starter(empty.walk.page, empty.walk.address, 'ready');
const apps = await Promise.all(APPS.map(begin));
const leastLoad = await least.firstLoad();
const loads = new Map<unknown, number>();
for (const app of apps) loads.set(app, await app.firstLoad());
for (let count = 0; count < RUNS; count += 1) {
  for (const page of [least, ...apps]) await page.start();
}
await empty.close();
for (let count = 0; count < RUNS; count += 1) {
  for (const app of apps) await app.tap();
}

const row = (name: string, value: string, ratio?: number) =>
  console.log(`${name.padEnd(44)}${value.padStart(9)}${ratio ? `${ratio.toFixed(1)} times`.padStart(12) : ''}`);
console.log('');
row('Empty page: until it shows', `${Math.round(least.time())} ms`);
row('Empty page: the first load', kilobytes(leastLoad));
for (const app of apps) {
  const load = loads.get(app) ?? 0;
  console.log(apps.length > 1 ? `\n${app.folder}` : '');
  row('App: until a service can be pressed', `${Math.round(app.time())} ms`, app.time() / least.time());
  row('App: the first load until then', kilobytes(load), load / leastLoad);
  row('From the tile to its introduction', `${Math.round(app.tapTime())} ms`);
  row('Memory', kilobytes(await app.memory()));
  await app.close();
}
