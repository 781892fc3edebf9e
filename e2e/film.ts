/*
 * Draws a text as a QR code in the middle of a white picture, writes it as a Y4M film of two equal
 * frames, and returns the Chromium switches that play the file as the camera.
 */
import { writeFileSync } from 'node:fs';
import { toQR } from 'toqr';

const [WIDTH, HEIGHT] = [640, 480];
const SCALE = 10;

/** A film for a browser's camera: a QR code, held still. */
export function filmOf(text: string, file: string): string[] {
  const code = toQR(text);
  const size = Math.sqrt(code.length);
  // A code of 25 modules a side starts at 195, 115. Beyond 48 a side it no longer fits the height.
  const [left, top] = [(WIDTH - size * SCALE) / 2, (HEIGHT - size * SCALE) / 2].map(Math.round) as [number, number];
  const light = Buffer.alloc(WIDTH * HEIGHT, 235);
  code.forEach((isDark, index) => {
    if (!isDark) return;
    const [x, y] = [left + (index % size) * SCALE, top + Math.floor(index / size) * SCALE];
    for (let row = 0; row < SCALE; row += 1) light.fill(16, (y + row) * WIDTH + x, (y + row) * WIDTH + x + SCALE);
  });
  // After the brightness come two colour planes of a quarter its size each; 128 means no colour.
  const frame = Buffer.concat([Buffer.from('FRAME\n'), light, Buffer.alloc((WIDTH * HEIGHT) / 2, 128)]);
  writeFileSync(
    file,
    Buffer.concat([Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420\n`), frame, frame]),
  );
  return [
    '--use-fake-device-for-media-stream',
    '--use-fake-ui-for-media-stream',
    `--use-file-for-fake-video-capture=${file}`,
  ];
}
