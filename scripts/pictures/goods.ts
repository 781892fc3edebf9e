/*
 * Collects the objects named by the goods of three countries, the kinds of shops and the beauty
 * tools, and returns them as the text of one object literal, from name to width and markup.
 */
import { goodsOf } from '../../backend/shop/goods.ts';
import { objectsIn } from '../../backend/shop/pictures.ts';
import { SHOP_KINDS } from '../../backend/shop/shops.ts';
import { beautyTools } from '../../backend/world/beautyTools.ts';
import { place, writeShapes } from './drawing.ts';
import { object } from './glyphs.ts';

/** What the products of shops and the tools of taskers are drawn with, each object 100 high. */
export function goodsObjects(): string {
  const products = (['VN', 'TH', 'ID'] as const).flatMap((country) => goodsOf(country));
  const pictures = [...products, ...Object.values(SHOP_KINDS), ...beautyTools].map(({ picture }) => picture);
  // One picture may name several objects and many share one. Sorting keeps the output the same
  // when the goods change their order.
  const names = [...new Set(pictures.flatMap(objectsIn))].sort();
  const lines = names.map((name) => {
    const drawing = object(name);
    // The width that belongs to a height of 100: a box of 30 by 40 gives 75.
    const width = Math.round((drawing.box.width / drawing.box.height) * 100);
    return `  ${JSON.stringify(name)}: ${JSON.stringify({ width, markup: writeShapes(place(drawing, 0, 0, 100), 1) })}`;
  });
  return `{\n${lines.join(',\n')}\n}\n`;
}
