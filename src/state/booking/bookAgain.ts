import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { placeOf } from '@/lib/places/place';
import type { Task } from '@/lib/records/task.ts';
import { AppSelector } from '@/state/app/app';
import type { AppThunk } from '@/state/store';
import { setAddons, setDateTime } from './booking';
import { takePlace } from './bookingPlace';
import { beginDraft } from './draft';
import { completeDraft } from './leftBooking';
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

    await dispatch(completeDraft());
    const begun = dispatch(beginDraft(service, { entryPoint, choices }));
    dispatch(takePlace(placeOf(task)));
    // Another place has taken the fee for an apartment away.
    dispatch(setAddons(choices.addons));
    // What can be chosen of it, too.
    await begun;
    const earliest = PostTaskHelpers.getMinimumDatePicker({ timezone, minPostTaskTime: leadTimeOf(getState()) });
    dispatch(setDateTime(nextSuchDay(task.date, timezone, earliest)));
    dispatch(again(task));
    return true;
  };
