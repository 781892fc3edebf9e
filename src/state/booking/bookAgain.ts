import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { dayIn } from '@/lib/dates/planDays';
import { isInSeason, seasonOf } from '@/lib/dates/tetSeason';
import { placeOf } from '@/lib/places/place';
import type { Service } from '@/lib/records/services.ts';
import type { Task } from '@/lib/records/task.ts';
import { AppSelector } from '@/state/app/app';
import type { AppThunk } from '@/state/store';
import { setAddons, setDateTime, setService } from './booking';
import { takePlace } from './bookingPlace';
import { beginDraft, type DraftStart } from './draft';
import { loadCurrentDraft } from './otherDrafts';
import type { PostTaskState } from './postTask';
import { loadService } from './services';
import { leadTimeOf } from './visit';

/** The same weekday and hour, the next time that it can be booked and is not booked already. */
export function nextSuchDay(date: DateInput, timezone: string, earliest: DateInput): string {
  const before = DateTimeHelpers.toDateTz({ date, timezone });
  const weeks = Math.ceil(DateTimeHelpers.toDateTz({ date: earliest, timezone }).diff(before, 'week', true));
  return DateTimeHelpers.formatToString({ date: before.add(Math.max(1, weeks), 'week'), timezone });
}

/** Whether a task of the Lunar New Year season stays one when it is booked again for this date. */
function isTetAgain(
  { isTetBooking }: Task,
  { isTet, tetBookingDates }: Service,
  date: string,
  timezone: string,
): boolean {
  const season = tetBookingDates && seasonOf(tetBookingDates.bookTaskTime, timezone);
  return Boolean(isTetBooking && isTet && season && isInSeason(season, dayIn(date, timezone)));
}

/**
 * Begins a draft with the choices of a previous task. False if the service is no longer offered.
 * `isForNextPage`: see `DraftStart`.
 */
export const bookAgain =
  (
    task: Task,
    entryPoint: TrackingScreenNames,
    { isForNextPage }: Pick<DraftStart, 'isForNextPage'> = {},
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const service = AppSelector.services(getState()).find(({ _id }) => _id === task.service?._id);
    const again = (await loadService(service?.name))?.order?.again;
    if (!service || !again) return false;

    await dispatch(loadCurrentDraft());
    const timezone = DateTimeHelpers.getTimezoneByCity(task.taskPlace?.city);
    const { promotion, paymentMethod } = getState().postTask;
    const choices: Partial<PostTaskState> = {
      duration: task.duration,
      pet: task.pet ?? null,
      addons: task.addons ?? [],
      note: task.taskNote ?? '',
      gender: task.gender ?? '',
      isFavouriteTasker: Boolean(task.isSendToFavTaskers),
      isApplyNoteForAllTask: false,
      // The recent task is offered within a booking of the same service, whose promotion stays.
      ...(entryPoint === 'RecentTask' && promotion && { promotion, paymentMethod }),
    };
    const begun = dispatch(beginDraft(service, { entryPoint, choices, repeats: task._id, isForNextPage }));
    dispatch(takePlace(placeOf(task)));
    // Taking the place removes the fee for an apartment.
    dispatch(setAddons(task.addons ?? []));
    await begun;
    const earliest = PostTaskHelpers.getMinimumDatePicker({ timezone, minPostTaskTime: leadTimeOf(getState()) });
    const date = nextSuchDay(task.date, timezone, earliest);
    dispatch(setDateTime(date));
    const { service: loaded } = getState().postTask;
    if (loaded) dispatch(setService({ ...loaded, isTet: isTetAgain(task, service, date, timezone) }));
    dispatch(again(task));
    return true;
  };
