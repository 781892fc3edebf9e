/*
 * Draws the pictures of rewards, vouchers, secret boxes and packages, the logos of the shops and a
 * bar code. A table gives each still its ground and its objects; the same row yields the wide
 * picture and, for packages and `voucherAnything`, also a square one whose name ends in Small.
 * Both stand their objects on a sill at five sixths of the height and share the board drawn there.
 * Logos and the bar code are built apart from these, and the exported function joins everything
 * into one list of names and pictures.
 */
import { themeColor } from './colors.ts';
import { place, writeShapes, writeSvg } from './drawing.ts';
import { letters } from './letters.ts';
import { stand, standBefore } from './scenes.ts';

/**
 * Grounds must stay written as # and six hex digits, because `lightened` cuts the three channels
 * out by position.
 */
const peach = '#FFDDC5';
const rose = '#F3D0D8';
const lilac = '#B2C0E3';
const mint = '#CFE8DC';
const butter = '#FBE6B0';
const night = '#3E4989';

/**
 * The wide picture takes the first two objects and the thumbnail just the first; a third would be
 * accepted by the type but not drawn.
 */
type Still = [ground: string, ...objects: string[]];

/** Things on a plain ground, side by side: the first one large. */
const stills: Record<string, Still> = {
  // What points can be exchanged for.
  rewardCoffee: [peach, 'iced-coffee'],
  rewardFlowers: [rose, 'bouquet'],
  rewardCinema: [lilac, 'popcorn'],
  rewardBubbleTea: [butter, 'bubble-tea'],
  rewardNoodles: [peach, 'steaming-bowl'],
  rewardCake: [rose, 'shortcake'],
  rewardIceCream: [mint, 'soft-ice-cream'],
  rewardCroissant: [butter, 'croissant'],
  rewardVegetables: [mint, 'basket', 'carrot'],
  rewardBook: [lilac, 'books'],
  rewardPlant: [mint, 'potted-plant'],
  rewardHaircut: [lilac, 'scissors'],
  rewardNails: [rose, 'polish-bottle'],
  rewardLipstick: [peach, 'lipstick'],
  rewardSpa: [mint, 'lotus'],
  rewardVitamins: [butter, 'tangerine', 'pill'],
  rewardDentist: [lilac, 'tooth'],
  rewardSwimming: [mint, 'ring-buoy'],
  voucherAnything: [peach, 'ticket', 'sparkles'],
  voucherWelcome: [butter, 'ticket', 'waving-hand'],
  voucherCleaning: [peach, 'bucket', 'ticket'],
  voucherAirConditioner: [lilac, 'air-conditioner', 'ticket'],
  voucherSofa: [rose, 'couch-and-lamp', 'ticket'],
  voucherLaundry: [mint, 't-shirt', 'ticket'],
  voucherDeepCleaning: [butter, 'lotion-bottle', 'ticket'],
  luckyMoney20: [butter, 'red-envelope'],
  luckyMoney50: [peach, 'red-envelope', 'coin'],
  luckyMoney100: [rose, 'red-envelope', 'sparkles'],
  // Secret boxes.
  boxSurprise: [butter, 'wrapped-gift', 'sparkles'],
  boxBreakfast: [peach, 'wrapped-gift', 'croissant'],
  boxSweet: [rose, 'wrapped-gift', 'shortcake'],
  boxGarden: [mint, 'wrapped-gift', 'potted-plant'],
  boxWeekend: [lilac, 'wrapped-gift', 'popcorn'],
  boxCleanHome: [peach, 'wrapped-gift', 'bucket'],
  boxBeauty: [rose, 'wrapped-gift', 'lipstick'],
  boxRainyDay: [lilac, 'wrapped-gift', 'books'],
  boxKitchen: [mint, 'wrapped-gift', 'pot-of-food'],
  boxFamily: [butter, 'wrapped-gift', 'teddy-bear'],
  boxGold: [night, 'wrapped-gift', 'sparkles'],
  boxMovie: [lilac, 'popcorn', 'wrapped-gift'],
  setLaundry: [mint, 't-shirt', 'iron'],
  // Packages of vouchers.
  packageCleaning: [peach, 'bucket', 'lotion-bottle'],
  packageMonthly: [butter, 'spiral-calendar', 'ticket'],
  packageFreshAir: [lilac, 'air-conditioner', 'couch-and-lamp'],
  packageSeason: [mint, 'spiral-calendar', 't-shirt'],
  packageDeepCleaning: [rose, 'lotion-bottle', 'sparkles'],
  packageFree: [butter, 'door', 'waving-hand'],
};

/** Two fifths of the way to white. */
const lightened = (color: string) =>
  `#${[1, 3, 5]
    .map((at) => Math.round(Number.parseInt(color.slice(at, at + 2), 16) * 0.6 + 102))
    .map((part) => part.toString(16).padStart(2, '0'))
    .join('')}`;

