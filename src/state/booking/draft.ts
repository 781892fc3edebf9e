import { getServicesAPI } from '@/api/booking';
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { AddonsName } from '@/lib/constants/services.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { type DateInput, DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { atHourOf, dayIn } from '@/lib/dates/planDays';
import { tell } from '@/lib/dialogs/dialogs';
import type { Service } from '@/lib/records/services.ts';
import { correct, isChosen, propose, slice } from '@/state/slice';
import type { AppThunk, RootState } from '@/state/store';
import { setAddons, setDateOptions, setDateTime, setDuration, setService } from './booking';
import { setIsBookedTask } from './dataTracking';
import { rememberPageDraft, switchDraft } from './otherDrafts';
import { DRAFT_BEGUN, getDraftKey, type PostTaskState, type RelatedTaskOptions } from './postTask';
import { PostTaskStep4Selector } from './postTaskStep4';
import { loadService, serviceRow } from './services';
import { leadTimeOf } from './visit';

// The booking draft: everything that the customer has chosen before a task exists. It consists of `postTask` and of the slices
// `of: 'booking'`, which hold the choices of a single service.
//
// A draft belongs to its entry point (see `getDraftKey`). What a draft keeps:
//
//     opened at the same entry point   everything; until then it waits in `otherDrafts.ts`
//     opened at another entry point    a new draft starts with the same place
//     booked, see `endDraft`           the place, and the booking that follow-ups refer to
//     log-out or another country       nothing
//     restart of the app               everything but photos that are not uploaded yet; the price is requested again
//
// An entry point passes its values as `choices`. It must not write into the draft, because its own doesn't exist yet.

type Field = keyof PostTaskState;
const PLACE = ['address', 'homeType', 'homeNumber'] as const satisfies readonly Field[];

/** A new draft with the same place. Places of a service with its own address list, such as hospital beds, are dropped. */
function startNewDraft(draft: PostTaskState): Partial<PostTaskState> {
  const hasOwnPlaces = Boolean(serviceRow(draft.service?.name)?.address?.places);
  const place = hasOwnPlaces ? [] : PLACE.map((field) => [field, draft[field]]);
  return { ...Object.fromEntries(place), draftNumber: draft.draftNumber + 1 };
}

const begin = (draft: Partial<PostTaskState>) => ({ type: DRAFT_BEGUN, payload: draft });

declare module '@/state/slice' {
  interface RootState {
    keptNotes?: { notes: Readonly<Record<string, string | undefined>> };
  }
}

const keptNotes = slice('keptNotes', { of: 'customer', saved: true }, { notes: {} }, { setNotes: 'notes' });

/** Keeps a note for the next booking of a service. Without a note, forgets it. */
export const keepNote =
  (serviceId: string, note?: string): AppThunk =>
  (dispatch, getState) =>
    void dispatch(keptNotes.actions.setNotes({ ...keptNotes.read(getState()).notes, [serviceId]: note }));

function getKeptNote(state: RootState, serviceId: string): Partial<PostTaskState> {
  const note = keptNotes.read(state).notes[serviceId];
  return note ? { note, isApplyNoteForAllTask: true, chosen: ['postTask.note'] } : {};
}

export interface DraftStart {
  /** Where the customer chose the service. */
  entryPoint: TrackingScreenNames;
  /** Ahead for the days around the Lunar New Year. */
  isTet?: boolean;
  /** Given by a booking that this one follows. */
  relatedTaskOptions?: RelatedTaskOptions;
  /** Fixed before the first step: a promotion, a payment method, weekdays. */
  choices?: Partial<PostTaskState>;
  /** The id of the previous task or plan that this draft repeats. Such a draft always starts again from that record. */
  repeats?: string;
  /** The page of this draft opens afterwards. The current page keeps its own draft. */
  isForNextPage?: boolean;
}

/**
 * Loads the whole record of a service, because the catalogue only holds what lists show. Chosen add-ons get today's price,
 * or are removed if they are no longer offered. A fee for pets may be new.
 */
const completeService =
  (listed: Service): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const [{ data }, row] = await Promise.all([
      getServicesAPI({ serviceIds: [listed._id] }),
      loadService(listed.name).catch(() => undefined),
    ]);
    const { service, addons, pet } = getState().postTask;
    if (service?._id !== listed._id) return;
    const record = data?.find(({ _id }) => _id === listed._id);
    const known = record ? { ...listed, ...record, isTet: service.isTet } : service;
    const offered = known.addons ?? (record ? [] : addons);
    const hasPetFee = Boolean(pet?.length && row?.order?.hasPetFee);
    const chosen = [...addons.map(({ name }) => name), ...(hasPetFee ? [AddonsName.Pet] : [])];
    dispatch(setService(known));
    dispatch(setAddons(offered.filter(({ name }) => chosen.includes(name))));
  };

