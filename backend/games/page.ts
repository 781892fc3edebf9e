/**
 * A game on a page of its own, `/games/bubbles`, for the app's web view or a frame in the browser. The app tells it
 * who plays: {token, locale, versionAppName, userId, top, bottom}; the page answers APP_LOADED, GO_BACK and
 * SHARE_COMMUNITY. `/games/silent` is a page that never says anything.
 */
import { readFileSync } from 'node:fs';
import type { FastifyInstance } from 'fastify';
import { ORIGIN } from '../address.ts';
import { serverAddress } from '../answers.ts';
import { t } from '../world/texts.ts';
import { picture } from './general.ts';
import { faceOf } from './titles.ts';

/**
 * A % marks the place of a number and is still there when the texts go into the page. They are
 * sent in all languages at once, so the page can follow the locale it is told.
 */
const words = {
  title: t('Bubble day', 'Ngày bong bóng', 'วันฟองสบู่', 'Hari gelembung', 'Hari buih', '비눗방울의 날'),
  rule: t(
    'Pop % in 15 seconds. Toys count for three.',
    'Làm vỡ % bong bóng trong 15 giây. Có đồ chơi tính ba.',
    'แตะให้แตก % ฟองใน 15 วินาที ของเล่นได้สามแต้ม',
    'Pecahkan % dalam 15 detik. Yang berisi mainan dihitung tiga.',
    'Pecahkan % dalam 15 saat. Yang ada mainan dikira tiga.',
    '15초 안에 %개를 터뜨려요. 장난감은 3점이에요.',
  ),
  bubble: t('Bubble', 'Bong bóng', 'ฟองสบู่', 'Gelembung', 'Buih', '비눗방울'),
  won: t('% points!', '% điểm!', '% แต้ม!', '% poin!', '% mata!', '%점!'),
  lost: t('Nearly there: %', 'Suýt được: %', 'เกือบแล้ว: %', 'Hampir: %', 'Hampir: %', '아쉬워요: %점'),
  play: t('Play', 'Chơi ngay', 'เล่นเลย', 'Main', 'Main', '시작하기'),
  next: t('Next level', 'Màn tiếp', 'ด่านต่อไป', 'Level berikutnya', 'Tahap seterusnya', '다음 단계'),
  again: t('Play again', 'Chơi lại', 'เล่นอีกครั้ง', 'Main lagi', 'Main lagi', '다시 하기'),
  share: t('Share', 'Chia sẻ', 'แชร์', 'Bagikan', 'Kongsi', '공유하기'),
  back: t('Back', 'Quay lại', 'ย้อนกลับ', 'Kembali', 'Kembali', '뒤로'),
  result: t(
    '% points on bubble day. Who beats me?',
    'Mình được % điểm ở Ngày bong bóng. Ai hơn nào?',
    'ฉันได้ % แต้มในวันฟองสบู่ ใครจะชนะ',
    'Aku dapat % poin di Hari gelembung. Siapa bisa lebih?',
    'Saya dapat % mata pada Hari buih. Siapa boleh lawan?',
    '비눗방울의 날에 %점을 받았어요. 이길 사람?',
  ),
};

/**
 * Read once on loading, so a change to the HTML shows after a restart, and a file that can't be
 * read keeps the module from loading. The faces are the same for all requests and are therefore
 * filled in here, not in the route.
 */
const page = readFileSync(new URL('./bubbles.html', import.meta.url), 'utf8').replace(
  '__FACES__',
  faceOf('Medium', 500) + faceOf('Bold', 700),
);

export function serveGames(app: FastifyInstance) {
  const config = { call: 'games' };
  app.get<{ Querystring: { game?: string } }>('/games/bubbles', { config }, async (request, reply) => {
    // The value lands in the HTML as it is, so only letters, digits, underscores and hyphens stay.
    // An id such as vn-game-summer passes unchanged, and a missing one becomes empty text.
    const game = (request.query.game ?? '').replace(/[^\w-]/g, '');
    // The order counts: ORIGIN is swapped last, so that the picture's address, which has just been
    // put in, also turns into the address this request reached the server by. The template itself
    // stays untouched, as each replace returns a new string.
    const filled = page
      .replace('__WORDS__', JSON.stringify(words))
      .replace('__PICTURE__', picture('photoBubbles'))
      .replace('__GAME__', game)
      .replaceAll(ORIGIN, serverAddress(request));
    return reply.type('text/html; charset=utf-8').send(filled);
  });
  app.get('/games/silent', { config }, async (_request, reply) =>
    reply.type('text/html; charset=utf-8').send('<!doctype html><title>Silent</title><p>This page says nothing.</p>'),
  );
}
