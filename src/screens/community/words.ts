import type { Locale } from '@/lib/constants/countries.ts';
import { dayjs } from '@/lib/dates/zonedDate';
import { translate } from '@/lib/translations';

const DATES: Record<Locale, readonly [sameYear: string, otherYear: string]> = {
  vi: ['DD [Th]M', 'DD [Th]M, YYYY'],
  ko: ['M월 D일', 'YYYY년 M월 D일'],
  en: ['D MMM', 'D MMM YYYY'],
  th: ['D MMM', 'D MMM YYYY'],
  id: ['D MMM', 'D MMM YYYY'],
  ms: ['D MMM', 'D MMM YYYY'],
};

/** How long ago; the day itself from the second one on. */
export function getPostingTime(date: string | undefined, locale: Locale): string {
  if (!date) return '';
  const minutes = Math.round(dayjs().diff(date, 'minute', true)) || 0;
  if (minutes < 1) return translate('COMMUNITY.JUST_NOW', { locale });
  if (minutes < 60) return translate('COMMUNITY.MINUTES_AGO', { locale, count: minutes });
  if (minutes < 1440) return translate('COMMUNITY.HOUR_AGO', { locale, count: Math.round(minutes / 60) });
  const day = dayjs(date).locale(locale);
  return day.format(DATES[locale][day.year() === dayjs().year() ? 0 : 1]);
}

const SHOWN_LINES = 3;
/** The average width of a letter. */
const LETTER = 8.4;

/** The first lines of a long text. One without line breaks stays whole, with the way to its page below. */
export function shorten(text: string, width: number): { text: string; isLong: boolean } {
  const lines = text.split('\n');
  const count = lines.length > SHOWN_LINES ? lines.length : Math.ceil(text.length / Math.floor((width - 30) / LETTER));
  return count > SHOWN_LINES ? { text: lines.slice(0, SHOWN_LINES).join('\n'), isLong: true } : { text, isLong: false };
}

/** What strangers write is text, of which some words may be bold. */
export const boldParts = (text: string): { text: string; isBold: boolean }[] =>
  text
    .split(/(\*\*[^*]+\*\*)/)
    .filter(Boolean)
    .map((part) =>
      /^\*\*[^*]+\*\*$/.test(part) ? { text: part.slice(2, -2), isBold: true } : { text: part, isBold: false },
    );
