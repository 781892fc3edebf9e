import type { ConfigType, Dayjs, OpUnitType, QUnitType } from 'dayjs';
import { getLocaleGlobal, setCitiesGlobal } from '@/lib/globals';
import { translate } from '@/lib/translations';
import type { Locale } from '../constants/countries.ts';
import type { ValueOf } from '../constants/mirror.ts';
import type { SupportCity } from '../records/foundation.ts';
import { dayjs, deviceZone, inZone, zoneOffset } from './zonedDate';

/** Named display patterns. The pattern is what is passed around. Hours follow their date. */
export const TypeFormatDate = {
  DateShort: 'DD/MM/YYYY',
  DateFullWithDay: 'dddd, DD/MM/YYYY',
  DateTimeFullWithDay: 'dddd, DD/MM/YYYY - HH:mm',
  DateTimeShort: 'DD/MM/YYYY - HH:mm',
  MonthYearFull: 'MMMM/YYYY',
  TimeHourMinute: 'HH:mm',
  TimeHour: 'HH',
  TimeMinute: 'mm',
  TimeHourMinuteSecond: 'HH:mm:ss',
  DayAbbreviated: 'ddd',
  DayOfMonth: 'DD',
  IsoDate: 'YYYY-MM-DD',
  StartOfYear: 'YYYY-01-01',
  StartOfMonth: 'YYYY-MM-01',
  DateMonth: 'DD/MM',
  DateMonthWithDay: 'ddd, DD/MM',
  DayInMonth: 'Do',
  Day: 'D',
  Days: 'DD',
  Month: 'M',
  Months: 'MM',
  FullMonths: 'MMMM',
  DateMonthDay: 'DD MMMM',
  DateMonthYearFull: 'DD MMMM YYYY',
} as const;
export type TypeFormatDate = ValueOf<typeof TypeFormatDate>;

const TIME = 'hh:mm\u00a0A';
const DATE = 'D\u00a0MMM\u00a0YYYY';

const NAMED_MONTHS = { 'MMMM/YYYY': 'MMMM YYYY', 'DD MMMM': 'D MMMM', 'DD MMMM YYYY': 'D MMMM YYYY' };

/** English is read in all our countries, half of which begin with the day: the month has its name. */
const ENGLISH_FORMATS = {
  ...NAMED_MONTHS,
  HH: 'hh',
  mm: 'mm\u00a0A',
  'DD/MM/YYYY': DATE,
  'dddd, DD/MM/YYYY': `ddd, ${DATE}`,
  'dddd, DD/MM/YYYY - HH:mm': `ddd, ${DATE} - ${TIME}`,
  'DD/MM/YYYY - HH:mm': `${DATE} - ${TIME}`,
  'HH:mm': TIME,
  'HH:mm:ss': 'hh:mm:ss\u00a0A',
  'DD/MM': 'D\u00a0MMM',
  'ddd, DD/MM': 'ddd, D\u00a0MMM',
  LL: 'D MMMM YYYY',
};

/** No commas. */
const THAI_FORMATS = {
  ...NAMED_MONTHS,
  'dddd, DD/MM/YYYY': 'dddd DD/MM/YYYY',
  'dddd, DD/MM/YYYY - HH:mm': 'dddd DD/MM/YYYY - HH:mm',
  'ddd, DD/MM': 'ddd DD/MM',
};

/** From the year down to the minute. */
const KOREAN_FORMATS = {
  'MMMM/YYYY': 'YYYY년 MMMM',
  'DD MMMM': 'MMMM D일',
  'DD MMMM YYYY': 'YYYY년 MMMM D일',
  'DD/MM/YYYY': 'YYYY.MM.DD',
  'dddd, DD/MM/YYYY': 'YYYY.MM.DD\u00a0(ddd)',
  'dddd, DD/MM/YYYY - HH:mm': 'YYYY.MM.DD\u00a0(ddd) HH:mm',
  'DD/MM/YYYY - HH:mm': 'YYYY.MM.DD HH:mm',
  'DD/MM': 'M월\u00a0D일',
  'ddd, DD/MM': 'M월\u00a0D일\u00a0(ddd)',
};

