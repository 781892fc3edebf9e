/*
 * Holds the fixed words and pictures of the community: tags, medals, terms, notification texts and
 * the names of the first photos. Texts go through t in one order throughout: English, Vietnamese,
 * Thai, Indonesian, Malay, Korean. Other files depend on the ids and keys: beginning.ts puts tag
 * ids on its posts and looks up photos by topic, control.ts accepts only the medals listed here,
 * and notices.ts finds its message by the kind of news.
 */
import type { LocalizedText } from '../../src/lib/records/common.ts';
import type { Medal } from '../../src/lib/records/community.ts';
import { ORIGIN } from '../address.ts';
import { type Text, t } from '../world/texts.ts';

/**
 * Takes the bare name, without folder or ending: 'tagFrame' becomes /pictures/tagFrame.svg under
 * ORIGIN. The photo names further down are bare as well, and beginning.ts builds their addresses
 * in the same way.
 */
const picture = (name: string) => `${ORIGIN}/pictures/${name}.svg`;

/**
 * The places in the app that ask for tags; a tag can be kept off one of them at most, since
 * `notOn` holds a single value.
 */
type Position = 'INTRODUCTION_PAGE' | 'FILTER_MENU_PAGE' | 'CREATE_UPDATE_POST_PAGE';

interface Tag {
  _id: string;
  text: Text;
  frame?: string;
  /** Where it is left out. */
  notOn?: Position;
}

/**
 * The first four ids are also the topics in beginning.ts, which writes them into the posts as
 * plain strings; 'pets' and 'news' are added there too. Whoever renames an id here has to rename
 * it there, or the feed's filter by tag no longer finds those posts. 'news' is kept off the page
 * for writing posts, so it is not offered to members there.
 */
export const TAGS: Tag[] = [
  { _id: 'tips', text: t('Tips', 'Mẹo hay', 'เคล็ดลับ', 'Tips', 'Petua', '살림팁') },
  { _id: 'questions', text: t('Questions', 'Hỏi đáp', 'ถามตอบ', 'Tanya jawab', 'Soal jawab', '질문') },
  { _id: 'thanks', text: t('Thanks', 'Cảm ơn', 'ขอบคุณ', 'Terima kasih', 'Terima kasih', '고마워요') },
  { _id: 'homes', text: t('My home', 'Nhà của mình', 'บ้านของเรา', 'Rumahku', 'Rumah saya', '우리 집') },
  { _id: 'pets', text: t('Pets', 'Thú cưng', 'สัตว์เลี้ยง', 'Peliharaan', 'Haiwan peliharaan', '반려동물') },
  {
    _id: 'news',
    text: t('Vindaro', 'Vindaro', 'Vindaro', 'Vindaro', 'Vindaro', 'Vindaro'),
    frame: picture('tagFrame'),
    notOn: 'CREATE_UPDATE_POST_PAGE',
  },
];

/**
 * Keeps the order of TAGS. 'CREATE_UPDATE_POST_PAGE' gets five tags, the other two positions all
 * six. shownTag is declared further down, which works because it is read only when this is called,
 * after the whole module has loaded.
 */
export const tagsOn = (position: Position) => TAGS.filter(({ notOn }) => notOn !== position).map(shownTag);

/**
 * Leaves out `notOn`, which matters only for choosing. The rest goes into a new object, so TAGS
 * keeps its own entries whole.
 */
const shownTag = ({ notOn: _, ...tag }: Tag) => tag;
/**
 * A list of one, or an empty list for an unknown id, so callers need no check for undefined.
 */
export const tagOf = (id: string) => TAGS.filter(({ _id }) => _id === id).map(shownTag);

/**
 * The order counts. The first medal is the one in use by the first customer in beginning.ts, and
 * the last, now 'storyteller', is what notice falls back on when no medal is named. A medal added
 * at the end therefore becomes the new fallback.
 */
