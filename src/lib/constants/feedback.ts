/*
 * Supplies the choices for complaints and for ratings. Complaint reasons carry their texts in each
 * locale themselves, while rating options carry a translation key and a code to send. Rating lists
 * are split by stars, and the longer ones are put together from shorter ones when the module
 * loads, so the parts must be declared first.
 */
import type { Locale } from './countries.ts';
import { mirror, type ValueOf } from './mirror.ts';

// Complaints

export const TypeReport = mirror(
  'Skill',
  'LaundryQuality',
  'Attitude',
  'Lost',
  'DamagedProperty',
  'Theft',
  'Guaranteed',
  'Other',
);
/**
 * Shares its name with the object above: in a type position it means the union of its values,
 * elsewhere the object.
 */
export type TypeReport = ValueOf<typeof TypeReport>;

export interface ReportReason {
  title: TypeReport;
  /**
   * Each locale is required, so adding one to `LOCALES` stops every reason from compiling until it
   * is translated.
   */
  text: Readonly<Record<Locale, string>>;
}

/** Reasons of a complaint in the order of the form. */
export const REASON_REPORT: readonly ReportReason[] = [
  {
    title: TypeReport.Skill,
    text: {
      vi: 'Báo cáo kỹ năng',
      en: 'Skill report',
      ko: '기술 신고',
      th: 'ทักษะการทำงาน',
      id: 'Laporan kemampuan',
      ms: 'Laporan mutu kerja',
    },
  },
  {
    title: TypeReport.LaundryQuality,
    text: {
      vi: 'Báo cáo chất lượng giặt ủi',
      en: 'Laundry quality report',
      ko: '세탁 품질 신고',
      th: 'รายงานคุณภาพการซักรีด',
      id: 'Laporan kualitas laundry',
      ms: 'Laporan kualiti dobi',
    },
  },
  {
    title: TypeReport.Attitude,
    text: {
      vi: 'Báo cáo thái độ',
      en: 'Attitude report',
      ko: '태도 신고',
      th: 'ทัศนคติและความประพฤติ',
      id: 'Laporan sikap',
      ms: 'Laporan sikap',
    },
  },
  {
    title: TypeReport.Lost,
    text: {
      vi: 'Báo cáo thất lạc',
      en: 'Lost report',
      ko: '분실 신고',
      th: 'รายงานทรัพย์สินสูญหาย',
      id: 'Laporan kehilangan',
      ms: 'Laporan kehilangan',
    },
  },
  {
    title: TypeReport.DamagedProperty,
    text: {
      vi: 'Báo cáo hư hại tài sản',
      en: 'Damaged property report',
      ko: '재산 피해 신고',
      th: 'ทรัพย์สินเสียหาย',
      id: 'Laporan properti yang rusak',
      ms: 'Laporan kerosakan harta',
    },
  },
  {
    title: TypeReport.Theft,
    text: {
      vi: 'Báo cáo mất cắp',
      en: 'Theft report',
      ko: '도둑 신고',
      th: 'สิ่งของสูญหาย',
      id: 'Laporan pencurian',
      ms: 'Laporan kecurian',
    },
  },
  {
    title: TypeReport.Guaranteed,
    text: {
      vi: 'Báo cáo bảo hành',
      en: 'Warranty report',
      ko: '보증 신고',
      th: 'รายงานการรับประกัน',
      id: 'Laporan garansi',
      ms: 'Laporan waranti',
    },
  },
  {
    title: TypeReport.Other,
    text: { vi: 'Khác', en: 'Other', ko: '기타', th: 'อื่นๆ', id: 'Lainnya', ms: 'Lain-lain' },
  },
];

// Windows for complaints and warranty claims: TIMES in hours, DAYS in days

export const TIMES_SUPPORT_COMPLAIN = 48;
/**
 * Counted in days, so it can't be swapped for the constant above: 3 days are 72 hours, against 48
 * there.
 */
export const DAYS_SUPPORT_COMPLAIN = 3;
export const DAYS_SUPPORT_GUARANTEED = 7;
// Ratings

/** How often the app asks for a rating at its start. */
export const OPTION_RATING = mirror('SOME_TIME', 'ALWAYS', 'NEVER');

/**
 * Wording and code are kept apart so that several texts can share one code: `BAD_CLEAN` and
 * `IMPROVE_CLEAN` both send `CLEAN`. The code alone therefore doesn't tell praise from blame; the
 * stars have to go with it.
 */
export interface FeedbackOption {
  /** Translation key. */
  text: string;
  /** Code that is sent with the rating. */
  value: string;
}

/**
 * Still fits wherever a `FeedbackOption` is taken, as it only adds the picture.
 */
export interface BadgeOption extends FeedbackOption {
  icon: string;
}

