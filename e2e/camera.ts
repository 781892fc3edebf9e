/*
 * Writes a QR code as a short video file that Chromium plays in place of a camera. `film` draws
 * the picture, and `fakeCamera` pairs the launch arguments with a function that replaces the
 * file's content.
 */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { toQR } from 'toqr';

const [WIDTH, HEIGHT] = [640, 480];
const LIGHT = 235;
const DARK = 16;

/** A film of one still picture: a QR code on white. */
function film(text: string): Buffer {
  const points = toQR(text);
  const side = Math.sqrt(points.length);
  // Whole pixels for each point: with 25 points a side, 336 / 25 gives 13, so the code is 325 wide
  // and begins at 157.5, which is rounded down when drawing.
  const scale = Math.floor((HEIGHT * 0.7) / side);
  const [left, top] = [(WIDTH - side * scale) / 2, (HEIGHT - side * scale) / 2];
  const grey = Buffer.alloc(WIDTH * HEIGHT, LIGHT);
  points.forEach((isDark, index) => {
    if (!isDark) return;
    const x = Math.floor(left + (index % side) * scale);
    const y = Math.floor(top + Math.floor(index / side) * scale);
    for (let row = 0; row < scale; row += 1) grey.fill(DARK, (y + row) * WIDTH + x, (y + row) * WIDTH + x + scale);
  });
  // The two colour planes of 4:2:0 together take half as many bytes as the grey one. 128 is
  // neutral.
  const frame = Buffer.concat([Buffer.from('FRAME\n'), grey, Buffer.alloc((WIDTH * HEIGHT) / 2, 128)]);
  return Buffer.concat([Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420\n`), frame, frame]);
}

/** What the browser's camera sees. It looks anew each time the app switches it on. */
export function fakeCamera() {
  const file = path.join(mkdtempSync(path.join(tmpdir(), 'camera-')), 'code.y4m');
  const show = (text: string) => writeFileSync(file, film(text));
  show('');
  return {
    args: ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${file}`],
    show,
  };
}
