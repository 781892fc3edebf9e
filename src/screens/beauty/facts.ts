/*
 * Turns booked packages into labelled lines of text: each service becomes a line with its look,
 * color and nails, followed by a line for each option and each extra. With more than one package,
 * a heading with the number of the person comes before each.
 */
import type { BeautyMainService, BeautyPackage } from '@/lib/records/beauty.ts';
import type { LocalizedText } from '@/lib/records/common.ts';
import { getTextWithLocale, translate } from '@/lib/translations';
import type { Fact } from '@/state/booking/services';

interface Titled {
  title: LocalizedText;
}

/** Chosen, without more to say of it. */
const TICK = '✓';

/**
 * The titles found are joined, so gel in the french style reads 'gel - french' if those are their
 * titles. Missing ones are dropped, and if none is left the tick stands as the value.
 */
const line = ({ title }: Titled, ...chosen: (Titled | undefined)[]): Fact => ({
  label: getTextWithLocale(title),
  value:
    chosen
      .map((one) => getTextWithLocale(one?.title))
      .filter(Boolean)
      .join(' - ') || TICK,
});

/**
 * The rest pattern leaves the service with its own title, while its parts are taken out to become
 * values or lines of their own.
 */
const lines = ({ options = [], style, color, nailType, ...service }: BeautyMainService): Fact[] => [
  line(service, style, color, nailType, nailType?.nailStyle),
  ...options.map((option) => line(option, option.nailType, option.nailType?.nailStyle)),
  ...(style?.options ?? []).map((extra) => line(extra)),
];

/** What each person gets, before the booking and on the task. */
export const beautyFacts = (packages: readonly BeautyPackage[] = []): Fact[] =>
  packages.flatMap(({ mainServices }, customer) => [
    ...(packages.length > 1
      ? [{ label: translate('BEAUTY_SERVICE.NUMBER_CUSTOMER', { count: customer + 1 }), value: '', isTitle: true }]
      : []),
    ...mainServices.flatMap(lines),
  ]);