/** Opens the draft of an entry point, or starts a new one there. Resolves when the service's whole record is loaded. */
export const beginDraft =
  (
    service: Service,
    { entryPoint, isTet = false, relatedTaskOptions, choices, repeats, isForNextPage }: DraftStart,
  ): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    if (isForNextPage) dispatch(rememberPageDraft());
    // A message opens above other steps, so its booking must not change that of the service's tile.
    const campaign = entryPoint.endsWith('Campaign') ? entryPoint : undefined;
    const draftKey = getDraftKey(service._id, isTet, { ...choices, ...relatedTaskOptions, repeats, campaign });
    const isKept = dispatch(switchDraft(draftKey)) && !PostTaskStep4Selector.hasBooked(getState());
    const isContinued = isKept && repeats === undefined;
    const { postTask: draft } = getState();
    const fixed = Object.keys(choices ?? {}).map((field) => `postTask.${field}`);
    const kept = isContinued ? draft : { ...startNewDraft(draft), ...getKeptNote(getState(), service._id) };
    const next = {
      ...kept,
      draftKey,
      entryPoint,
      relatedTask: relatedTaskOptions ? { ...draft.relatedTask, ...relatedTaskOptions } : null,
      service: { ...kept.service, ...service, isTet },
      ...choices,
      chosen: [...new Set([...(kept.chosen ?? []), ...fixed])],
    };
    dispatch(begin(next));
    dispatch(setIsBookedTask(false));
    return dispatch(completeService(service));
  };

/** Called after a booking, so that nothing is booked twice. */
export const endDraft = (): AppThunk => (dispatch, getState) => {
  const { postTask } = getState();
  const { draftNumber, relatedTask } = postTask;
  // With a key of its own, the success page keeps the place for follow-ups while a message opens another booking.
  dispatch(begin({ ...startNewDraft(postTask), relatedTask, draftKey: `booked ${draftNumber}` }));
};

/** The first visit of a weekly repeat is on one of its weekdays. */
function moveToRepeatDay({ postTask }: RootState, date: DateInput, timezone: string): DateInput {
  const { isEnableSchedule, schedule } = postTask;
  if (!isEnableSchedule || schedule.length === 0) return date;
  const start = DateTimeHelpers.toDateTz({ date, timezone });
  const days = [0, 1, 2, 3, 4, 5, 6].find((later) => schedule.includes(start.add(later, 'day').day()));
  return DateTimeHelpers.formatToString({ date: start.add(days ?? 0, 'day'), timezone });
}

/** A follow-up suggests its own day, unless the customer took too long to get here. */
function startOf(state: RootState, city?: string): DateInput {
  const { service, relatedTask } = state.postTask;
  const timezone = DateTimeHelpers.getTimezoneByCity(city);
  const earliest = PostTaskHelpers.getMinimumDatePicker({ timezone, minPostTaskTime: leadTimeOf(state) });
  if (relatedTask?.date && new Date(relatedTask.date) >= earliest) return relatedTask.date;
  const { daysAhead, proposesWeekends, usualHour } = serviceRow(service?.name)?.step3 ?? {};
  const usual = PostTaskHelpers.getDefaultDateTime(
    {
      daysAhead,
      startsAfterHours: leadTimeOf(state) / 60,
      proposesWeekends,
      isTet: service?.isTet,
      defaultTaskTime: service?.defaultTaskTime ?? usualHour,
    },
    state.app.settings?.settingSystem?.defaultTaskTime,
    city,
  );
  return moveToRepeatDay(state, usual, timezone);
}

/** A day that was chosen and has passed can't stay: the hour does, where it can, and the customer reads so. */
const renewStart =
  (proposed: DateInput, timezone: string): AppThunk =>
  (dispatch, getState) => {
    const { service, date, dateOptions } = getState().postTask;
    const soonest = PostTaskHelpers.getMinimumDatePicker({ timezone });
    const isLeft = (start: string) => new Date(start) >= soonest;
    // Of several starts that one tasker is offered, some may be left.
    const left = dateOptions.filter((option) => isLeft(option.date));
    const [sameHour] = atHourOf([dayIn(proposed, timezone)], date, timezone).filter(isLeft);
    const renewed = left[0]?.date ?? sameHour ?? proposed;
    dispatch(correct(setDateTime(renewed)));
    dispatch(setDateOptions(left.length > 1 ? left : []));
    const job = serviceRow(service?.name)?.order?.describeJob(getState());
    // Laundry is fetched a day before its own date.
    const first = job?.collectionDate ?? job?.date ?? renewed;
    const typeFormat = TypeFormatDate.DateTimeFullWithDay;
    void tell('STEP_2.START_GONE', {
      values: {
        t: DateTimeHelpers.withGMT(DateTimeHelpers.formatToString({ date: first, timezone, typeFormat }), timezone),
      },
    });
  };

/**
 * Proposes the hours and the start that the service usually has, now that the place is known; or in a city that it will
 * probably be in. What the customer chose stays.
 */
export const proposeStart =
  (city?: string): AppThunk =>
  (dispatch, getState) => {
    const { service, address, date } = getState().postTask;
    const { startDuration, start, earliest } = serviceRow(service?.name)?.order ?? {};
    const place = address?.city ?? city;
    if (startDuration) dispatch(propose(setDuration(startDuration(getState()))));
    const proposed = start?.(getState()) ?? startOf(getState(), place);
    dispatch(propose(setDateTime(proposed)));
    const isOver = date && new Date(date) < new Date(earliest?.(getState()) ?? Date.now());
    if (isOver && isChosen(getState().postTask, 'date')) {
      dispatch(renewStart(proposed, DateTimeHelpers.getTimezoneByCity(place)));
    }
  };
