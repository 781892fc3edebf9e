/** Plain pages that records lead to: `/pages/partner?language=vi`. */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { localeSchema } from '../src/lib/records/common.ts';
import { type Text, t } from './world/texts.ts';

const pages: Record<string, { title: Text; lines: Text[] }> = {
  partner: {
    title: t('Use your gift', 'Dùng quà', 'ใช้ของขวัญ', 'Pakai hadiahmu', 'Guna hadiah anda', '선물 쓰기'),
    lines: [
      t(
        'On this page a partner asks for the code of your gift.',
        'Ở trang này, đối tác hỏi mã quà của bạn.',
        'พาร์ตเนอร์จะขอโค้ดของขวัญในหน้านี้',
        'Di halaman ini partner meminta kode hadiahmu.',
        'Di halaman ini rakan kongsi meminta kod hadiah anda.',
        '이 페이지에서 제휴사가 선물 코드를 확인해요.',
      ),
    ],
  },
};

const style = `body { font: 16px/1.6 system-ui, sans-serif; margin: 0 auto; padding: 24px; max-width: 640px; color: #383838 }
h1 { font-size: 24px; line-height: 1.3 }`;

export function servePages(app: FastifyInstance) {
  type Asked = FastifyRequest<{ Params: { name: string }; Querystring: { language?: string } }>;
  app.get('/pages/:name', { config: { call: false } }, async (request: Asked, reply) => {
    const page = pages[request.params.name];
    if (!page) return reply.callNotFound();
    const spoken = request.query.language ?? request.headers['accept-language']?.slice(0, 2);
    const language = localeSchema.catch('en').parse(spoken);
    const [title, ...lines] = [page.title, ...page.lines].map((text) => text[language]);
    return reply.type('text/html; charset=utf-8').send(
      `<!doctype html><html lang="${language}"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>${style}</style><h1>${title}</h1>${lines.map((line) => `<p>${line}</p>`).join('')}</html>`,
    );
  });
}