/** They stand before the half sun, on a board at the height that a ticket over the lowest sixth begins at. */
function still([ground, large = '', small]: Still, width: number, height: number): string {
  // Sizes follow the height unless the picture is narrow: at 332 by 166 it is min(166, 239.04) =
  // 166.
  const unit = Math.min(height, width * 0.72);
  const sill = (height * 5) / 6;
  // Starts at the left end on the sill, arcs over to the right end and closes along the sill, so
  // nothing shows below it.
  const halfSun = (radius: number, fill: string) =>
    `<path d="M${width / 2 - radius} ${sill}a${radius} ${radius} 0 0 1 ${2 * radius} 0z" fill="${fill}"/>`;
  // Each channel becomes 0.6 of itself plus 102, which is 0.4 of 255. For `night`, 3E is 62 and
  // gives 139, or 8b; the whole colour becomes #8b92b8.
  const halo = lightened(ground);
  const size = unit * 0.59;
  // With company the large object moves left: for a unit of 166 the middles are 147.74 and 220.78.
  // Alone it stands in the centre, and the 0 for `side` is not used.
  const [middle, side] = small ? [width / 2 - unit * 0.11, width / 2 + unit * 0.33] : [width / 2, 0];
  const sun = unit * 0.4;
  // Between two things only splinters of the sun would show.
  const hasSun = !small;
  const things =
    stand(large, middle, sill, size, unit * 0.7) + (small ? stand(small, side, sill, unit * 0.34, unit * 0.36) : '');
  // Later parts cover earlier ones. `standBefore` gets the sun's own middle and radius, since it
  // clips the edge around the things to that half disc, and the halo as edge colour, since the
  // halo is what lies behind the sun.
  return writeSvg(
    width,
    height,
    `<rect width="${width}" height="${height}" fill="${ground}"/>` +
      halfSun(unit * 0.63, halo) +
      (hasSun ? halfSun(sun, themeColor('yellow')) + standBefore([width / 2, sill, sun], halo, things) : things) +
      board(width, height, sill),
  );
}

/**
 * The strip under the board takes what is left, at 166 high 166 - 138.33 - 6 = 21.67, so the
 * picture must be higher than 36 for a sill at five sixths.
 */
const board = (width: number, height: number, sill: number) =>
  `<rect y="${sill}" width="${width}" height="6" fill="${themeColor('lightOrange6')}"/>` +
  `<rect y="${sill + 6}" width="${width}" height="${height - sill - 6}" fill="#FFFFFF" opacity=".4"/>`;

/** For pictures below 100 points: one thing, as large as it can be. */
function thumbnail([ground, large = '']: Still, side: number): string {
  // At a side of 160 the sill lies at 133.33 and the thing may be 96 high and 115.2 wide.
  const sill = (side * 5) / 6;
  const thing = stand(large, side / 2, sill, side * 0.6, side * 0.72);
  return writeSvg(
    side,
    side,
    `<rect width="${side}" height="${side}" fill="${ground}"/>${thing}${board(side, side, sill)}`,
  );
}

/** The shops that take part: a letter on its colour. */
const brands: Record<string, string> = {
  vindaro: themeColor('PRIMARY_COLOR'),
  mokavi: '#7A4A2B',
  nudelo: '#C8452F',
  popolun: night,
  florimi: '#B8466B',
  kartani: themeColor('SECONDARY_COLOR'),
  savika: '#6E5AA6',
  medira: '#2F7FB8',
};

function logo(name: string, color: string): string {
  const letter = letters(name.charAt(0).toUpperCase(), '#FFFFFF');
  const height = 46;
  // Halves the room left beside the letter once it is 46 high: a box of 600 by 700 becomes 39.43
  // wide and starts at 28.29. Above and below, 25 + 46 + 25 makes 96.
  const x = (96 - (letter.box.width * height) / letter.box.height) / 2;
  const back = `<rect width="96" height="96" fill="${color}"/>`;
  return writeSvg(96, 96, back + writeShapes(place(letter, x, 25, height)));
}

/** What a till reads; the lines stand for no number. */
function barCode(): string {
  // Each digit is a width in steps of 2.6, bars and gaps in turn, beginning with a bar. The first
  // 2 is a bar from 16 to 21.2, the next 1 a gap up to 23.8.
  const bars = '2113212213112221131223211123122113213112221322111231221312';
  let x = 16;
  let lines = '';
  [...bars].forEach((width, index) => {
    const size = Number(width) * 2.6;
    if (index % 2 === 0)
      lines += `<rect x="${x.toFixed(1)}" y="14" width="${size.toFixed(1)}" height="82" fill="#000000"/>`;
    // Gaps move the position too. The sum stays unrounded and only the written numbers are
    // rounded, so errors do not pile up along the code.
    x += size;
  });
  // Needs the final `x`, so it comes after the loop; the added 16 matches the margin at the left.
  return writeSvg(Math.ceil(x + 16), 110, `<rect width="100%" height="100%" fill="#FFFFFF"/>${lines}`);
}

/** File names without their ending, each with its picture. */
export const rewardPictures = (): [string, string][] => [
  ...Object.entries(stills).map(([name, row]): [string, string] => [name, still(row, 332, 166)]),
  ...Object.entries(stills)
    .filter(([name]) => /^package|^voucherAnything$/.test(name))
    .map(([name, row]): [string, string] => [`${name}Small`, thumbnail(row, 160)]),
  ...Object.entries(brands).map(([name, color]): [string, string] => [`brand-${name}`, logo(name, color)]),
  ['barCode', barCode()],
];
