/*
 * Makes three things for a customer: campaigns to lay over the home tab, one survey with its
 * reward, and a look back at the year with a bonus for sharing it. Campaigns, questions and
 * reports are put together anew from constants and the world. The code here writes two marks of
 * its own into the world: the code an answered survey brought, and the id of whoever shared their
 * year. Both are checked before anything is given, so a second answer is refused and a second
 * sharing brings nothing.
 */
import type { MarketingCampaign, SurveyReward, YearEndReport } from '../../src/lib/records/campaigns.ts';
import type { IsoCode } from '../../src/lib/records/common.ts';
import type { Survey, SurveyAnswer } from '../../src/lib/records/games.ts';
import { ORIGIN } from '../address.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { localTime } from '../localTime.ts';
import type { World } from '../model.ts';
import { giveGift } from '../rewards/gifts.ts';
import { movePoints } from '../rewards/points.ts';
import { voucher } from '../rewards/presents.ts';
import { countryOf } from '../world/countries.ts';
import { t } from '../world/texts.ts';
import { picture } from './general.ts';

// Campaigns over the home tab

const fresh = t(
  'A fresh start',
  'Khởi đầu tươi mới',
  'เริ่มใหม่ให้สดชื่น',
  'Awal yang segar',
  'Permulaan yang segar',
  '상쾌한 시작',
);
/**
 * `t` takes its words in a fixed order, here and below: English, Vietnamese, Thai, Indonesian,
 * Malay, Korean. All are plain strings, so two that swap places go unnoticed by the types.
 */
const book = t('Book', 'Đặt', 'จอง', 'Pesan', 'Tempah', '예약하기');
const more = t('Details', 'Chi tiết', 'รายละเอียด', 'Detail', 'Butiran', '자세히 보기');
const off = t(
  '10% off your next booking',
  'Giảm 10% cho lần đặt tới',
  'ลด 10% สำหรับการจองครั้งต่อไป',
  'Diskon 10% untuk pesanan berikutnya',
  'Diskaun 10% untuk tempahan seterusnya',
  '다음 예약 10% 할인',
);
const service = t(
  'Home cleaning at a lower price',
  'Giúp việc theo giờ giá tốt hơn',
  'แม่บ้านรายชั่วโมงราคาพิเศษ',
  'Bersih-bersih rumah lebih hemat',
  'Cuci rumah lebih jimat',
  '집 청소를 더 저렴하게',
);

/** In the language of whoever opens it. */
const offer = `${ORIGIN}/pages/offer`;

/**
 * The parameter of `specialCampaign` takes its type from this list, so a kind added here also
 * needs an entry in `kinds`, where it is looked up.
 */
export const SPECIAL = ['code', 'service', 'plan', 'info', 'link'] as const;

/** One of each kind: a code for every service, one for a single service, and three that lead somewhere. */
export function specialCampaign(world: World, country: IsoCode, kind: (typeof SPECIAL)[number]): MarketingCampaign {
  // Services are looked up in the country's own catalogue. A name it lacks gives an empty id
  // instead of a failure.
  const idOf = (name: string) => world.catalogue[country].find((one) => one.name === name)?._id ?? '';
  const content = kind === 'service' ? service : off;
  // The three kinds that lead somewhere share the button's words and differ in its action; the two
  // with a code have a button without one.
  const lead = (action: object) => ({ primaryButtonConfig: { text: book, action } });
  const kinds = {
    code: {
      type: 'PROMOTION',
      promotion: { code: 'HELLO10' },
      isApplyForAllService: true,
      primaryButtonConfig: { text: book },
    },
    service: {
      type: 'PROMOTION',
      promotion: { code: 'CLEAN30', serviceId: idOf('CLEANING') },
      primaryButtonConfig: { text: book },
    },
    plan: { type: 'INFO', ...lead({ navigateTo: `PostTaskStep1?serviceId=${idOf('CLEANING_SUBSCRIPTION')}` }) },
    info: { type: 'INFO', ...lead({ navigateTo: 'UserRewards' }) },
    link: { type: 'LINK', ...lead({ url: offer }) },
  } satisfies Record<string, Partial<MarketingCampaign>>;
  const texts = { title: fresh, content, subContent: content, description: content };
  // The id follows from country and kind alone: "ID" with "plan" is always `id-special-plan`. The
  // two offsets are milliseconds, a day back and 14 days ahead, so the campaign has already begun
  // when it is made. The fields of the kind come last and would win over the common ones.
  return {
    _id: `${country.toLowerCase()}-special-${kind}`,
    image: picture('campaignFresh'),
    ...texts,
    secondaryButtonConfig: { text: more, action: { url: offer } },
    startDate: world.clock.text(-86_400_000),
    endDate: world.clock.text(14 * 86_400_000),
    ...kinds[kind],
  };
}

