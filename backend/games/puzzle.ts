/*
 * Defines the puzzle game: its look and texts, the nine pieces behind it and the check of the
 * answers. CHALLENGES is the one source: the place of an entry there gives the piece its id, its
 * order and the ids of its answers. No progress is kept here; challengesOf lays the states of a
 * player, handed in by the caller, over the starting states. A client gets a question through
 * quizOf and sends back answer ids, which isSolved compares with the marks in the list. Changing
 * the order of pieces or answers therefore changes what stored states and sent ids mean.
 */
import type { Hashtag } from '../../src/lib/records/campaigns.ts';
import type { PostTheme } from '../../src/lib/records/community.ts';
import type { ChallengeQuiz, PuzzleChallenge, PuzzleGameConfig } from '../../src/lib/records/games.ts';
import { tagOf } from '../community/tables.ts';
import { refuse } from '../failures.ts';
import { pageOf } from '../pages.ts';
import { same, type Text, t } from '../world/texts.ts';
import { art, buttons, moreTurns, picture, sharing } from './general.ts';

/**
 * The cast promises at least one tag. The same tag is shown in the config and given to the post
 * piece as its tagId, so a post written with the suggested tag is one that submitChallenge
 * accepts.
 */
const [hashTag] = tagOf('homes') as [Hashtag];

/**
 * A function because the post themes differ by country. It also reads CHALLENGES, which is
 * declared further down; that works as long as it is called after the module has loaded. The
 * finished picture takes one image for each entry, from gamePiece1 to gamePiece9, so a tenth entry
 * would need its own image and another number in the rules text.
 */