export const MEDALS: Medal[] = [
  {
    _id: 'first-post',
    icon: picture('medalFirstPost'),
    text: t('First post', 'Bài viết đầu tiên', 'โพสต์แรก', 'Postingan pertama', 'Siaran pertama', '첫 게시글'),
    description: t(
      'You’ve shared your first post.',
      'Bạn đã có bài viết đầu tiên.',
      'คุณแชร์โพสต์แรกแล้ว',
      'Kamu sudah membagikan postingan pertama.',
      'Anda telah berkongsi siaran pertama.',
      '첫 게시글을 올렸어요.',
    ),
  },
  {
    _id: 'good-neighbor',
    icon: picture('medalNeighbor'),
    text: t('Good neighbor', 'Hàng xóm tốt', 'เพื่อนบ้านที่ดี', 'Tetangga baik', 'Jiran yang baik', '좋은 이웃'),
    description: t(
      'Your answers have helped ten people.',
      'Câu trả lời của bạn đã giúp được mười người.',
      'คำตอบของคุณช่วยคนไปแล้วสิบคน',
      'Jawabanmu sudah membantu sepuluh orang.',
      'Jawapan anda telah membantu sepuluh orang.',
      '내 답변이 열 사람에게 도움이 됐어요.',
    ),
  },
  {
    _id: 'storyteller',
    icon: picture('medalStoryteller'),
    text: t('Storyteller', 'Người kể chuyện', 'นักเล่าเรื่อง', 'Pencerita', 'Pencerita', '이야기꾼'),
    description: t(
      'A hundred people like your posts.',
      'Một trăm người thích bài viết của bạn.',
      'มีคนถูกใจโพสต์ของคุณหนึ่งร้อยคน',
      'Seratus orang menyukai postinganmu.',
      'Seratus orang suka siaran anda.',
      '백 명이 내 게시글을 좋아해요.',
    ),
  },
];

/** Markdown, one entry a paragraph. */
export const TERMS: LocalizedText[] = [
  t(
    '**Be kind.** Write as you would speak to a neighbor.',
    '**Tử tế.** Viết như khi bạn nói với hàng xóm.',
    '**สุภาพ** เขียนเหมือนคุยกับเพื่อนบ้าน',
    '**Ramah.** Tulislah seperti berbicara dengan tetangga.',
    '**Berbudi.** Tulis seperti bercakap dengan jiran.',
    '**다정하게.** 이웃과 이야기하듯 써 주세요.',
  ),
  t(
    '**Protect everybody’s privacy.** No phone numbers, addresses or faces without permission.',
    '**Giữ riêng tư cho nhau.** Không đăng số điện thoại, địa chỉ hay hình người khác khi chưa được đồng ý.',
    '**รักษาความเป็นส่วนตัว** ไม่โพสต์เบอร์โทร ที่อยู่ หรือใบหน้าของใครโดยไม่ได้รับอนุญาต',
    '**Jaga privasi.** Jangan tulis nomor telepon, alamat, atau unggah wajah orang lain tanpa izin.',
    '**Jaga privasi.** Jangan kongsi nombor telefon, alamat atau wajah orang tanpa izin.',
    '**사생활을 지켜요.** 전화번호, 주소, 얼굴은 허락 없이 올리지 마세요.',
  ),
  t(
    '**Share what is yours.** Your own words and pictures, no advertising.',
    '**Chia sẻ điều của mình.** Lời và hình của chính bạn, không quảng cáo.',
    '**แบ่งปันของตัวเอง** ข้อความและรูปของคุณเอง ไม่โฆษณา',
    '**Bagikan milik sendiri.** Kata-kata dan fotomu sendiri, tanpa iklan.',
    '**Kongsi milik sendiri.** Kata-kata dan foto anda sendiri, tanpa iklan.',
    '**내 것을 나눠요.** 내가 쓴 글과 사진만, 광고는 안 돼요.',
  ),
  t(
    '**Tell us what’s wrong.** We may remove posts that break these rules.',
    '**Thấy gì không ổn, hãy báo.** Vindaro có thể gỡ bài viết trái các điều trên.',
    '**พบสิ่งไม่เหมาะสม บอกเรา** เราอาจลบโพสต์ที่ผิดกติกา',
    '**Laporkan yang tidak beres.** Kami bisa menghapus postingan yang melanggar.',
    '**Laporkan yang tidak kena.** Kami boleh memadam siaran yang melanggar peraturan.',
    '**문제가 있으면 알려 주세요.** 규칙에 어긋나는 글은 지울 수 있어요.',
  ),
];

