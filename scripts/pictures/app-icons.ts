/**
 * Draws the icon, the launch picture and the browser's icon from the app's mark, and what the icon offers from glyphs.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { chromium as chromiumPath } from '../chromium.ts';
import { themeColor } from './colors.ts';
import { place, readShapes, writeShapes, writeSvg } from './drawing.ts';
import { tinted } from './glyphs.ts';
import { mark, stencil } from './illustrations.ts';

type Icon = {
  file: string;
  side: number;
  share: number;
  ground?: string;
  radius?: number;
  glyph?: string;
  isStencil?: boolean;
};

const actions = {
  quick_action_cleaning: 'ph:broom',
  quick_action_experience: 'ph:compass',
  quick_action_register: 'ph:user-plus',
  quick_action_share: 'ph:share-network',
};

const ground = themeColor('lightOrange');
const icons: Icon[] = [
  { file: 'icon.png', side: 1024, share: 0.88, ground },
  // Launchers cut an adaptive icon to its inner two thirds.
  { file: 'adaptive-icon.png', side: 1024, share: 0.58 },
  { file: 'splash.png', side: 1024, share: 0.6 },
  // Android takes only the shape of what stands beside a message.
  { file: 'notification.png', side: 96, share: 1, isStencil: true },
  { file: 'favicon.png', side: 48, share: 1.02, ground, radius: 56 },
  ...Object.entries(actions).flatMap(([name, glyph]) => [
    { file: `${name}.png`, side: 432, share: 0.36, glyph },
    // iOS gives them a colour of its own.
    { file: `${name}@2x.png`, side: 70, share: 1, glyph },
    { file: `${name}@3x.png`, side: 105, share: 1, glyph },
  ]),
];

const folder = new URL('../../assets/app/', import.meta.url);
mkdirSync(folder, { recursive: true });
const browser = await chromium.launch({ executablePath: chromiumPath() });
try {
  const page = await browser.newPage();
  for (const { file, side, share, ground: color, radius = 0, glyph, isStencil } of icons) {
    const scale = share * (side / 256);
    const back = color ? `<rect width="${side}" height="${side}" rx="${(radius * side) / 256}" fill="${color}"/>` : '';
    // The mark's ink reaches from 66 to 217, its middle lies at 141.5.
    const [x, y] = [side / 2 - 128 * scale, side / 2 - 141.5 * scale];
    const placed = (drawing: string) => `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`;
    const content = glyph
      ? place(
          tinted(glyph, themeColor('PRIMARY_COLOR')),
          (side * (1 - share)) / 2,
          (side * (1 - share)) / 2,
          side * share,
        )
      : readShapes(back + placed(mark()));
    const drawn = isStencil
      ? `<mask id="ink">${placed(stencil())}</mask><rect width="100%" height="100%" fill="#FFF" mask="url(#ink)"/>`
      : writeShapes(content);
    await page.setViewportSize({ width: side, height: side });
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${writeSvg(side, side, drawn)}`);
    writeFileSync(new URL(file, folder), await page.screenshot({ omitBackground: true }));
  }
} finally {
  await browser.close();
}