export const puzzleConfig = (postThemes: PostTheme[]): PuzzleGameConfig => ({
  background: art('puzzle-background'),
  backgroundPuzzle: art('puzzle-frame'),
  backgroundWinner: art('puzzle-winner'),
  backgroundModal: art('sheet'),
  backgroundTutorial: art('row'),
  backgroundAnswer: art('row'),
  backgroundAnswerMultiple: art('row'),
  buttonNumberOfPlay: art('row'),
  buttonSmall: art('plate-wood'),
  buttonMediumActive: art('plate-wood'),
  buttonMediumDisable: art('plate-off'),
  buttonLargeActive: art('plate-wide'),
  buttonLargeDisable: art('plate-wide-off'),
  iconBack: art('icon-back'),
  iconMuteOn: art('icon-sound-on'),
  iconMuteOff: art('icon-sound-off'),
  iconLock: art('lock'),
  iconUnlock: art('unlock'),
  iconNext: art('next-grey'),
  iconChevron: art('next-grey'),
  checkIn: { iconCheckPass: art('done') },
  completePuzzleImage: CHALLENGES.map((_, index) => picture(`gamePiece${index + 1}`)),
  textColor: '#383838',
  deeplink: pageOf('puzzle'),
  share: {
    icon: art('icon-share'),
    shareMessage: t(
      'Help me solve our home puzzle!',
      'Cùng mình ghép hình ngôi nhà nhé!',
      'มาช่วยกันต่อภาพบ้านของเรา',
      'Bantu aku menyusun puzzle rumah!',
      'Bantu saya menyusun puzzle rumah!',
      '우리 집 퍼즐을 같이 맞춰 봐요!',
    ),
    text: sharing.title,
    textTutorial: sharing.text,
  },
  introduction: {
    icon: art('icon-rules'),
    background: art('wall'),
    title: t('How to play', 'Cách chơi', 'วิธีเล่น', 'Cara main', 'Cara main', '게임 방법'),
    text: t(
      'Nine pieces hide a picture.\n- Tap an open piece and solve its task\n- A solved piece uncovers its part and brings a gift\n- Missions bring new turns',
      'Chín mảnh ghép che một bức tranh.\n- Chạm vào mảnh đang mở và làm thử thách\n- Xong một mảnh là hiện một phần tranh và có quà\n- Làm nhiệm vụ để có thêm lượt',
      'เก้าชิ้นซ่อนภาพไว้หนึ่งภาพ\n- แตะชิ้นที่เปิดอยู่แล้วทำโจทย์\n- ทำสำเร็จจะเห็นภาพส่วนนั้นและได้ของขวัญ\n- ทำภารกิจเพื่อรับสิทธิ์เพิ่ม',
      'Sembilan keping menutupi sebuah gambar.\n- Ketuk keping yang terbuka dan selesaikan tugasnya\n- Keping yang selesai membuka gambarnya dan memberi hadiah\n- Misi memberi kesempatan baru',
      'Sembilan kepingan menutup sebuah gambar.\n- Ketik kepingan yang terbuka dan selesaikan tugasnya\n- Kepingan yang selesai membuka gambarnya dan memberi hadiah\n- Misi memberi peluang baharu',
      '아홉 조각이 그림을 가리고 있어요.\n- 열린 조각을 누르고 문제를 풀어요\n- 풀면 그림이 드러나고 선물을 받아요\n- 미션을 하면 기회가 늘어요',
    ),
    textTutorial: t('The rules', 'Luật chơi', 'กติกา', 'Aturan main', 'Peraturan', '규칙'),
  },
  objectText: {
    mission: buttons.missions,
    history: buttons.history,
    underStand: t('Got it', 'Đã hiểu', 'เข้าใจแล้ว', 'Mengerti', 'Faham', '알겠어요'),
    seeGift: t('See my gift', 'Xem quà', 'ดูของขวัญ', 'Lihat hadiah', 'Lihat hadiah', '선물 보기'),
    seePost: t('See my post', 'Xem bài viết', 'ดูโพสต์', 'Lihat postingan', 'Lihat siaran', '게시글 보기'),
    seeMore: t('See more', 'Xem thêm', 'ดูเพิ่มเติม', 'Lihat lainnya', 'Lihat lagi', '더 보기'),
    seeProgramDetails: t(
      'About the game',
      'Về trò chơi',
      'เกี่ยวกับเกม',
      'Tentang permainan',
      'Tentang permainan',
      '게임 소개',
    ),
    continue: buttons.continue,
    playNow: t('Play', 'Chơi ngay', 'เล่นเลย', 'Main', 'Main', '시작하기'),
    missionTutorial: moreTurns,
    historyTutorial: t(
      'Your gifts and turns stay here.',
      'Quà và lượt chơi nằm ở đây.',
      'ของขวัญและสิทธิ์เล่นอยู่ที่นี่',
      'Hadiah dan kesempatanmu ada di sini.',
      'Hadiah dan peluang anda ada di sini.',
      '선물과 기회는 여기에 있어요.',
    ),
    gameTutorial: t(
      'Tap an open piece.',
      'Chạm vào mảnh đang mở.',
      'แตะชิ้นที่เปิดอยู่',
      'Ketuk keping yang terbuka.',
      'Ketik kepingan yang terbuka.',
      '열린 조각을 눌러 보세요.',
    ),
    challenge1: t(
      'Begin with the middle: write about your home.',
      'Bắt đầu từ giữa: viết về nhà bạn.',
      'เริ่มจากตรงกลาง เขียนถึงบ้านของคุณ',
      'Mulai dari tengah: tulis tentang rumahmu.',
      'Mula dari tengah: tulis tentang rumah anda.',
      '가운데부터 시작해요. 우리 집 이야기를 써 주세요.',
    ),
  },
  quizGame: {
    textOutOfTurns: t(
      'You’re out of turns. Missions bring new ones.',
      'Bạn hết lượt rồi. Làm nhiệm vụ để có thêm nhé.',
      'หมดสิทธิ์เล่นแล้ว ทำภารกิจเพื่อรับเพิ่ม',
      'Kesempatanmu habis. Ambil misi untuk tambahan.',
      'Peluang anda habis. Buat misi untuk dapat lagi.',
      '기회를 다 썼어요. 미션을 하면 더 받을 수 있어요.',
    ),
    textCompletedThisChallenge: t(
      'You’ve solved this piece.',
      'Bạn đã xong mảnh này.',
      'คุณทำชิ้นนี้สำเร็จแล้ว',
      'Keping ini sudah selesai.',
      'Kepingan ini sudah selesai.',
      '이미 맞춘 조각이에요.',
    ),
    textWinner: t('Well done!', 'Giỏi quá!', 'เก่งมาก', 'Hebat!', 'Syabas!', '잘했어요!'),
    textContentWinner: t(
      'A gift is waiting in your rewards.',
      'Quà đang chờ trong ưu đãi của bạn.',
      'ของขวัญรออยู่ในของรางวัลของคุณ',
      'Hadiah menunggu di reward kamu.',
      'Hadiah menunggu dalam ganjaran anda.',
      '리워드에 선물이 도착했어요.',
    ),
  },
  communityPost: {
    hashTag,
    firstChallengeComplete: {
      background: art('puzzle-background'),
      title: t('The first piece!', 'Mảnh đầu tiên!', 'ชิ้นแรก', 'Keping pertama!', 'Kepingan pertama!', '첫 조각!'),
      text: t(
        'Your post is in the community, and a gift in your rewards.',
        'Bài viết đã ở trong cộng đồng, còn quà ở trong ưu đãi của bạn.',
        'โพสต์อยู่ในคอมมูนิตี้แล้ว ของขวัญอยู่ในของรางวัล',
        'Postinganmu ada di komunitas, hadiahnya di reward kamu.',
        'Siaran anda ada di komuniti, hadiahnya dalam ganjaran anda.',
        '게시글은 커뮤니티에, 선물은 리워드에 있어요.',
      ),
    },
    postThemes,
  },
});