/**
 * One object shared by the general lists and, through their spreads, by the tool lists; a change
 * to it would show in all four.
 */
const OTHER: FeedbackOption = { text: 'OTHER', value: 'OTHER' };

/** Reasons at one to three stars. */
export const ARR_QUESTION_3_STAR: readonly FeedbackOption[] = [
  { text: 'BAD_CLEAN', value: 'CLEAN' },
  { text: 'BAD_ON_TIME', value: 'ON_TIME' },
  { text: 'BAD_ATTITUDE', value: 'ATTITUDE' },
  { text: 'BAD_CARE', value: 'CARE' },
  { text: 'BAD_NOT_COMING', value: 'NOT_COMING' },
  { text: 'BAD_WORKING_OUTSIDE', value: 'WORKING_OUTSIDE' },
  OTHER,
];

/**
 * Reasons at four stars: the same codes in the same order as at one to three, with milder texts. A
 * code added to one list needs its partner in the other to keep them matched.
 */
export const ARR_QUESTION_4_STAR: readonly FeedbackOption[] = [
  { text: 'IMPROVE_CLEAN', value: 'CLEAN' },
  { text: 'IMPROVE_ON_TIME', value: 'ON_TIME' },
  { text: 'IMPROVE_ATTITUDE', value: 'ATTITUDE' },
  { text: 'IMPROVE_CARE', value: 'CARE' },
  { text: 'IMPROVE_NOT_COMING', value: 'NOT_COMING' },
  { text: 'IMPROVE_WORKING_OUTSIDE', value: 'WORKING_OUTSIDE' },
  OTHER,
];

/** Put before the general reasons when the tasker brought the tools. */
export const ARR_QUESTION_3_STAR_CLEANING_TOOL: readonly FeedbackOption[] = [
  { text: 'BAD_CLEANING_TOOL', value: 'CLEANING_TOOL' },
  ...ARR_QUESTION_3_STAR,
];

/**
 * The tool reason comes first, then the seven general ones, which makes eight with `OTHER` still
 * last.
 */
export const ARR_QUESTION_4_STAR_CLEANING_TOOL: readonly FeedbackOption[] = [
  { text: 'IMPROVE_CLEANING_TOOL', value: 'CLEANING_TOOL' },
  ...ARR_QUESTION_4_STAR,
];

/**
 * Holds cooking reasons alone, without `OTHER`. Its codes don't occur in the general list, so the
 * two can be joined without duplicates.
 */
export const HOME_COOKING_3_STAR: readonly FeedbackOption[] = [
  { text: 'BAD_FOOD', value: 'FOOD' },
  { text: 'BAD_KITCHEN', value: 'KITCHEN' },
];

export const HOME_COOKING_4_STAR: readonly FeedbackOption[] = [
  { text: 'IMPROVE_FOOD', value: 'FOOD' },
  { text: 'IMPROVE_KITCHEN', value: 'KITCHEN' },
];

/**
 * Has no icons, unlike the other lists for five stars, so it can't be used where a `BadgeOption`
 * is expected.
 */
export const HOME_COOKING_5_STAR: readonly FeedbackOption[] = [
  { text: 'FOOD', value: 'FOOD' },
  { text: 'KITCHEN', value: 'KITCHEN' },
];

/**
 * This badge and the next two are shared by the general and the beauty list, so a new icon or text
 * reaches both.
 */
const ON_TIME: BadgeOption = { text: 'ON_TIME', value: 'ON_TIME', icon: 'badgeOnTime' };
const ATTITUDE: BadgeOption = { text: 'ATTITUDE', value: 'ATTITUDE', icon: 'badgeAttitude' };
const CARE: BadgeOption = { text: 'CARE', value: 'CARE', icon: 'badgeCare' };

/** Badges: the value is also the translation key below the picture. */
export const ARR_QUESTION_5_STAR: readonly BadgeOption[] = [
  { text: 'CLEAN', value: 'CLEAN', icon: 'badgeClean' },
  ON_TIME,
  ATTITUDE,
  CARE,
];

/**
 * Differs from the general badges in the first place only: `SKILLED` stands where `CLEAN` does
 * there.
 */
export const BEAUTY_ARR_QUESTION_5_STAR: readonly BadgeOption[] = [
  { text: 'SKILLED', value: 'SKILLED', icon: 'badgeBeauty' },
  ON_TIME,
  ATTITUDE,
  CARE,
];

/**
 * A list even for a single badge, so it can be spread together with the other badge lists.
 */
export const BADGE_PREMIUM: readonly BadgeOption[] = [
  { text: 'PREMIUM_TASKER', value: 'PREMIUM_TASKER', icon: 'badgePremium' },
];

export const LIST_ERROR_WHEN_RATING = mirror('BALANCE_NOT_ENOUGH');
