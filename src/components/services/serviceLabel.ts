import type { Locale } from '@/lib/constants/countries.ts';
import type { Service } from '@/lib/records/services.ts';
import { getTextWithLocale } from '@/lib/translations';

type Named = Pick<Service, 'text'> & Partial<Pick<Service, 'shortText'>>;

/** What stands below a service's picture: its short name where the language has one. */
export const serviceLabel = ({ shortText, text }: Named, locale: Locale): string =>
  shortText?.[locale] || getTextWithLocale(text, locale);
