/** Plain pages that records lead to: `/pages/partner?language=vi`. */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { ORIGIN } from './address.ts';
import { spokenBy } from './answers.ts';
import { type Text, t } from './world/texts.ts';

/**
 * The wheel and the puzzle share this line, so a change of the 30 days shows on both. It has to
 * stand above the table of pages, which reads it while the module loads; a const declared further
 * down would not be ready yet.
 */
const giftsStay = t(
  'Gifts stay in your rewards for 30 days.',
  'Quà nằm trong ưu đãi của bạn 30 ngày.',
  'ของขวัญอยู่ในของรางวัลของคุณ 30 วัน',
  'Hadiah tersimpan di reward kamu selama 30 hari.',
  'Hadiah kekal dalam ganjaran anda selama 30 hari.',
  '선물은 리워드에 30일 동안 보관돼요.',
);

/**
 * The key is the last part of the address: /pages/wheel shows the entry wheel, and adding an entry
 * is enough to add a page. Each text is given in the order English, Vietnamese, Thai, Indonesian,
 * Malay, Korean. The texts go into the HTML as they are written here, so a bare ampersand or angle
 * bracket in one of them would be read as markup.
 */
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
  rewards: {
    title: t(
      'How you earn points',
      'Cách tích điểm',
      'วิธีสะสมคะแนน',
      'Cara mengumpulkan poin',
      'Cara mengumpul mata',
      '포인트 모으는 법',
    ),
    lines: [
      t(
        'Every finished booking brings zuPoint. They arrive as soon as the work is done.',
        'Mỗi công việc hoàn thành đều mang về zuPoint, cộng ngay khi làm xong.',
        'รับ zuPoint ทุกครั้งทันทีที่งานเสร็จ',
        'Setiap pesanan yang selesai memberi zuPoint. Poinnya masuk begitu pekerjaan selesai.',
        'Setiap tempahan yang selesai memberi zuPoint. Mata masuk sebaik sahaja kerja selesai.',
        '완료된 예약마다 zuPoint를 드려요. 작업이 끝나면 바로 쌓여요.',
      ),
      t(
        'All the points that you ever earned count towards your tier, also those that you have spent.',
        'Hạng của bạn tính theo mọi điểm từng nhận, kể cả điểm đã đổi.',
        'ระดับของคุณนับจากคะแนนทั้งหมดที่เคยได้รับ รวมคะแนนที่แลกไปแล้ว',
        'Levelmu dihitung dari semua poin yang pernah kamu terima, termasuk yang sudah ditukar.',
        'Tahap anda dikira daripada semua mata yang pernah diterima, termasuk yang telah ditebus.',
        '등급은 지금까지 받은 모든 포인트로 정해져요. 이미 쓴 포인트도 포함돼요.',
      ),
    ],
  },
  wheel: {
    title: t('Lucky wheel', 'Vòng quay may mắn', 'วงล้อนำโชค', 'Roda keberuntungan', 'Roda bertuah', '행운의 룰렛'),
    lines: [
      t(
        'Each spin takes one turn. Finished bookings bring more.',
        'Mỗi lần quay dùng một lượt. Hoàn thành công việc để có thêm.',
        'หมุนหนึ่งครั้งใช้หนึ่งสิทธิ์ จองและใช้บริการเพื่อรับเพิ่ม',
        'Setiap putaran memakai satu kesempatan. Selesaikan pesanan untuk tambahan.',
        'Setiap putaran menggunakan satu peluang. Selesaikan tempahan untuk dapat lagi.',
        '한 번 돌릴 때 기회 한 번을 써요. 예약을 완료하면 더 받아요.',
      ),
      giftsStay,
    ],
  },
  puzzle: {
    title: t('Home puzzle', 'Ghép hình ngôi nhà', 'ต่อภาพบ้าน', 'Puzzle rumah', 'Puzzle rumah', '우리 집 퍼즐'),
    lines: [
      t(
        'Nine small tasks about your home uncover one picture.',
        'Chín thử thách nhỏ về ngôi nhà mở ra một bức tranh.',
        'เก้าโจทย์เล็กๆ เกี่ยวกับบ้านเผยภาพหนึ่งภาพ',
        'Sembilan tugas kecil tentang rumah membuka satu gambar.',
        'Sembilan tugas kecil tentang rumah membuka satu gambar.',
        '집에 관한 작은 문제 아홉 개를 풀면 그림이 완성돼요.',
      ),
      giftsStay,
    ],
  },
  offer: {
    title: t(
      'About this offer',
      'Về ưu đãi này',
      'เกี่ยวกับข้อเสนอนี้',
      'Tentang penawaran ini',
      'Tentang tawaran ini',
      '혜택 안내',
    ),
    lines: [
      t(
        'One use for each customer, for bookings in the app.',
        'Mỗi khách hàng dùng một lần, khi đặt trong ứng dụng.',
        'ลูกค้าแต่ละคนใช้ได้หนึ่งครั้ง สำหรับการจองในแอป',
        'Satu kali untuk setiap pelanggan, untuk pesanan di aplikasi.',
        'Sekali bagi setiap pelanggan, untuk tempahan dalam aplikasi.',
        '고객마다 한 번, 앱에서 예약할 때 쓸 수 있어요.',
      ),
    ],
  },
};

/** A page's address in each language. */
export function pageOf(name: string): Text {
  // The name is not checked against the table: a misspelt one still gives six addresses, and each
  // of them is answered with not found. It is not encoded either, so it has to be a plain piece of
  // a path.
  const address = (language: string) => `${ORIGIN}/pages/${name}?language=${language}`;
  // The languages stand in the order in which t takes its texts. With two of them swapped, a
  // customer would open the page in the other language.
  return t(address('en'), address('vi'), address('th'), address('id'), address('ms'), address('ko'));
}

/**
 * Written into the page itself, so that it shows in full after a single request.
 */
const style = `body { font: 16px/1.6 system-ui, sans-serif; margin: 0 auto; padding: 24px; max-width: 640px; color: #383838 }
h1 { font-size: 24px; line-height: 1.3 }`;

/**
 * Needs an entry for each character that the pattern of escape matches; a character without one
 * would pass through unchanged.
 */
const MARKS: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
/**
 * Replaces everything in one pass, so the ampersand of an inserted entity is not escaped again:
 * a<b & c becomes a&lt;b &amp; c. Replacing one character after the other would need the ampersand
 * to go first.
 */
export const escape = (text: string) => text.replace(/[&<>"']/g, (mark) => MARKS[mark] ?? mark);

export function servePages(app: FastifyInstance) {
  type Asked = FastifyRequest<{ Params: { name: string }; Querystring: { language?: string } }>;
  app.get('/pages/:name', { config: { call: false } }, async (request: Asked, reply) => {
    const page = pages[request.params.name];
    if (!page) return reply.callNotFound();
    // The language in the address is optional and is handed over as one hint beside the request.
    // The result picks the texts and fills the lang attribute.
    const language = spokenBy(request, request.query.language);
    // Title and lines are translated together, then taken apart by position: for the wheel, the
    // first of three texts is the title and the other two become paragraphs.
    const [title, ...lines] = [page.title, ...page.lines].map((text) => text[language]);
    return reply.type('text/html; charset=utf-8').send(
      `<!doctype html><html lang="${language}"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>${style}</style><h1>${title}</h1>${lines.map((line) => `<p>${line}</p>`).join('')}</html>`,
    );
  });
}
