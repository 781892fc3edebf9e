/*
 * Turns a move into labelled lines of text, for the confirmation of a booking as well as for a
 * booked task. moveFacts strings together both homes, the furniture and the installations, while
 * timeFacts writes the start of the move and of the cleanings. Both take the move as plain data
 * and accept a missing one.
 */
import { fact } from '@/components/booking/confirm/facts';
import { capitalizeFirst } from '@/lib/dates/dates';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { DetailHomeMoving, MovingHomeDetail } from '@/lib/records/details.ts';
import type { Task } from '@/lib/records/task.ts';
import { getTextWithLocale, translate } from '@/lib/translations';
import type { Fact } from '@/state/booking/services';
import type { PlainKey } from '@/texts/types';

type Maybe<Value> = Value | null | undefined;
/**
 * Entries may be null, so whoever draws the list has to pass over them.
 */
type Facts = (Fact | null)[];

/** "Apartment (up to 85 m²)" */
const kindOf = ({ homeType }: MovingHomeDetail): string => {
  const kind = getTextWithLocale(homeType?.text);
  return homeType?.type ? `${kind} (${getTextWithLocale(homeType.type.text)})` : kind;
};

const wayOf = ({ text, option, width }: NonNullable<MovingHomeDetail['options']>[number]): string => {
  // A missing option is dropped before joining, so no colon is left dangling: "Stairs" stays
  // "Stairs", and with an option it reads "Stairs: Narrow".
  const way = [getTextWithLocale(text), option && getTextWithLocale(option.text)].filter(Boolean).join(': ');
  // A width that is missing or 0 is not written.
  return width ? `${way}, ${translate('MOVING.WIDTH_BYROAD', { width })}` : way;
};

/** What the movers find at a home. */
export const homeFacts = (home: Maybe<MovingHomeDetail>, testID?: string): Facts =>
  home
    ? [fact('MOVING.HOME_TYPE', kindOf(home), testID), fact('MOVING.ACCESS', home.options?.map(wayOf).join('\n'))]
    : [];

const title = (label: PlainKey): Fact => ({ label: translate(label), value: '', isTitle: true });

/**
 * A piece without a quantity counts as one.
 */
const counted = ({
  text,
  quantity = 1,
}: {
  text: Parameters<typeof getTextWithLocale>[0];
  quantity?: number;
}): Fact => ({
  label: getTextWithLocale(text),
  value: translate('DRY_CLEAN_AMOUNT', { t: quantity }),
});

/**
 * Comes without a heading; moveFacts sets one above it only if there is furniture.
 */
export const furnitureFacts = ({ furniture = [] }: DetailHomeMoving): Facts => furniture.map(counted);

type Move = DetailHomeMoving & Pick<NonNullable<Task['detailHomeMoving']>, 'removableElectronic'>;

/** Appliances that are taken down and put up again: as the movers list them, or as they were ordered. */
const installFacts = ({ furniture = [], removableElectronic: listed }: Move): Facts => {
  // An empty list from the movers is an answer too and isn't replaced by the order. Only without a
  // list are the ordered pieces gathered, from each group through its kinds down to the single
  // items.
  const items = listed ?? furniture.flatMap(({ options = [] }) => options.flatMap((kind) => kind.options));
  return items.length > 0 ? [title('MOVING.INSTALL'), ...items.map(counted)] : [];
};

/** Both homes, what is carried and what is installed. */
export function moveFacts(move: Maybe<Move>, ids: { old: string; new: string }): Facts {
  if (!move) return [];
  const furniture = furnitureFacts(move);
  // The headings of the two homes stay even if a home has no details, whereas furniture and
  // installations bring theirs only along with entries.
  return [
    title('MOVING.PLACE_TO_MOVE'),
    ...homeFacts(move.oldHomeDetail, ids.old),
    title('MOVING.PLACE_TO_MOVE_TO'),
    ...homeFacts(move.newHomeDetail, ids.new),
    ...(furniture.length > 0 ? [title('MOVING.LABEL_OVER_FURNITURE'), ...furniture] : []),
    ...installFacts(move),
  ];
}

/** The move and the cleanings around it, each on the clock of its home. */
export function timeFacts(
  date: Maybe<string>,
  move: Maybe<DetailHomeMoving>,
  ids: readonly [string, string, string],
): Facts {
  // The time zone follows the city of the home passed in, so one instant reads 12:00 in Hà Nội and
  // 13:00 in Bali.
  const write = (start: Maybe<string>, home: Maybe<MovingHomeDetail>): string => {
    // A cleaning that isn't booked has no date, and its value becomes an empty text.
    if (!start) return '';
    const timezone = DateTimeHelpers.getTimezoneByCity(home?.addressDetail.taskPlace.city);
    const text = DateTimeHelpers.formatToString({
      date: start,
      timezone,
      typeFormat: TypeFormatDate.DateTimeFullWithDay,
    });
    // The day over the hour: in one line they would break anywhere.
    return DateTimeHelpers.withGMT(capitalizeFirst(text).replace(' - ', '\n'), timezone);
  };
  const { oldHomeDetail: old, newHomeDetail: fresh } = move ?? {};
  // The ids are taken by position: the move, the old home, the new home. The move itself is
  // written on the clock of the old home.
  return [
    fact('MOVING.TIME_MOVING', write(date, old), ids[0]),
    fact('MOVING.CLEANING_OLD_HOME_DATE', write(old?.date, old), ids[1]),
    fact('MOVING.CLEANING_NEW_HOME_DATE', write(fresh?.date, fresh), ids[2]),
  ];
}
