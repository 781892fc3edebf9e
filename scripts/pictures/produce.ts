/** What grows, and what lies on a counter, where no glyph set has it. On a grid of 32, standing on its lower edge. */

const circles = (places: readonly [x: number, y: number][], radius: number, fill: string) =>
  places.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`).join('');

/**
 * Strokes without a fill, so open curves aren't closed into filled areas. One string may hold
 * several strokes, each starting with its own M, and they all share colour and width.
 */
const lines = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}"/>`;

/**
 * The shine is measured in parts of the radius, so it keeps its place and weight at any size. With
 * the defaults it starts at 8.74,16.9, rises by 5.5,-6.05 along an arc of radius 7.7 and is 1.76
 * wide. Both ends lie about two thirds of the radius from the centre, well inside the ball.
 */
const ball = (fill: string, shine: string, x = 16, y = 18, r = 11) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>` +
  `<path d="M${x - r * 0.66} ${y - r * 0.1}a${r * 0.7} ${r * 0.7} 0 0 1 ${r * 0.5} ${-r * 0.55}" fill="none" stroke="${shine}" stroke-width="${r * 0.16}"/>`;

/**
 * The given point is where the leaf is attached; from there it reaches 8 to the right and 6 up,
 * always at the same size. A caller has to leave that room.
 */
const leaf = (x: number, y: number) => `<path d="M${x} ${y}c0-4 3-6 8-6c0 4-3 6.500-8 6z" fill="#1BB55C"/>`;

/** Dots in rows that follow a round shape. */
const skin = (x: number, y: number, r: number, step: number, radius: number, fill: string) => {
  // Collects the centres of the dots already moved to x and y, while the loops below count from
  // the middle of the circle.
  const places: [number, number][] = [];
  // Rows start at the top edge, so they needn't pass through the middle: with r 8 and step 3 they
  // lie at -8, -5, -2, 1, 4 and 7.
  for (let row = -r; row <= r; row += step) {
    // Every other row moves by half a step, so the dots are staggered. Rounding is needed because
    // the rows aren't whole multiples of the step: the six rows above give -3, -2, -1, 0, 1 and 2,
    // of which the odd ones shift. A negative odd number leaves -1, which counts as true as well,
    // so the pattern holds above the middle too.
    const shift = Math.round(row / step) % 2 ? step / 2 : 0;
    // Runs over the full width of the square around the circle; the test inside cuts off the
    // corners.
    for (let column = -r + shift; column <= r; column += step) {
      // A dot stays only if it fits entirely within the circle, hence the radius taken off. For r
      // 8 and dots of 0.6 the limit is 7.4: a dot at -5,-5 is 7.07 away and stays, one at 7,-5 is
      // 8.6 away and goes. The outermost row at -8 therefore remains empty.
      if (Math.hypot(row, column) < r - radius) places.push([x + column, y + row]);
    }
  }
  // The dots fill a circle even where the fruit is an ellipse, so r should not exceed its smaller
  // radius: the jackfruit is 10 by 12.5 and uses 9.5.
  return circles(places, radius, fill);
};

/**
 * Returns only path data, a closed star with a tip and a valley for each count, going clockwise
 * from a tip at the top. Valleys lie on the ellipse itself, and tips stand out by length as a part
 * of the radius. The durian's outer star has 34 points and starts at 16.0 6.1, since 10.5 * 1.18
 * is 12.39 above 18.5. An odd count puts a valley at the bottom, an even one a tip, which matters
 * for the room below: the rambutan's lowest tip reaches 30.7.
 */
const spikes = (x: number, y: number, rx: number, ry: number, count: number, length: number) =>
  `M${Array.from({ length: count * 2 }, (_, index) => {
    const angle = (index * Math.PI) / count;
    const reach = index % 2 ? 1 : 1 + length;
    return `${(x + Math.sin(angle) * rx * reach).toFixed(1)} ${(y - Math.cos(angle) * ry * reach).toFixed(1)}`;
  }).join('L')}Z`;

/**
 * Stalks start at their own x and draw together towards 16 at the foot, keeping 0.45 of their
 * distance: from 6 to 11.5, from 26 to 20.5, while 16 stays straight. The control point lies right
 * below the top at half height, so each leaves the top vertically and bends further down.
 */
const stalks = (xs: readonly number[], top: number, foot: number, color: string, width: number) =>
  lines(xs.map((x) => `M${x} ${top}Q${x} ${(top + foot) / 2} ${16 + (x - 16) * 0.45} ${foot}`).join(''), color, width);

/**
 * Each value is a bare fragment built once on loading, without an svg element, so whoever uses it
 * has to supply the grid of 32. Within a fragment later shapes cover earlier ones: bands, leaves
 * and seeds follow what they lie on. Layers are sized to leave a rim. The durian's inner star
 * reaches 9.5 * 1.14, or 10.83, and so stays within the outer valleys at 11; both have 17 tips, so
 * they line up. Colours are plain hex values and aren't passed through a theme here.
 */
export const produce: Record<string, string> = {
  papaya:
    '<path d="M16 2C8 2 6.500 10 6.500 18S10 31 16 31s9.500-5 9.500-13S24 2 16 2z" fill="#1BB55C"/><path d="M16 4C9.500 4 8.300 11 8.300 18S11 29.300 16 29.300 23.700 25 23.700 18 22.500 4 16 4z" fill="#FF8228"/><ellipse cx="16" cy="19" rx="4.300" ry="7.300" fill="#FFCDA8"/>' +
    circles(
      [
        [14.3, 14.5],
        [17.6, 15.6],
        [14, 18.2],
        [17.3, 19.4],
        [14.4, 21.8],
        [17.4, 23.2],
      ],
      1.3,
      '#383838',
    ),
  'dragon-fruit':
    '<path d="M16 5l3-4 .500 5zM9 9L4.500 7l2.500 6zM23 9l4.500-2-2.500 6zM6.500 17l-4 .500 4 4zM25.500 17l4 .500-4 4z" fill="#1BB55C"/><ellipse cx="16" cy="18.500" rx="10.500" ry="12.500" fill="#DD617D"/><ellipse cx="16" cy="18.500" rx="8" ry="10" fill="#FFFFFF"/>' +
    skin(16, 18.5, 8, 3, 0.6, '#383838'),
  durian: `<path d="M15 1h2.400v6H15z" fill="#8C4816"/><path d="${spikes(16, 18.5, 11, 10.5, 17, 0.18)}" fill="#B55C1C"/><path d="${spikes(16, 18.5, 9.5, 9, 17, 0.14)}" fill="#FFB847"/>${skin(16, 18.5, 8, 4, 0.9, '#B55C1C')}`,
  mangosteen: `${ball('#9D4559', '#DD617D', 16, 20, 10.5)}<path d="M7.500 12.500c2-3 5-3 8.500-2.500 3.500-.500 6.500-.500 8.500 2.500-2.500 2-5.500 1.500-8.500 0-3 1.500-6 2-8.500 0z" fill="#1BB55C"/><path d="M15 6h2v5h-2z" fill="#006F65"/>`,
  rambutan: `<path d="${spikes(16, 19, 9, 9, 22, 0.3)}" fill="#DD617D"/>${ball('#9D4559', '#DD617D', 16, 19, 8.4)}<path d="M15 2h2v7h-2z" fill="#006F65"/>`,
  longan: `${lines('M16 3v9M16 6l-8 7M16 6l8 7', '#8C4816', 1.3)}${[
    [8, 16],
    [24, 16],
    [16, 15],
    [11.5, 24.5],
    [20.5, 24.5],
  ]
    .map(([x = 0, y = 0]) => ball('#E87624', '#FFCDA8', x, y, 5.2))
    .join('')}`,
  lychee: `${ball('#DD617D', '#F3D0D8', 16, 20, 10.5)}${skin(16, 20, 10, 4.5, 0.8, '#9D4559')}<path d="M15.300 4h1.600v6h-1.600z" fill="#8C4816"/>${leaf(17, 8)}`,
  guava: `${ball('#1BB55C', '#FEF6CB', 12.5, 18.5, 11)}<circle cx="22.500" cy="22" r="8.500" fill="#1BB55C"/><circle cx="22.500" cy="22" r="7.300" fill="#FFFFFF"/><circle cx="22.500" cy="22" r="5" fill="#DD617D"/>${circles(
    [
      [20.5, 20.5],
      [24.5, 20.5],
      [22.5, 24.3],
    ],
    0.8,
    '#FEF6CB',
  )}`,
  pomelo: `<path d="M16 5.500C9 8 4 13 4 20a12 11.500 0 0 0 24 0c0-7-5-12-12-14.500z" fill="#FFB847"/>${lines('M8 18c0-3 2-5 4-6', '#FEF6CB', 1.6)}${leaf(16, 7)}`,
  'passion-fruit':
    '<circle cx="16" cy="19" r="12" fill="#9D4559"/><circle cx="16" cy="19" r="9.600" fill="#F3D0D8"/><circle cx="16" cy="19" r="8" fill="#FFB847"/>' +
    skin(16, 19, 7.5, 3.8, 1, '#383838'),
  jackfruit: `<path d="M14.500 1H18v6h-3.500z" fill="#8C4816"/><ellipse cx="16" cy="18.500" rx="10" ry="12.500" fill="#1BB55C"/>${skin(16, 18.5, 9.5, 3.4, 1, '#FFB847')}`,
  'long-beans': `${lines('M7 30C5 18 7 8 12 2M12 30C10 18 12 9 17 2M17 30c-1-12 1-20 6-27M22 30c-1-11 1-18 5-24', '#1BB55C', 2.4)}<path d="M5 18.500h18v4H5z" fill="#FFB847"/>`,
  okra: '<path d="M5 30C5 18 8 9 11 7s5 1 4 6S9 25 5 30zM16 30c0-12 3-21 6-23s5 1 4 6-6 12-10 17z" fill="#1BB55C"/><path d="M9.500 7.500L12 3l3 5.500zM20.500 7.500L23 3l3 5.500z" fill="#006F65"/><path d="M7 26c1.500-6 3-11 5.500-16M18 26c1.500-6 3-11 5.500-16" fill="none" stroke="#006F65" stroke-width="1"/>',
  pumpkin:
    '<path d="M15 4c0-2 2-3 4-3l-1 6h-3z" fill="#006F65"/><ellipse cx="8.500" cy="19" rx="6.500" ry="10.500" fill="#E87624"/><ellipse cx="23.500" cy="19" rx="6.500" ry="10.500" fill="#E87624"/><ellipse cx="12" cy="18.500" rx="6" ry="11.500" fill="#FF8228"/><ellipse cx="20" cy="18.500" rx="6" ry="11.500" fill="#FF8228"/><ellipse cx="16" cy="18.500" rx="4.500" ry="12" fill="#FFAB6F"/>',
  'bitter-melon': `<path d="M22 2c6 4 6 14-1 22-5 5.500-12 7.500-14 5S7 22 10 14 18 0 22 2z" fill="#1BB55C"/>${circles(
    [
      [20, 6],
      [22.5, 10],
      [17, 10],
      [20, 14],
      [14.5, 14.5],
      [17.5, 19],
      [12, 19],
      [14, 23.5],
      [9.7, 24],
    ],
    1.3,
    '#FEF6CB',
  )}`,
  radish:
    '<path d="M13 9c-3 3-4 8-2.500 13L16 31l5.500-9c1.500-5 .500-10-2.500-13z" fill="#F2F2F4"/><path d="M12 13h3M17.500 18h3M11.500 21h3" fill="none" stroke="#C0C5C9" stroke-width="1"/><path d="M16 10C10 9 8 5 9 1c4 0 6 3 7 6 1-3 3-6 7-6 1 4-1 8-7 9z" fill="#1BB55C"/>',
  'bean-sprouts': `${lines('M5 30C5 20 9 17 8 8M12 30c2-9-3-13 0-23M19 30c-2-9 3-14 0-24M26 30c1-10-4-13-2-21', '#F2F2F4', 2.2)}${lines('M5 30C5 20 9 17 8 8', '#D8D8D8', 1)}${circles(
    [
      [8.5, 7],
      [12.5, 6],
      [19.5, 5],
      [24, 8],
    ],
    2.4,
    '#FFB847',
  )}`,
  bunch: `${stalks([6, 11, 16, 21, 26], 10, 30, '#1BB55C', 2.2)}<path d="M6 13c-5-2-5-8-1-11 4 2 5 8 1 11zM11 11c-4-3-3-9 1-11 4 3 3 9-1 11zM16.500 12c-4-3-4-8 0-11 4 3 4 8 0 11zM22 11c-4-3-3-9 1-10 4 2 3 8-1 10zM26 13c-3-3-2-8 2-10 3 3 2 8-2 10z" fill="#006F65"/><path d="M10 22h12v3.500H10z" fill="#FFB847"/>`,
  lettuce:
    '<path d="M16 3c3-2 6-1 7 2 4 0 6 3 5 6 3 2 3 6 0 8 1 4-2 7-5 7-2 4-5 5-7 5s-5-1-7-5c-3 0-6-3-5-7-3-2-3-6 0-8-1-3 1-6 5-6 1-3 4-4 7-2z" fill="#1BB55C"/><path d="M16 8c2-2 5-1 5 2 3 0 4 3 3 5 1 3-1 5-3 5-1 4-3 7-5 8-2-1-4-4-5-8-2 0-4-2-3-5-1-2 0-5 3-5 0-3 3-4 5-2z" fill="#FEF6CB"/><path d="M16 27V13M16 21l-4-4M16 21l4-4" fill="none" stroke="#1BB55C" stroke-width="1.400"/>',
  cabbage: `<circle cx="16" cy="18" r="12.500" fill="#1BB55C"/><path d="M16 31C9 27 7 17 10 8c6-3 13 2 14 10 0 6-3 11-8 13z" fill="#FEF6CB"/>${lines('M16 30c-2-7-2-13 0-20M15 24l-4-5M15 18l-3-4M15 22l5-5M15 17l4-4', '#1BB55C', 1.1)}`,
  lemongrass: `${lines('M8 30L11 2M13 30L14.500 1M18 30l0-28M23 30L21 3', '#1BB55C', 2.6)}${lines('M8 30l1.200-10M13 30l.600-10M18 30V20M23 30l-.800-10', '#FEF6CB', 2.6)}<path d="M6.500 16.500h18V20h-18z" fill="#FFB847"/>`,
  enoki: `${lines('M8 30L6 12M12 30L11 7M16 30V10M20 30l1-23M24 30l2-18', '#F2F2F4', 2.4)}${lines('M10 30L8.500 10M14 30l-.500-22M18 30l.500-22M22 30l1.500-20', '#D8D8D8', 1.6)}${circles(
    [
      [6, 10],
      [11, 6],
      [16, 9],
      [21, 6],
      [26, 10],
    ],
    3,
    '#FFCDA8',
  )}<path d="M6 25h20v5.500H6z" fill="#FFDDC5"/>`,
  tofu: '<path d="M3 14l13-6 13 6-13 6z" fill="#FFFFFF"/><path d="M3 14v10l13 6V20z" fill="#F2F2F4"/><path d="M29 14v10l-13 6V20z" fill="#D8D8D8"/>',
  'tofu-fried':
    '<path d="M3 14l13-6 13 6-13 6z" fill="#FFCDA8"/><path d="M3 14v10l13 6V20z" fill="#FFAB6F"/><path d="M29 14v10l-13 6V20z" fill="#E87624"/>',
  'ice-pop':
    '<path d="M14 23h4v8h-4z" fill="#FFCDA8"/><path d="M8 9a8 8 0 0 1 16 0v13a2 2 0 0 1-2 2H10a2 2 0 0 1-2-2z" fill="#DD617D"/><path d="M8 12h16v5H8z" fill="#FFB847"/><path d="M11.500 8v13" fill="none" stroke="#F3D0D8" stroke-width="1.600"/>',
  'tissue-box':
    '<path d="M9 12C8 7 11 6 12 2c3 2 4 1 6 0 0 4 5 5 4 10z" fill="#F2F2F4"/><rect x="2" y="11" width="28" height="19" rx="2.500" fill="#9FA8DA"/><ellipse cx="16" cy="14" rx="8" ry="1.800" fill="#3E4989"/><circle cx="10" cy="22" r="2.500" fill="#F3D0D8"/><circle cx="22" cy="24" r="2.500" fill="#F3D0D8"/><circle cx="16" cy="20.500" r="2" fill="#FFFFFF"/>',
  diapers:
    '<path d="M2 7h28v7c-6 1-8 5-9 15H11C10 19 8 15 2 14z" fill="#F2F2F4"/><path d="M2 7h6v4.500H2zM24 7h6v4.500h-6z" fill="#9FA8DA"/><path d="M11 29c-.500-4-1.300-7-2.500-9.500M21 29c.500-4 1.300-7 2.500-9.500" fill="none" stroke="#B2C0E3" stroke-width="1.200"/><circle cx="16" cy="14" r="2.500" fill="#FFCDA8"/>',
  seaweed:
    '<path d="M4 6l21-4 3 23-21 5z" fill="#006F65"/><path d="M8 10l14-2.500M8.800 15l14-2.500M9.600 20l14-2.500M10.400 25l14-3" fill="none" stroke="#1BB55C" stroke-width="1.100"/>',
  mince: `${circles(
    [
      [8, 24],
      [14, 25],
      [20, 25],
      [25, 24],
      [11, 19],
      [17, 19.5],
      [22, 19],
      [14.5, 14.5],
      [19, 14.5],
    ],
    4,
    '#DD617D',
  )}${lines('M6 25c2-2 4 1 6-1M15 26c2-2 4 1 6-1M12 19.500c2-2 4 1 6-1M15 14c2-1 3 1 4 0', '#F3D0D8', 1.2)}`,
  fillet:
    '<path d="M3 22C3 13 11 8 19 9s11 6 10 11-6 9-13 9S3 28 3 22z" fill="#F3D0D8"/><path d="M10 25c1-4 2-7 5-10M16 26c1-4 2-7 5-11M22 25c1-3 2-5 3-8" fill="none" stroke="#FFFFFF" stroke-width="1.500"/>',
  'salmon-fillet':
    '<path d="M3 23C3 14 11 9 19 10s11 6 10 11-6 8-13 8S3 29 3 23z" fill="#FF8228"/><path d="M8 25c1-5 3-9 6-12M13.500 27c1-5 3-10 6-14M19.500 27c1-4 2-8 5-12" fill="none" stroke="#FFDDC5" stroke-width="1.700"/>',
  'whole-chicken':
    '<path d="M5 27c-3-6 1-15 10-16s13 6 12 12c-1 5-6 7-11 7s-9 0-11-3z" fill="#FFCDA8"/><path d="M14 24c1-5 6-8 10-6 2 1 3 2 5 1l1.500 2-2 1c-2 0-2 2-5 4-4 2-8 1-9.500-2z" fill="#FFAB6F"/><path d="M7 20c1-3 3-5 6-6" fill="none" stroke="#FFF4EC" stroke-width="1.500"/>',
  'market-stall':
    '<path d="M5 11h2.500v20H5zM24.500 11H27v20h-2.500z" fill="#8C4816"/><path d="M5 20h22v4H5z" fill="#B55C1C"/><path d="M5 24h22v7H5z" fill="#E87624"/><path d="M4 2h24l3 8H1z" fill="#1BB55C"/><path d="M9.500 2h4.700L13 10H7zM18 2h4.500l2.500 8h-6z" fill="#FFFFFF"/><path d="M1 10h6a3 3 0 0 1-6 0zM13 10h6a3 3 0 0 1-6 0zM25 10h6a3 3 0 0 1-6 0z" fill="#1BB55C"/><path d="M7 10h6a3 3 0 0 1-6 0zM19 10h6a3 3 0 0 1-6 0z" fill="#FFFFFF"/><circle cx="10" cy="18" r="2.500" fill="#DD617D"/><circle cx="15" cy="18" r="2.500" fill="#FFB847"/><circle cx="20.500" cy="17.500" r="3" fill="#1BB55C"/>',
  'corner-shop':
    '<path d="M3 8h26v23H3z" fill="#FFDDC5"/><path d="M2 2h28v8H2z" fill="#DD617D"/><path d="M2 10h5.600a2.800 2.800 0 0 1-5.600 0zM13.200 10h5.600a2.800 2.800 0 0 1-5.600 0zM24.400 10H30a2.800 2.800 0 0 1-5.600 0z" fill="#DD617D"/><path d="M7.600 10h5.600a2.800 2.800 0 0 1-5.600 0zM18.800 10h5.600a2.800 2.800 0 0 1-5.600 0z" fill="#F3D0D8"/><rect x="6" y="16" width="10" height="9" fill="#B2C0E3"/><rect x="19" y="16" width="7" height="15" fill="#3E4989"/><circle cx="24.500" cy="24" r="0.900" fill="#FFB847"/>',
  salt: '<path d="M3 30C6 20 11 12 16 12s10 8 13 18z" fill="#FFFFFF"/><path d="M10 27l2-4M16 24l1-4M20 28l2-3M14 29l1-2" fill="none" stroke="#C0C5C9" stroke-width="1.200"/>',
  'chicken-wing':
    '<path d="M4 12c1-5 7-7 11-4l4 5 5-4c3-2 6 1 5 4l-6 11c-2 4-7 5-10 2l-2-4-4-1c-3-1-4-5-3-9z" fill="#FFCDA8"/><path d="M19 13l-3 7M9 11c2-1 4 0 5 2" fill="none" stroke="#E87624" stroke-width="1.300"/>',
};
