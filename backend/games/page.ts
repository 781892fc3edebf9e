/**
 * A game on a page of its own, `/games/bubbles`, for the app's web view or a frame in the browser. The app tells it
 * who plays: {token, locale, versionAppName, userId, top, bottom}; the page answers APP_LOADED, GO_BACK and
 * SHARE_COMMUNITY. `/games/silent` is a page that never says anything.
 */
import type { FastifyInstance } from 'fastify';
import { ORIGIN } from '../address.ts';
import { serverAddress } from '../answers.ts';
import { t } from '../world/texts.ts';
import { picture } from './general.ts';

const words = {
  title: t('Bubble day', 'Ngày bong bóng', 'วันฟองสบู่', 'Hari gelembung', 'Hari buih', '비눗방울의 날'),
  rule: t(
    'Pop as many bubbles as you can.',
    'Làm vỡ thật nhiều bong bóng nhé.',
    'แตะฟองสบู่ให้แตกเยอะๆ',
    'Pecahkan gelembung sebanyak mungkin.',
    'Pecahkan seberapa banyak buih.',
    '비눗방울을 많이 터뜨려 보세요.',
  ),
  play: t('Play', 'Chơi ngay', 'เล่นเลย', 'Main', 'Main', '시작하기'),
  level: t('Level', 'Màn', 'ด่าน', 'Level', 'Tahap', '단계'),
  next: t('Next level', 'Màn tiếp', 'ด่านต่อไป', 'Level berikutnya', 'Tahap seterusnya', '다음 단계'),
  again: t('Play again', 'Chơi lại', 'เล่นอีกครั้ง', 'Main lagi', 'Main lagi', '다시 하기'),
  share: t('Share', 'Chia sẻ', 'แชร์', 'Bagikan', 'Kongsi', '공유하기'),
  back: t('Back', 'Quay lại', 'ย้อนกลับ', 'Kembali', 'Kembali', '뒤로'),
  result: t(
    'I popped % bubbles. Who beats me?',
    'Mình làm vỡ % bong bóng. Ai hơn nào?',
    'ฉันทำฟองแตก % ฟอง ใครจะชนะ',
    'Aku memecahkan % gelembung. Siapa bisa lebih?',
    'Saya pecahkan % buih. Siapa boleh lawan?',
    '비눗방울 %개를 터뜨렸어요. 이길 사람?',
  ),
};

const page = `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width, viewport-fit=cover">
<title>Bubble day</title>
<style>
html, body { margin: 0; height: 100%; overflow: hidden; touch-action: manipulation; user-select: none }
body { font: bold 18px/1.4 Montserrat, system-ui, sans-serif; color: #383838; text-align: center;
  background: linear-gradient(#CFE4F5, #FFF1D6) }
header { display: flex; justify-content: space-between; padding: calc(var(--top, 0) * 1vh + 12px) 16px 0 }
main { position: absolute; inset: 0; display: grid; place-content: center; gap: 16px; padding: 24px; pointer-events: none }
button { font: inherit; min-height: 48px; padding: 0 28px; border: 0; border-radius: 24px; background: #FF8228; color: #fff;
  pointer-events: auto }
#title { font-size: 30px }
button.plain { background: #fff; color: #383838 }
.bubble { position: absolute; border: 3px solid #ffffffcc; border-radius: 50%; padding: 0; min-height: 0;
  background: radial-gradient(circle at 30% 30%, #fff 8%, #9fd3ffaa 30%, #b2c0e3aa 80%) }
</style>
<header><button class="plain" id="back"></button><span id="score" role="status"></span></header>
<main><div id="title"></div><div id="rule"></div><button id="play"></button><button class="plain" id="share" hidden></button></main>
<script>
const WORDS = __WORDS__;
const PICTURE = '__PICTURE__';
const GAME = '__GAME__';
const SECONDS = 15;
const find = (id) => document.getElementById(id);
const menu = document.querySelector('main');
let locale = 'en';
let [level, score, best] = [1, 0, 0];
let timer;

const post = (message) => {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else if (parent !== window) parent.postMessage(text, '*');
};
const say = (name) => WORDS[name][locale] || WORDS[name].en;
function write() {
  document.documentElement.lang = locale;
  for (const name of ['title', 'rule', 'back', 'share']) find(name).textContent = say(name);
  find('play').textContent = say(best ? 'next' : 'play');
  find('score').textContent = say('level') + ' ' + level + ' · ' + score;
}

function bubble() {
  const size = Math.max(48, 110 - level * 12) * (0.8 + Math.random() * 0.5);
  const one = document.createElement('button');
  one.className = 'bubble';
  one.setAttribute('aria-label', 'o');
  Object.assign(one.style, { width: size + 'px', height: size + 'px', left: Math.random() * (innerWidth - size) + 'px',
    top: 70 + Math.random() * (innerHeight - size - 90) + 'px' });
  one.onpointerdown = () => { score += 1; one.remove(); write(); };
  document.body.append(one);
  setTimeout(() => one.remove(), Math.max(700, 2200 - level * 250));
}
function play() {
  score = 0;
  menu.style.display = 'none';
  timer = setInterval(bubble, Math.max(220, 600 - level * 60));
  setTimeout(end, SECONDS * 1000);
  write();
}
function end() {
  clearInterval(timer);
  for (const one of document.querySelectorAll('.bubble')) one.remove();
  best = score;
  const done = level;
  if (score >= 5) level += 1;
  menu.style.display = '';
  find('share').hidden = false;
  find('share').onclick = () => post({ type: 'SHARE_COMMUNITY', gameCampaignId: GAME, levelNumber: done,
    content: say('result').replace('%', best), image: PICTURE });
  write();
  find('play').textContent = say(score >= 5 ? 'next' : 'again');
}
find('play').onclick = play;
find('back').onclick = () => post({ type: 'GO_BACK' });

// The app's start message; whoever else posts here is of no interest.
const hear = ({ data }) => {
  let start;
  try { start = JSON.parse(data); } catch { return; }
  if (!start || !(start.locale in WORDS.title)) return;
  locale = start.locale;
  document.documentElement.style.setProperty('--top', Number(start.top) || 0);
  write();
};
addEventListener('message', hear);
document.addEventListener('message', hear);

// Music that the app begins and stops: three soft notes, again and again.
let music;
function tone() {
  const { currentTime: now } = music;
  [523, 659, 784].forEach((pitch, index) => {
    const [note, volume] = [music.createOscillator(), music.createGain()];
    note.frequency.value = pitch;
    volume.gain.setValueAtTime(0.04, now + index * 0.4);
    volume.gain.exponentialRampToValueAtTime(0.0001, now + index * 0.4 + 0.38);
    note.connect(volume).connect(music.destination);
    note.start(now + index * 0.4);
    note.stop(now + index * 0.4 + 0.4);
  });
}
window.startBackgroundMusic = () => { music ||= new AudioContext(); tone(); window.tune ||= setInterval(tone, 1600); };
window.pauseBackgroundMusic = () => music && music.suspend();
window.resumeBackgroundMusic = () => music && music.resume();

write();
post({ type: 'APP_LOADED' });
</script></html>`;

export function serveGames(app: FastifyInstance) {
  const config = { call: 'games' };
  app.get<{ Querystring: { game?: string } }>('/games/bubbles', { config }, async (request, reply) => {
    const game = (request.query.game ?? '').replace(/[^\w-]/g, '');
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
