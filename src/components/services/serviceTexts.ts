import type { Locale } from '@/lib/constants/countries.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import type { Service } from '@/lib/records/services.ts';
import { getTextWithLocale, type TextKey } from '@/lib/translations';

/** What stands below a service's picture: its short name where the language has one. */
export const serviceLabel = ({ shortText, text }: Pick<Service, 'shortText' | 'text'>, locale: Locale): string =>
  shortText?.[locale] || getTextWithLocale(text, locale);

/** Tells the two home cleanings apart. */
export const SERVICE_SUB_NAMES: Partial<Record<Service['name'], TextKey>> = {
  [SERVICES.CLEANING]: 'SERVICE_CLEANING_SUB_NAME',
  [SERVICES.CLEANING_SUBSCRIPTION]: 'SERVICE_BY_SUBSCRIPTION',
};