/** What a notification says; `%` is whoever has done it. */
export const NEWS = {
  like: t(
    '**%** likes your post.',
    '**%** thích bài viết của bạn.',
    '**%** ถูกใจโพสต์ของคุณ',
    '**%** menyukai postinganmu.',
    '**%** suka siaran anda.',
    '**%** 님이 내 게시글을 좋아해요.',
  ),
  comment: t(
    '**%** commented on your post.',
    '**%** đã bình luận bài viết của bạn.',
    '**%** แสดงความคิดเห็นในโพสต์ของคุณ',
    '**%** mengomentari postinganmu.',
    '**%** mengulas siaran anda.',
    '**%** 님이 내 게시글에 댓글을 남겼어요.',
  ),
  reply: t(
    '**%** replied to your comment.',
    '**%** đã trả lời bình luận của bạn.',
    '**%** ตอบความคิดเห็นของคุณ',
    '**%** membalas komentarmu.',
    '**%** membalas komen anda.',
    '**%** 님이 내 댓글에 답했어요.',
  ),
  share: t(
    '**%** shared your post.',
    '**%** đã chia sẻ bài viết của bạn.',
    '**%** แชร์โพสต์ของคุณ',
    '**%** membagikan postinganmu.',
    '**%** berkongsi siaran anda.',
    '**%** 님이 내 게시글을 공유했어요.',
  ),
  follow: t(
    '**%** follows you.',
    '**%** đã theo dõi bạn.',
    '**%** ติดตามคุณ',
    '**%** mengikutimu.',
    '**%** mengikuti anda.',
    '**%** 님이 나를 팔로우해요.',
  ),
  medal: t(
    'You’ve earned a medal!',
    'Bạn vừa nhận một huy hiệu!',
    'คุณได้รับเหรียญใหม่',
    'Kamu mendapat medali!',
    'Anda mendapat pingat!',
    '새 메달을 받았어요!',
  ),
  gift: t(
    'A gift for good neighbors: have a look at your rewards.',
    'Quà cho hàng xóm tốt: bạn xem ưu đãi của mình nhé.',
    'ของขวัญสำหรับเพื่อนบ้านที่ดี ดูได้ในของรางวัล',
    'Hadiah untuk tetangga baik: cek reward kamu.',
    'Hadiah untuk jiran yang baik: lihat ganjaran anda.',
    '좋은 이웃에게 드리는 선물, 리워드에서 확인해 보세요.',
  ),
};
/**
 * Follows from the keys above, so a new message is a new kind at once. TARGETS in notices.ts must
 * then get an entry too, or the types no longer fit.
 */
export type News = keyof typeof NEWS;

/** Photos of the first posts, by what they are about. */
export const PHOTOS = {
  tips: ['photoSink', 'photoFridge', 'photoMop', 'photoWindow', 'photoLemon', 'photoLaundry'],
  questions: ['photoWall', 'photoSofa', 'photoTap', 'photoAnts'],
  thanks: ['photoCleanKitchen', 'photoWardrobe', 'photoBathroom', 'photoTable'],
  homes: [
    'photoBalcony',
    'photoReading',
    'photoDesk',
    'photoPlants',
    'photoBedroom',
    'photoStove',
    'photoCat',
    'photoDog',
    'photoShelf',
    'photoTea',
  ],
} as const;

/** What help in the home has changed. */
export const BEFORE_AND_AFTER = ['photoBefore', 'photoAfter'];