/** By pattern; what is missing stays as it is. */
const FORMATS: Readonly<Record<Locale, Readonly<Record<string, string>>>> = {
  en: ENGLISH_FORMATS,
  vi: { 'DD MMMM': 'D MMMM', 'DD MMMM YYYY': 'D MMMM, YYYY' },
  th: THAI_FORMATS,
  id: NAMED_MONTHS,
  ms: NAMED_MONTHS,
  ko: KOREAN_FORMATS,
};

/** The pattern as the language has it. */
export const patternIn = (locale: Locale, pattern: string): string => FORMATS[locale][pattern] ?? pattern;

/** A date as it comes from records, pickers and calculations; absent means now. */
export type DateInput = Exclude<ConfigType, null> | null;

interface DateInZone {
  date?: DateInput;
  /** Pattern of a date that is a text of another form than ISO 8601. */
  format?: string;
  timezone?: string | null;
  /** 9:00 on the phone's clock becomes 9:00 in the zone. */
  keepLocalTime?: boolean;
}

interface TwoDates {
  firstDate?: DateInput;
  secondDate?: DateInput;
  timezone?: string | null;
  unit?: QUnitType | OpUnitType;
}

const toDateTz = ({ date, format, timezone, keepLocalTime }: DateInZone = {}): Dayjs =>
  inZone(dayjs(date ?? undefined, format), timezone, keepLocalTime);

const read =
  (field: 'year' | 'month' | 'date' | 'day' | 'hour' | 'minute') =>
  (date?: DateInZone): number =>
    toDateTz(date)[field]();

const compare =
  (relation: 'isSame' | 'isBefore' | 'isAfter' | 'isSameOrBefore' | 'isSameOrAfter') =>
  ({ firstDate, secondDate, timezone, unit }: TwoDates): boolean =>
    toDateTz({ date: firstDate, timezone })[relation](toDateTz({ date: secondDate, timezone }), unit as OpUnitType);

interface CityZone {
  name: string;
  /** All spellings that a map may answer with; a city without any stands for all that follow it. */
  pattern: RegExp | null;
  timezone: string;
}

const toCityZone = ({ name, key, timezone }: SupportCity): CityZone => {
  try {
    return { name, pattern: new RegExp(key, 'i'), timezone };
  } catch {
    return { name, pattern: null, timezone };
  }
};

/** Dates where the task happens: a customer in Hanoi may book a job in Bangkok. */
export class DateTimeHelpers {
  private static cities: readonly CityZone[] = [];

  /** The zone itself, or the device's when it is none. */
  static checkTz(this: void, timezone?: string | null): string {
    return timezone && zoneOffset(timezone) !== undefined ? timezone : deviceZone();
  }

  static setSupportCity(this: void, cities?: readonly SupportCity[] | null): void {
    DateTimeHelpers.cities = (cities ?? []).map(toCityZone);
  }

  static getTimezoneByCity(this: void, cityName?: string | null): string {
    const city = cityName
      ? DateTimeHelpers.cities.find(({ name, pattern }) => name === cityName || pattern?.test(cityName))
      : undefined;
    return DateTimeHelpers.checkTz(city?.timezone);
  }

  /** GMT+7, GMT+5.5 */
  static parseTimezoneToGMT(this: void, timezone?: string | null): string {
    const hours = toDateTz({ timezone }).utcOffset() / 60;
    return `GMT${hours >= 0 ? '+' : ''}${hours}`;
  }

  /** "(GMT+7)", to stand behind a time that is not the device's; else nothing. */
  static getGMTByCompareTzDefault(this: void, timezone?: string | null): string | undefined {
    const offset = DateTimeHelpers.parseTimezoneToGMT(timezone);
    return offset === DateTimeHelpers.parseTimezoneToGMT() ? undefined : `(${offset})`;
  }

  /** A time at another place says whose it is, where the device's clock shows another hour. */
  static withGMT(this: void, text: string, timezone?: string | null): string {
    return [text, DateTimeHelpers.getGMTByCompareTzDefault(timezone)].filter(Boolean).join(' ');
  }

