/*
 * Turns booked massages into lines to read: label and value pairs for the confirmation and the
 * task, and a single line for a card. massageFacts serves both a booking in progress and a posted
 * task, and taskFacts adds who comes to each massage.
 */
import { fact } from '@/components/booking/confirm/facts';
import type { MassageBookingPackage } from '@/lib/records/details.ts';
import type { Task } from '@/lib/records/task.ts';
import { isTaskPosted } from '@/lib/rules/serviceRules';
import { currencyOf } from '@/lib/taskCountry';
import { writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, translate } from '@/lib/translations';
import type { CardLine, Fact } from '@/state/booking/services';

/**
 * Anything but MALE or FEMALE, a missing gender included, reads as the random choice.
 */
const wish = ({ taskerGender }: MassageBookingPackage): string =>
  translate(taskerGender === 'MALE' || taskerGender === 'FEMALE' ? `MASSAGE.${taskerGender}` : 'MASSAGE.RANDOM');

/**
 * What the package itself does not tell. A cost of 0, which is also what taskFacts falls back to,
 * gives no price, and with a tasker asked for the wish is left out.
 */
interface Told {
  cost: number;
  currency: string;
  /** The customer has asked for somebody. */
  hasTasker: boolean;
}

/** One person's massage, before booking and on the task. */
export const massageFacts = (one: MassageBookingPackage, { cost, currency, hasTasker }: Told): (Fact | null)[] => [
  { label: getTextWithLocale(one.title), value: '', isTitle: true, picture: one.thumbnail },
  fact('DURATION', getTextWithLocale(one.option.text), `massagePackage_${one.name}`),
  fact('MASSAGE.THERAPIST', !hasTasker && wish(one)),
  fact('MASSAGE.PRICE', cost > 0 && writeMoney(cost, currency)),
];

/** The same with who comes. */
export const taskFacts = (task: Task): (Fact | null)[] =>
  (task.detailMassage?.packages ?? []).flatMap((one) => [
    ...massageFacts(one, {
      cost: one.costDetail?.newFinalCost ?? one.costDetail?.finalCost ?? 0,
      currency: currencyOf(task).code,
      hasTasker: Boolean(task.forceTasker?.name),
    }),
    fact(
      'MASSAGE.WHO_COMES',
      one.taskerInfo?.name ?? (isTaskPosted(task.status) && translate('MASSAGE.WAITING_TASKER_ACCEPT')),
    ),
  ]);

/**
 * Joins title, length and wish with dashes. Unlike in massageFacts, a missing gender adds nothing
 * here instead of the random text. The icon goes to the first line alone.
 */
export const massageLine: CardLine = ({ detailMassage }, { locale }) =>
  (detailMassage?.packages ?? []).map((one, index) => ({
    icon: index === 0 ? 'icOptionMsg' : undefined,
    text: [one.title, one.option.text]
      .map((text) => getTextWithLocale(text, locale))
      .concat(one.taskerGender ? wish(one) : [])
      .join(' - '),
    testID: `massage_${one.name}`,
  }));
