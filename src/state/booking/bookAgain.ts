import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { placeOf } from '@/lib/places/place';
import type { Task } from '@/lib/records/task.ts';
import { AppSelector } from '@/state/app/app';
import type { AppThunk } from '@/state/store';
import { setDateTime } from './booking';
import { takePlace } from './bookingPlace';
import { beginDraft, endDraft } from './draft';
import { setDraftAside } from './leftBooking';
import { loadService } from './services';
import { leadTimeOf } from './visit';

/** The same weekday and hour, the next time that it can be booked and is not booked already. */
export function nextSuchDay(date: DateInput, timezone: string, earliest: DateInput): string {
  const before = DateTimeHelpers.toDateTz({ date, timezone });
  const weeks = Math.ceil(DateTimeHelpers.toDateTz({ date: earliest, timezone }).diff(before, 'week', true));
  return DateTimeHelpers.formatToString({ date: before.add(Math.max(1, weeks), 'week'), timezone });
}

/**
 * A draft like a job that was booked before, to be looked at: the one in the making waits behind it. False where the service
 * is not offered any more.
 */
export const bookAgain =
  (task: Task, entryPoint: TrackingScreenNames): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const service = AppSelector.services(getState()).find(({ _id }) => _id === task.service?._id);
    const again = (await loadService(service?.name))?.order?.again;
    if (!service || !again) return false;

    const timezone = DateTimeHelpers.getTimezoneByCity(task.taskPlace?.city);
    const choices = {
      duration: task.duration,
      pet: task.pet ?? null,
      addons: task.addons ?? [],
      note: task.taskNote ?? '',
      gender: task.gender ?? '',
      isFavouriteTasker: Boolean(task.isSendToFavTaskers),
    } as const;

    // What was begun before has nothing to do with it.
    await dispatch(setDraftAside());
    dispatch(endDraft());
    // Another place would take the fee for an apartment away.
    dispatch(takePlace(placeOf(task)));
    // What can be chosen of it, too.
    await dispatch(beginDraft(service, { entryPoint, choices }));
    const earliest = PostTaskHelpers.getMinimumDatePicker({ timezone, minPostTaskTime: leadTimeOf(getState()) });
    dispatch(setDateTime(nextSuchDay(task.date, timezone, earliest)));
    dispatch(again(task));
    return true;
  };
