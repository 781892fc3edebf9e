/** Words as pictures, as a marketing department sends them: `/titles/vi/missions.svg`. */
import { readFileSync } from 'node:fs';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { localeSchema } from '../../src/lib/records/common.ts';
import { ORIGIN } from '../address.ts';
import { type Text, t } from '../world/texts.ts';

/**
 * Drawn into the picture for no prize and also sent as the title of an empty wheel segment, so
 * both say the same.
 */
export const NO_LUCK = t(
  'Better luck next time',
  'Chúc bạn may mắn lần sau',
  'ไว้ลุ้นใหม่ครั้งหน้า',
  'Belum beruntung kali ini',
  'Belum bertuah kali ini',
  '다음 기회에',
);

const SOLVE = t(
  'Solve our home puzzle',
  'Ghép hình ngôi nhà',
  'ต่อภาพบ้านของเรา',
  'Susun puzzle rumah',
  'Susun puzzle rumah',
  '우리 집 퍼즐 맞추기',
);

/**
 * Each key is also the file name in an address. `satisfies` checks the texts yet keeps the exact
 * keys, from which `TitleName` is made; a plain `Record<string, Text>` would let any string pass
 * as a name.
 */
const TITLES = {
  missions: t('Missions', 'Nhiệm vụ', 'ภารกิจ', 'Misi', 'Misi', '미션'),
  history: t('History', 'Lịch sử', 'ประวัติ', 'Riwayat', 'Sejarah', '지난 내역'),
  howToPlay: t('How to play', 'Cách chơi', 'วิธีเล่น', 'Cara main', 'Cara main', '게임 방법'),
  rules: t('Earn turns', 'Nhận lượt', 'รับสิทธิ์เล่น', 'Dapatkan kesempatan', 'Dapatkan peluang', '기회 얻기'),
  prizes: t('Prizes', 'Phần thưởng', 'ของรางวัล', 'Hadiah', 'Hadiah', '경품'),
  note: t('Good to know', 'Lưu ý', 'ควรรู้', 'Perlu diketahui', 'Perlu tahu', '알아 두세요'),
} satisfies Record<string, Text>;

/**
 * A text whose translations are addresses instead of words: for "rules" the Thai one ends in
 * `/titles/th/rules.svg`. The route in `serveTitles` must keep the same shape, and the languages
 * must follow the order of `t`.
 */
export const titleOf = (name: TitleName): Text => {
  const address = (language: string) => `${ORIGIN}/titles/${language}/${name}.svg`;
  return t(address('en'), address('vi'), address('th'), address('id'), address('ms'), address('ko'));
};

/** In the picture or page itself: a browser lets a picture fetch nothing. */
export function faceOf(file: 'Medium' | 'Bold', weight: number): string {
  // The path starts from this module, not from the directory the process runs in.
  const font = readFileSync(new URL(`../../assets/fonts/Montserrat-${file}.woff2`, import.meta.url)).toString('base64');
  return `@font-face{font-family:Montserrat;font-weight:${weight};src:url(data:font/woff2;base64,${font})}`;
}
/**
 * Read once while the module loads, so a missing font shows at the start and not with the first
 * picture.
 */
const FACE = `<style>${faceOf('Bold', 700)}</style>`;

/**
 * Takes off the outer svg tags, so that a scene can put the drawing into an svg element with its
 * own place and size. The pattern finds the opening tag only at the very start of the file.
 */
const bodyOf = (picture: string) =>
  readFileSync(new URL(`../../assets/pictures/${picture}.svg`, import.meta.url), 'utf8').replace(
    /^<svg[^>]*>|<\/svg>\s*$/g,
    '',
  );