  static readonly toDateTz = toDateTz;
  static readonly toDayTz = ({ timezone }: Pick<DateInZone, 'timezone'> = {}): Dayjs => toDateTz({ timezone });

  /** Nothing for a pattern that is none of `TypeFormatDate`, unless it is to be kept. */
  static getFormatByLocale(
    this: void,
    {
      typeFormat,
      locale = getLocaleGlobal(),
      keepTypeFormat,
    }: { typeFormat?: string | null; locale?: Locale; keepTypeFormat?: boolean },
  ): string | undefined {
    if (!typeFormat) return undefined;
    if (keepTypeFormat) return typeFormat;
    const known = Object.values(TypeFormatDate).find((pattern) => pattern === typeFormat);
    return known && patternIn(locale, known);
  }

  /** Without a format: ISO 8601 with the zone's offset, as the backend takes it. */
  static formatToString(
    this: void,
    {
      dateFormat,
      typeFormat,
      keepTypeFormat,
      ...date
    }: Omit<DateInZone, 'format'> & { dateFormat?: string; typeFormat?: string; keepTypeFormat?: boolean } = {},
  ): string {
    const day = toDateTz({ ...date, format: dateFormat });
    // What a customer reads says nothing of a record without its date, rather than that it is now.
    if (typeFormat && (('date' in date && !date.date) || !day.isValid())) return '';
    return day.locale(getLocaleGlobal()).format(DateTimeHelpers.getFormatByLocale({ typeFormat, keepTypeFormat }));
  }

  static readonly checkIsSame = compare('isSame');
  static readonly checkIsBefore = compare('isBefore');
  static readonly checkIsAfter = compare('isAfter');
  static readonly checkIsSameOrBefore = compare('isSameOrBefore');
  static readonly checkIsSameOrAfter = compare('isSameOrAfter');

  /** The first minus the second in whole units, milliseconds without one. */
  static diffDate(this: void, { firstDate, secondDate, timezone, unit }: TwoDates): number {
    return toDateTz({ date: firstDate, timezone }).diff(toDateTz({ date: secondDate, timezone }), unit);
  }

  static readonly getYear = read('year');
  /** From 0. */
  static readonly getMonth = read('month');
  static readonly getDate = read('date');
  static readonly getHour = read('hour');
  static readonly getMinute = read('minute');
  /** 0 is Sunday. */
  static readonly getDayOfWeek = read('day');

  /** "Today", "Tomorrow", "Yesterday" by the device's days, else the date in the zone. */
  static calendar(
    this: void,
    {
      date,
      timezone,
      format = TypeFormatDate.DateShort,
    }: { date?: DateInput; timezone?: string | null; format?: string },
  ): string {
    const now = dayjs();
    const isDay = (days: number): boolean =>
      DateTimeHelpers.checkIsSame({ firstDate: date, secondDate: now.add(days, 'day'), unit: 'day' });
    if (isDay(0)) return translate('TODAY');
    if (isDay(1)) return translate('TOMORROW');
    if (isDay(-1)) return translate('YESTERDAY');
    const locale = getLocaleGlobal();
    return toDateTz({ date, timezone }).locale(locale).format(patternIn(locale, format));
  }

  /** How long a call took, in words. */
  static formatDuration(this: void, { seconds }: { seconds?: number | null }): string {
    if (!seconds) return '';
    const whole = Math.floor(seconds);
    const [hours, minutes] = [Math.floor(whole / 3600), Math.floor((whole % 3600) / 60)];
    return [
      hours > 0 && translate('CHAT_FAV.HOUR', { count: hours }),
      minutes > 0 && translate('CHAT_FAV.MINUTE', { count: minutes }),
      translate('CHAT_FAV.SECOND', { count: whole % 60 }),
    ]
      .filter(Boolean)
      .join(' ');
  }
}

/** Wherever the served cities arrive, so that addresses and zones both know them. */
export function saveSupportCityToGlobal(cities: readonly SupportCity[] = []): void {
  setCitiesGlobal(cities);
  DateTimeHelpers.setSupportCity(cities);
}