// Surveys

const questions: Survey['questions'] = [
  {
    type: 'RATING',
    question: t(
      'How happy are you with Vindaro?',
      'Bạn hài lòng với Vindaro thế nào?',
      'คุณพอใจกับ Vindaro แค่ไหน',
      'Seberapa puas kamu dengan Vindaro?',
      'Sejauh mana anda berpuas hati dengan Vindaro?',
      'Vindaro에 얼마나 만족하세요?',
    ),
  },
  {
    type: 'SINGLE',
    question: t(
      'How often do you clean?',
      'Bạn dọn nhà bao lâu một lần?',
      'คุณทำความสะอาดบ้านบ่อยแค่ไหน',
      'Seberapa sering kamu bersih-bersih?',
      'Berapa kerap anda mengemas rumah?',
      '얼마나 자주 청소하세요?',
    ),
    answers: [
      t('Every day', 'Mỗi ngày', 'ทุกวัน', 'Setiap hari', 'Setiap hari', '매일'),
      t('Every week', 'Mỗi tuần', 'ทุกสัปดาห์', 'Setiap minggu', 'Setiap minggu', '매주'),
      t('Now and then', 'Thỉnh thoảng', 'นานๆ ครั้ง', 'Kadang-kadang', 'Kadang-kadang', '가끔'),
    ],
  },
  {
    type: 'MULTIPLE',
    question: t(
      'What would you like help with?',
      'Bạn muốn được giúp việc gì?',
      'อยากให้ช่วยเรื่องไหน',
      'Kamu ingin dibantu apa?',
      'Anda mahu bantuan untuk apa?',
      '어떤 도움이 필요하세요?',
    ),
    answers: [
      t('Cleaning', 'Dọn dẹp', 'ทำความสะอาด', 'Bersih-bersih', 'Mencuci', '청소'),
      t('Cooking', 'Nấu ăn', 'ทำอาหาร', 'Memasak', 'Memasak', '요리'),
      t('Care', 'Chăm sóc', 'ดูแลคนในบ้าน', 'Merawat keluarga', 'Menjaga keluarga', '돌봄'),
      t('Repairs', 'Sửa chữa', 'ซ่อมแซม', 'Perbaikan', 'Pembaikan', '수리'),
    ],
  },
  {
    type: 'INPUT',
    question: t(
      'What should we do better?',
      'Vindaro nên làm tốt hơn điều gì?',
      'เราควรปรับปรุงเรื่องไหน',
      'Apa yang perlu kami perbaiki?',
      'Apakah yang perlu kami perbaiki?',
      '무엇을 더 잘하면 좋을까요?',
    ),
  },
];

export const SURVEY_ID = 'survey-home';
/**
 * A share of the price. The reward shows it as a percentage, 0.15 * 100 = 15, while the voucher
 * takes 0.15 as it is, so what is promised and what is given change together.
 */
const OFF = 0.15;
const surveyReward: SurveyReward = { promotionType: 'PERCENTAGE', promotionValue: OFF * 100 };
export const surveyNews = { reward: surveyReward, data: { surveyId: SURVEY_ID } };

/**
 * Reading and writing must build the same key, or an answered survey would look unanswered.
 */
const keyOf = ({ user }: Customer, surveyId: string) => `${user._id} ${surveyId}`;

/**
 * Whether it was sent depends on the key being there, not on the code kept under it: an empty code
 * counts as answered too.
 */
export function surveyOf(world: World, customer: Customer, surveyId: string): Survey {
  if (surveyId !== SURVEY_ID) refuse('SURVEY_NOT_FOUND', { status: 404 });
  return { _id: surveyId, isSent: world.surveys.has(keyOf(customer, surveyId)), questions, reward: surveyReward };
}

/**
 * All refusals come before the gift: an unknown survey, one already answered, then a wrong number
 * of answers. Four questions need exactly four answers.
 */