// What is asked. The right answers are those with a mark; where none has one, every answer is right.

interface Question {
  question: Text;
  /**
   * The place of an answer, counted from 1, becomes part of its id. A missing mark means the same
   * as false. The marks are for isSolved and for choosing the type of question; quizOf leaves them
   * out of what it sends.
   */
  answers: [text: Text, isRight?: boolean][];
  /**
   * Just a hint shown with the question. Whether several answers can be chosen follows from the
   * marks, not from this text.
   */
  note?: Text;
}

/**
 * Shared by the true or false questions. The mark stands beside the text in each question's own
 * list, so the same text can be right in one and wrong in another.
 */
const yes = t('True', 'Đúng', 'จริง', 'Benar', 'Betul', '맞아요');
const no = t('False', 'Sai', 'ไม่จริง', 'Salah', 'Salah', '아니에요');
const chooseAll = t(
  'Choose all that fit',
  'Chọn tất cả ý đúng',
  'เลือกทุกข้อที่ถูก',
  'Pilih semua yang benar',
  'Pilih semua yang betul',
  '맞는 것을 모두 고르세요',
);
const lemon = t('Lemon', 'Chanh', 'มะนาว', 'Lemon', 'Lemon', '레몬');
const vinegar = t('Vinegar', 'Giấm', 'น้ำส้มสายชู', 'Cuka', 'Cuka', '식초');
const oil = t('Oil', 'Dầu ăn', 'น้ำมัน', 'Minyak', 'Minyak', '기름');

