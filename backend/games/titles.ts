/** Words as pictures, as a marketing department sends them: `/titles/vi/missions.svg`. */
import { readFileSync } from 'node:fs';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { localeSchema } from '../../src/lib/records/common.ts';
import { ORIGIN } from '../address.ts';
import { type Text, t } from '../world/texts.ts';

interface Title {
  text: Text;
  /** Behind the words; nothing when left out. */
  ground?: string;
  color?: string;
  width?: number;
  height?: number;
}

export const NO_LUCK = t(
  'Better luck next time',
  'Chúc bạn may mắn lần sau',
  'ไว้ลุ้นใหม่ครั้งหน้า',
  'Belum beruntung kali ini',
  'Belum bertuah kali ini',
  '다음 기회에',
);

const TITLES = {
  missions: { text: t('Missions', 'Nhiệm vụ', 'ภารกิจ', 'Misi', 'Misi', '미션') },
  history: { text: t('History', 'Lịch sử', 'ประวัติ', 'Riwayat', 'Sejarah', '지난 내역') },
  howToPlay: { text: t('How to play', 'Cách chơi', 'วิธีเล่น', 'Cara main', 'Cara main', '게임 방법') },
  rules: { text: t('Earn turns', 'Nhận lượt', 'รับสิทธิ์เล่น', 'Dapatkan kesempatan', 'Dapatkan peluang', '기회 얻기') },
  prizes: { text: t('Prizes', 'Phần thưởng', 'ของรางวัล', 'Hadiah', 'Hadiah', '경품') },
  note: { text: t('Good to know', 'Lưu ý', 'ควรรู้', 'Perlu diketahui', 'Perlu tahu', '알아 두세요') },
  puzzle: {
    text: t(
      'Solve our home puzzle',
      'Ghép hình ngôi nhà',
      'ต่อภาพบ้านของเรา',
      'Susun puzzle rumah',
      'Susun puzzle rumah',
      '우리 집 퍼즐 맞추기',
    ),
    ground: '#3E4989',
    color: '#FFFFFF',
    width: 390,
    height: 120,
  },
} satisfies Record<string, Title>;

export const titleOf = (name: TitleName): Text => {
  const address = (language: string) => `${ORIGIN}/titles/${language}/${name}.svg`;
  return t(address('en'), address('vi'), address('th'), address('id'), address('ms'), address('ko'));
};

/** In the picture or page itself: a browser lets a picture fetch nothing. */
export function faceOf(file: 'Medium' | 'Bold', weight: number): string {
  const font = readFileSync(new URL(`../../assets/fonts/Montserrat-${file}.woff2`, import.meta.url)).toString('base64');
  return `@font-face{font-family:Montserrat;font-weight:${weight};src:url(data:font/woff2;base64,${font})}`;
}
const FACE = `<style>${faceOf('Bold', 700)}</style>`;

function drawWords({ text, ground, color = '#383838', width = 260, height = 56 }: Title, language: keyof Text): string {
  const words = text[language];
  const size = Math.min(height * 0.42, (width * 1.6) / words.length);
  const back = ground ? `<rect width="${width}" height="${height}" rx="15" fill="${ground}"/>` : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${FACE}${back}<text x="50%" y="50%" dy=".35em" text-anchor="middle" fill="${color}" font-family="Montserrat, sans-serif" font-weight="700" font-size="${size.toFixed(1)}">${words}</text></svg>`;
}

const clover = () =>
  readFileSync(new URL('../../assets/pictures/gamePrize.svg', import.meta.url), 'utf8').replace(
    /^<svg[^>]*>|<\/svg>\s*$/g,
    '',
  );

/** No prize: the clover on a disc, with the words in two lines where they have a middle. */
function drawNoLuck(language: keyof Text): string {
  const words = NO_LUCK[language].split(' ');
  const half = Math.ceil(words.length / 2);
  const lines = [words.slice(0, half), words.slice(half)].map((line) => line.join(' ')).filter(Boolean);
  // Thai marks stand over and under letters.
  const size = Math.min(25, ...lines.map((line) => 340 / line.replace(/\p{Mn}/gu, '').length));
  const written = lines.map((line, index) => `<text x="150" y="${212 + 30 * index}">${line}</text>`);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="300" viewBox="0 0 300 300">${FACE}<circle cx="150" cy="150" r="150" fill="#FFFFFF"/><circle cx="150" cy="150" r="138" fill="#FFE8D8"/><svg x="85" y="42" width="130" height="130" viewBox="0 0 120 120">${clover()}</svg><g text-anchor="middle" fill="#383838" font-family="Montserrat, sans-serif" font-weight="700" font-size="${size.toFixed(1)}">${written.join('')}</g></svg>`;
}

type TitleName = keyof typeof TITLES | 'noLuck';
const draw = (name: TitleName, language: keyof Text): string =>
  name === 'noLuck' ? drawNoLuck(language) : drawWords(TITLES[name], language);

export function serveTitles(app: FastifyInstance) {
  type Asked = FastifyRequest<{ Params: { language: string; file: string } }>;
  app.get('/titles/:language/:file', { config: { call: false } }, async ({ params }: Asked, reply) => {
    const { success, data: language } = localeSchema.safeParse(params.language);
    const name = params.file.replace(/\.svg$/, '');
    if (!success || (name !== 'noLuck' && !Object.hasOwn(TITLES, name))) return reply.callNotFound();
    return reply
      .type('image/svg+xml')
      .header('cache-control', 'max-age=3600')
      .send(draw(name as TitleName, language));
  });
}
