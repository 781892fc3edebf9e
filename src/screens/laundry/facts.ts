/*
 * Turns the dates and clothes of a laundry job into labelled facts and into lines for the card of
 * a task. The facts take plain job data, so the same functions serve a draft described by
 * describeLaundry and a booked task. Each date that is shown goes through write with the timezone
 * that the caller or zoneOf supplies. Blocks without items add nothing.
 */
import { fact } from '@/components/booking/confirm/facts';
import { type DateInput, DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { LocalizedText } from '@/lib/records/common.ts';
import type { DetailLaundry } from '@/lib/records/details.ts';
import type { Task } from '@/lib/records/task.ts';
import { isTaskCanceled } from '@/lib/rules/serviceRules';
import { zoneOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { capitalize } from '@/lib/tools/textHelpers';
import { getTextWithLocale, translate } from '@/lib/translations';
import type { CardLine, Fact } from '@/state/booking/services';

/**
 * Both are optional because a draft that is not complete yet passes an empty object.
 */
type Dates = Partial<Pick<Task, 'date' | 'collectionDate'>>;

/**
 * capitalize comes last so that it acts on the finished text, whatever the format puts first.
 */
const write = (date: DateInput, timezone: string, typeFormat: string): string =>
  capitalize(DateTimeHelpers.withGMT(DateTimeHelpers.formatToString({ date, timezone, typeFormat }), timezone));

/** When it is fetched, and when it comes back. */
export const dateFacts = ({ collectionDate, date }: Dates, timezone: string): (Fact | null)[] => {
  // A missing or empty date is handed on as it is, without formatting.
  const when = (day?: string) => day && write(day, timezone, TypeFormatDate.DateTimeFullWithDay);
  return [
    fact('DAY_OF_DELIVERY', when(collectionDate), 'workingDay'),
    fact('DAY_OF_RECEIPT', when(date), 'workingDay'),
  ];
};

/** By weight where it is priced so. */
const amountOf = ({ quantity = 1, unit }: { quantity?: number; unit?: LocalizedText }): string =>
  unit ? `${quantity}\u00a0${getTextWithLocale(unit)}` : translate('DRY_CLEAN_AMOUNT', { t: quantity });

/** What is washed, block by block. */
export function clothesFacts({ washing, dryClean, others }: DetailLaundry = {}): (Fact | null)[] {
  // The pieces of dryClean are under data, those of the other two blocks under dataV2, just as
  // detailOf in slice.ts writes them.
  const blocks = [
    { text: washing?.text, items: washing?.dataV2 },
    { text: dryClean?.text, items: dryClean?.data },
    { text: others?.text, items: others?.dataV2 },
  ];
  // In washing, data is an object with one quantity and not a list. detailOf does not write it, so
  // a draft has no such line.
  const weight = washing?.data?.quantity;
  // A block with two items gives three facts: a title with an empty value, then one for each item.
  // The customer's words come last and do not need any items in others.
  return [
    ...blocks.flatMap(({ text, items = [] }) =>
      items.length === 0
        ? []
        : [
            { label: getTextWithLocale(text), value: '', isTitle: true },
            ...items.map((item) => ({
              label: getTextWithLocale(item.text),
              value: amountOf(item),
            })),
          ],
    ),
    // Older tasks were weighed.
    weight ? { label: getTextWithLocale(washing.text), value: translate('LAUNDRY.WEIGHT', { t: weight }) } : null,
    others?.data ? { label: translate('OTHER'), value: others.data.text, isQuoted: true } : null,
  ];
}

/**
 * On a task, collectionDate is the pickup and date is the return, whereas postTask.date in the
 * draft is the pickup. Mixing them up would swap the two lines.
 */
export const datesLine: CardLine = (task, { t }) => {
  const timezone = zoneOf(task);
  // Gives a list of one line or an empty one, so that spreading it drops a missing date. The
  // description goes into the testID, which tells cards with different descriptions apart.
  const line = (icon: 'icReturn' | 'icRreturnDate', label: string, date: string | undefined, testID: string) =>
    date
      ? [
          {
            icon,
            text: `${label}: ${write(date, timezone, TypeFormatDate.DateTimeFullWithDay)}`,
            testID: `${testID}${task.description ?? ''}`,
          },
        ]
      : [];
  return [
    ...line('icReturn', t('DAY_OF_DELIVERY'), task.collectionDate, 'collectionDate'),
    ...line('icRreturnDate', t('DAY_OF_RECEIPT'), task.date, 'date'),
  ];
};

/** Until it is fetched. */
export const clothesLine: CardLine = ({ collectionDate = '', status }, { t }) =>
  Date.parse(collectionDate) > Date.now() && !isTaskCanceled(status)
    ? [{ text: t('NOTE_CHECK_CLOTHES_LAUNDRY'), color: THEME.PRIMARY_COLOR, testID: 'areaNumber' }]
    : [];
