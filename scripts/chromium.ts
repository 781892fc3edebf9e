import { spawnSync } from 'node:child_process';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const FONTS = ['fonts-thai-tlwg-ttf', 'fonts-nanum', 'fonts-noto-color-emoji'];

const find = (): string | undefined =>
  process.env.CHROMIUM_PATH ||
  NAMES.map((name) => spawnSync('sh', ['-c', `command -v ${name}`], { encoding: 'utf8' }).stdout.trim()).find(Boolean);

const apt = (...args: string[]): void => {
  spawnSync('apt-get', args, {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
};

/** The browser that journeys walk in; installed where that can be done without asking. */
export function chromium(): string {
  let found = find();
  if (!found && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    apt('update', '-qq');
    apt('install', '-y', '-qq', 'chromium', ...FONTS);
    found = find();
  }
  if (!found) {
    console.error(`Chromium is missing. Install it (on Debian: apt-get install chromium ${FONTS.join(' ')}),
or name it: CHROMIUM_PATH=/path/to/chromium`);
    process.exit(1);
  }
  return found;
}