const frame = (width: number, height: number, inside: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${FACE}${inside}</svg>`;

function heading(words: string): string {
  // Up to 17 characters keep the full 23.5; longer headings shrink so that they fit the 260 wide
  // frame: 26 characters give 416 / 26 = 16.
  const size = Math.min(23.5, 416 / words.length);
  const look = 'text-anchor="middle" fill="#383838" font-family="Montserrat, sans-serif" font-weight="700"';
  return frame(260, 56, `<text x="50%" y="50%" dy=".35em" ${look} font-size="${size.toFixed(1)}">${words}</text>`);
}

/** Two lines, where the words have a middle, in letters that fit. */
function twoLines(text: string, width: number, x: number, y: number, look: string): string {
  const words = text.split(' ');
  // With an odd number of words the first line gets one more: five become three and two. A text
  // without spaces leaves the second line empty, and the filter below drops it.
  const half = Math.ceil(words.length / 2);
  // The longer line sets the size of both. For "Belum beruntung kali ini" in a width of 206 that
  // is "Belum beruntung" with 15 letters: 1.65 * 206 / 15 = 22.7, below the limit of 25.
  const lines = [words.slice(0, half), words.slice(half)].map((line) => line.join(' ')).filter(Boolean);
  // Thai marks stand over and under letters.
  const size = Math.min(25, ...lines.map((line) => (1.65 * width) / line.replace(/\p{Mn}/gu, '').length));
  // Two lines stand 30 apart, and a single one moves down by 15 to the middle between them: from
  // 212, two lines stand at 212 and 242, one at 227.
  const written = lines.map(
    (line, index) => `<text x="${x}" y="${y + 15 * (2 - lines.length) + 30 * index}">${line}</text>`,
  );
  return `<g ${look} font-family="Montserrat, sans-serif" font-weight="700" font-size="${size.toFixed(1)}">${written.join('')}</g>`;
}

/** Pictures with words in them. */
const SCENES = {
  /** No prize: the clover on a disc. */
  noLuck: (language: keyof Text) =>
    frame(
      300,
      300,
      `<circle cx="150" cy="150" r="150" fill="#FFFFFF"/><circle cx="150" cy="150" r="138" fill="#FFE8D8"/><svg x="85" y="42" width="130" height="130" viewBox="0 0 120 120">${bodyOf('gamePrize')}</svg>${twoLines(NO_LUCK[language], 206, 150, 212, 'text-anchor="middle" fill="#383838"')}`,
    ),
  /** Leads from the community to the puzzle. */
  puzzle: (language: keyof Text) =>
    frame(
      390,
      130,
      `<rect width="390" height="130" fill="#3E4989"/><circle cx="316" cy="130" r="116" fill="#4D59A0"/><svg x="264" y="13" width="104" height="104" viewBox="0 0 120 120">${bodyOf('gameFloatPuzzle')}</svg>${twoLines(SOLVE[language], 220, 24, 60, 'fill="#FFFFFF"')}`,
    ),
};

type SceneName = keyof typeof SCENES;
/**
 * Both halves come from the objects themselves, so a new title or scene is known to the types and
 * served without another list.
 */
type TitleName = keyof typeof TITLES | SceneName;
/**
 * The name comes out of an address: `in` would also accept inherited ones such as "toString".
 */
const isScene = (name: string): name is SceneName => Object.hasOwn(SCENES, name);
const isTitle = (name: string): name is TitleName => isScene(name) || Object.hasOwn(TITLES, name);
const draw = (name: TitleName, language: keyof Text): string =>
  isScene(name) ? SCENES[name](language) : heading(TITLES[name][language]);

export function serveTitles(app: FastifyInstance) {
  type Asked = FastifyRequest<{ Params: { language: string; file: string } }>;
  // With `call: false` the request stays out of the list of calls, and no set answer applies to
  // it.
  app.get('/titles/:language/:file', { config: { call: false } }, async ({ params }: Asked, reply) => {
    const { success, data: language } = localeSchema.safeParse(params.language);
    const name = params.file.replace(/\.svg$/, '');
    // An unknown language and an unknown name both end as the app's usual 404. The ending is
    // optional, so "missions" works like "missions.svg".
    if (!success || !isTitle(name)) return reply.callNotFound();
    // Drawn anew for each request; browsers may keep the picture for an hour.
    return reply.type('image/svg+xml').header('cache-control', 'max-age=3600').send(draw(name, language));
  });
}
