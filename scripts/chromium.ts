/*
 * Yields the path of a Chromium-family browser: CHROMIUM_PATH if set, else the first existing file
 * among the guesses for this platform. On a miss, a process that runs as root installs Chromium
 * and fonts through apt, then searches again. If there is still nothing, the process ends with
 * code 1, so a caller that gets an answer has a path.
 */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';

const FONTS = ['fonts-thai-tlwg-ttf', 'fonts-nanum', 'fonts-noto-color-emoji'];

/** Where Chromium, Chrome or Edge lie when they were installed in the usual way. */
function usualPlaces(): string[] {
  const { PATH = '', HOME, PROGRAMFILES, LOCALAPPDATA, 'PROGRAMFILES(X86)': OLD_PROGRAMFILES } = process.env;
  if (process.platform === 'darwin') {
    // The empty prefix gives the system's /Applications, HOME the user's own.
    return ['Chromium', 'Google Chrome', 'Microsoft Edge'].flatMap((name) =>
      ['', HOME].map((home) => `${home}/Applications/${name}.app/Contents/MacOS/${name}`),
    );
  }
  if (process.platform === 'win32') {
    return [
      'Chromium\\Application\\chrome',
      'Google\\Chrome\\Application\\chrome',
      'Microsoft\\Edge\\Application\\msedge',
    ].flatMap((name) => [PROGRAMFILES, OLD_PROGRAMFILES, LOCALAPPDATA].map((folder) => `${folder}\\${name}.exe`));
  }
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge'];
  const folders = [...PATH.split(':'), '/snap/bin'];
  // Names come before folders: chromium in the last folder wins over google-chrome in the first.
  return names.flatMap((name) => folders.map((folder) => `${folder}/${name}`));
}

/**
 * The variable is taken as it stands, without a look at the disk.
 */
const find = (): string | undefined => process.env.CHROMIUM_PATH || usualPlaces().find((file) => existsSync(file));

const apt = (...args: string[]): void => {
  spawnSync('apt-get', args, {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
};

/** The browser that journeys walk in; installed where that can be done without asking. */
export function chromium(): string {
  let found = find();
  // Windows has no getuid; the optional call then gives undefined and nothing is installed.
  if (!found && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    apt('update', '-qq');
    apt('install', '-y', '-qq', 'chromium', ...FONTS);
    found = find();
  }
  if (!found) {
    console.error(`Chromium is missing. Install it or Chrome (on Debian: apt-get install chromium ${FONTS.join(' ')}),
or name it: CHROMIUM_PATH=/path/to/chromium`);
    process.exit(1);
  }
  return found;
}