export function answerSurvey(
  world: World,
  country: IsoCode,
  customer: Customer,
  surveyId: string,
  answers: SurveyAnswer[],
) {
  const { isSent } = surveyOf(world, customer, surveyId);
  if (isSent) refuse('SURVEY_ALREADY_SENT');
  if (answers.length !== questions.length) refuse('BAD_REQUEST', { message: 'An answer is missing' });
  const present = voucher(countryOf(country, ORIGIN), [], { share: OFF });
  // The gift is made for a copy of the user that carries the country of this call, whatever
  // country the user's own record names.
  const { promotionCode = '' } = giveGift(world, { ...customer.user, isoCode: country }, present).gift;
  // Marked after the gift: if giving it throws, the survey stays open and the customer can answer
  // again.
  world.surveys.set(keyOf(customer, surveyId), promotionCode);
  return { promotionCode };
}

// The year

const FOR_SHARING = 50;
/**
 * One rate for all countries: 320 points go to `money` as 3200.
 */
const MONEY_A_POINT = 10;

/**
 * Tasks, durations and points are limited to one year; favourites and referred friends are counted
 * whole, whenever they came.
 */
export function yearEndReport(world: World, country: IsoCode, customer: Customer): YearEndReport {
  const { user, favouriteTaskers } = customer;
  // The first city's zone stands for the whole country, and UTC for a country without cities.
  const zone = world.cities[country][0]?.timezone ?? 'UTC';
  // Local dates read like "2027-03-04", so the first four characters are the year and the sixth
  // and seventh the month. On 2027-01-10 the report covers 2026, from the first of February on it
  // covers 2027.
  const year = localTime(world.clock.now(), zone).date.slice(0, 4);
  // In January one looks back.
  const last = String(Number(year) - (localTime(world.clock.now(), zone).date.slice(5, 7) === '01' ? 1 : 0));
  // Moments are turned into local dates before they are compared: 2026-12-31T18:00Z belongs to
  // 2027 where clocks are seven hours ahead.
  const isOfYear = (date: string) => localTime(date, zone).date.startsWith(last);
  const done = world.tasks.filter((one) => one.askerId === user._id && one.status === 'DONE' && isOfYear(one.date));
  const counts = Map.groupBy(done, ({ service: { name } }) => name);
  // The largest group comes first. The sort is stable and the map keeps its order of insertion, so
  // in a tie the service whose finished task stands earlier in the world's list wins. Without
  // finished tasks there is no group, and the most used service is left out.
  const [most] = [...counts.values()].sort((a, b) => b.length - a.length);
  // Points earned, not the balance: entries of +50, -30 and +20 add up to 70.
  const points = world.points
    .filter(({ customerId, point, createdAt }) => customerId === user._id && point > 0 && isOfYear(createdAt))
    .reduce((total, { point }) => total + point, 0);
  // A friend counts when their friend code is this customer's referral code. The check that it
  // exists keeps customers without a code from matching a user who has none either. Tasks without
  // a duration add 0.
  return {
    totalTaskDone: done.length,
    numberOfUsedService: counts.size,
    totalFavouriteTasker: favouriteTaskers.length,
    numberOfReferred: world.customers.filter(
      ({ user: friend }) => friend.friendCode && friend.friendCode === user.referralCode,
    ).length,
    totalTaskDuration: done.reduce((total, { duration = 0 }) => total + duration, 0),
    totalAccumulatedzuPoint: points,
    accumulatedzuPointToMoney: countryOf(country, ORIGIN).money(points * MONEY_A_POINT),
    ...(most?.[0] && { mostUsedService: most[0].service.text }),
    ...(user.rankInfo && { rankInfo: { rankName: user.rankInfo.rankName } }),
    isAccumulatedPointBySharing: world.sharedYears.has(user._id),
  };
}

/**
 * The set holds customers without a year, so the points come once for each of them; calling it
 * again does nothing.
 */
export function shareYear(world: World, customer: Customer) {
  if (world.sharedYears.has(customer.user._id)) return;
  // Nothing is awaited between the check and this mark, so two requests cannot both get past the
  // check.
  world.sharedYears.add(customer.user._id);
  const reason = t(
    'You shared your year',
    'Chia sẻ năm của bạn',
    'แชร์เรื่องราวตลอดปี',
    'Membagikan kilas tahunmu',
    'Berkongsi imbasan tahun anda',
    '한 해 돌아보기 공유',
  );
  movePoints(world, customer, FOR_SHARING, reason);
}