/** The one in the middle is a post; it begins the game. */
export const CHALLENGES: (Question | 'POST')[] = [
  {
    question: t(
      'A wooden floor likes standing water.',
      'Sàn gỗ thích nước đọng.',
      'พื้นไม้ชอบน้ำขัง',
      'Lantai kayu suka genangan air.',
      'Lantai kayu suka air bertakung.',
      '나무 바닥은 고인 물을 좋아해요.',
    ),
    answers: [[yes], [no, true]],
  },
  {
    question: t(
      'How often does the filter of an air conditioner need rinsing?',
      'Lưới lọc máy lạnh nên rửa bao lâu một lần?',
      'ควรล้างแผ่นกรองแอร์บ่อยแค่ไหน',
      'Seberapa sering saringan AC dibilas?',
      'Berapa kerap penapis aircond perlu dibilas?',
      '에어컨 필터는 얼마나 자주 씻어야 할까요?',
    ),
    answers: [
      [t('Every month', 'Mỗi tháng', 'ทุกเดือน', 'Setiap bulan', 'Setiap bulan', '매달'), true],
      [t('Every five years', 'Năm năm một lần', 'ทุกห้าปี', 'Lima tahun sekali', 'Lima tahun sekali', '5년마다')],
      [t('Never', 'Không bao giờ', 'ไม่ต้องเลย', 'Tidak pernah', 'Tidak pernah', '안 씻어도 돼요')],
    ],
  },
  {
    question: t(
      'What removes limescale from a tap?',
      'Cặn trắng trên vòi nước lau bằng gì?',
      'คราบขาวบนก๊อกน้ำออกด้วยอะไร',
      'Apa yang menghilangkan kerak pada keran?',
      'Apa yang menanggalkan kerak pada paip?',
      '수도꼭지의 물때는 무엇으로 지울까요?',
    ),
    answers: [[lemon, true], [vinegar, true], [oil]],
    note: chooseAll,
  },
  {
    question: t(
      'Which room do you tidy first?',
      'Bạn dọn phòng nào trước?',
      'คุณจัดห้องไหนก่อน',
      'Ruang mana yang kamu rapikan dulu?',
      'Bilik mana yang anda kemas dahulu?',
      '어느 방부터 정리하세요?',
    ),
    answers: [
      [t('Kitchen', 'Bếp', 'ครัว', 'Dapur', 'Dapur', '주방')],
      [t('Bathroom', 'Phòng tắm', 'ห้องน้ำ', 'Kamar mandi', 'Bilik air', '욕실')],
      [t('Living room', 'Phòng khách', 'ห้องนั่งเล่น', 'Ruang tamu', 'Ruang tamu', '거실')],
    ],
  },
  'POST',
  {
    question: t(
      'Baking soda takes smells out of a fridge.',
      'Baking soda khử mùi tủ lạnh.',
      'เบกกิ้งโซดาช่วยดับกลิ่นในตู้เย็น',
      'Baking soda menghilangkan bau kulkas.',
      'Soda bikarbonat menghilangkan bau peti sejuk.',
      '베이킹소다는 냉장고 냄새를 없애요.',
    ),
    answers: [[yes, true], [no]],
  },
  {
    question: t(
      'When does grease come off the stove most easily?',
      'Khi nào dầu mỡ trên bếp dễ lau nhất?',
      'คราบน้ำมันบนเตาเช็ดออกง่ายที่สุดตอนไหน',
      'Kapan minyak di kompor paling mudah dilap?',
      'Bila minyak pada dapur paling mudah dilap?',
      '가스레인지 기름때는 언제 가장 잘 닦일까요?',
    ),
    answers: [
      [t('While it’s warm', 'Khi còn ấm', 'ตอนที่ยังอุ่น', 'Selagi hangat', 'Semasa suam', '따뜻할 때'), true],
      [t('After a week', 'Sau một tuần', 'หลังหนึ่งสัปดาห์', 'Setelah seminggu', 'Selepas seminggu', '일주일 뒤')],
    ],
  },
  {
    question: t(
      'Curtains can be hung up damp.',
      'Rèm có thể treo lên khi còn ẩm.',
      'ผ้าม่านแขวนตอนหมาดได้',
      'Gorden boleh digantung selagi lembap.',
      'Langsir boleh digantung semasa lembap.',
      '커튼은 촉촉할 때 걸어도 돼요.',
    ),
    answers: [[yes, true], [no]],
  },
  {
    question: t(
      'How many minutes a day keep a home tidy?',
      'Mỗi ngày bao nhiêu phút là đủ để nhà gọn gàng?',
      'จัดบ้านวันละกี่นาทีก็เรียบร้อย',
      'Berapa menit sehari agar rumah tetap rapi?',
      'Berapa minit sehari supaya rumah sentiasa kemas?',
      '하루 몇 분이면 집이 깔끔할까요?',
    ),
    answers: [[same('15'), true], [same('150')], [same('1500')]],
  },
];

/**
 * The post's place in the list, 4 of 0 to 8. It follows the list and isn't worked out from its
 * length, so moving the post also moves the start of the game.
 */
const MIDDLE = CHALLENGES.indexOf('POST');
/**
 * A question without any mark asks for an opinion, such as which room is tidied first. Forgetting
 * the mark on a quiz question would silently turn it into one of these, solved by whatever is
 * chosen.
 */
const isSurvey = ({ answers }: Question) => answers.every(([, isRight]) => !isRight);

/**
 * Orders count from 0 and ids from 1, so the post at place 4 is challenge-5. Player states are
 * stored under these ids and answer ids begin with them, so a new form would make the stored
 * states unreachable.
 */
export const challengeId = (order: number) => `challenge-${order + 1}`;

/** The middle is open at first, each solved piece opens the next one. */
export const challengesOf = (states: Record<string, PuzzleChallenge['status']>): PuzzleChallenge[] =>
  CHALLENGES.map((challenge, order) => {
    // The states hold just the pieces that have changed. For a new player they are empty, and the
    // fallback below gives PASSED to challenge-5 and LOCKED to the other eight. PASSED means open
    // here, not solved; a solved piece is COMPLETED.
    const _id = challengeId(order);
    // The post carries the tag it must be written with and no requiredSpins, which submitChallenge
    // reads as free. Quiz and survey pieces cost one turn for each try.
    const isPost = challenge === 'POST';
    return {
      _id,
      name: `Challenge ${order + 1}`,
      order,
      status: states[_id] ?? (order === MIDDLE ? 'PASSED' : 'LOCKED'),
      type: isPost ? 'COMMUNITY_POST' : isSurvey(challenge) ? 'SURVEY' : 'QUIZ',
      ...(isPost ? { postData: { tagId: hashTag._id } } : { requiredSpins: 1 }),
    };
  });

const questionOf = (id: string): Question => {
  // Ids are built and compared, never parsed, so a near miss such as challenge-05 or one past the
  // end such as challenge-10 finds nothing.
  const challenge = CHALLENGES.find((_, order) => challengeId(order) === id);
  // The post is a real piece but has no question, so its id is refused in the same way as an
  // unknown one.
  return challenge && challenge !== 'POST' ? challenge : refuse('CHALLENGE_NOT_FOUND', { status: 404 });
};

/**
 * Turns one entry into the form the app reads, always with a single question. The answers keep
 * their order and get ids such as challenge-3-2 for vinegar; the marks are left behind.
 */
export function quizOf(id: string): ChallengeQuiz {
  const { question, answers, note } = questionOf(id);
  // Limescale has two marks, lemon and vinegar, and becomes MULTIPLE_CHOICE. One mark gives
  // ONE_CHOICE, and so does a survey with none.
  const several = answers.filter(([, isRight]) => isRight).length > 1;
  return {
    questions: [
      {
        _id: `${id}-question`,
        type: several ? 'MULTIPLE_CHOICE' : 'ONE_CHOICE',
        question,
        ...(note && { note }),
        answers: answers.map(([text], index) => ({ _id: `${id}-${index + 1}`, text })),
      },
    ],
  };
}

/**
 * Takes the ids from all answers of a request in one flat list. It refuses the id of the post, so
 * submitChallenge has to settle that piece before it asks here.
 */
export function isSolved(id: string, chosen: string[]): boolean {
  const challenge = questionOf(id);
  // Needs its own way out: with no marks the list of right answers is empty, and the comparison
  // below would accept just an empty choice.
  if (isSurvey(challenge)) return chosen.length > 0;
  // These ids must be built exactly as in quizOf; if one of the two changes alone, no quiz can be
  // solved.
  const right = challenge.answers.flatMap(([, isRight], index) => (isRight ? `${id}-${index + 1}` : []));
  // The choice must match the right answers as a set, in any order. For challenge-3 the ids ending
  // in 1 and 2 solve it; lemon alone has size 1 against 2, and adding oil makes 3, so both fail.
  // The Set counts a repeated id once, so sending lemon twice can't stand in for vinegar.
  return right.length === new Set(chosen).size && right.every((answer) => chosen.includes(answer));
}
