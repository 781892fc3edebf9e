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
import { takeUp } from './leftBooking';
import { DRAFT_BEGUN, type PostTaskState, type RelatedTaskOptions, wayOf } from './postTask';
import { PostTaskStep4Selector } from './postTaskStep4';
import { serviceRow } from './services';
import { leadTimeOf } from './visit';

// The booking in the making: `postTask`, and the slices `of: 'booking'` with what is particular to each service.
// It belongs to the way on which it was begun: for which service, for Tet or not, and with what was settled on the way there
// (a tasker, weekdays, a code). What stays, and with another draft all those slices begin anew:
//
//     the same way again        everything; until then it waits, see `leftBooking.ts`
//     another way               place
//     it is booked: endDraft()  place and chain
//     log-out, another country  nothing; the state sees to it
//     the app starts again      all but photos that were not stored yet; its price is asked anew
//
// A chain goes on only with what follows a booking. Before it has begun, nobody writes into a draft: `choices` does.

type Field = keyof PostTaskState;
const PLACE = ['address', 'homeType', 'homeNumber'] as const satisfies readonly Field[];
const AFTER_BOOKING = [...PLACE, 'relatedTask'] as const satisfies readonly Field[];

/** A new draft, with some of the one before it. */
const anew = (draft: PostTaskState, kept: readonly Field[]): Partial<PostTaskState> => ({
  ...Object.fromEntries(kept.map((field) => [field, draft[field]])),
  draftNumber: draft.draftNumber + 1,
});

const begin = (draft: Partial<PostTaskState>) => ({ type: DRAFT_BEGUN, payload: draft });

declare module '@/state/slice' {
  interface RootState {
    keptNotes?: { notes: Readonly<Record<string, string | undefined>> };
  }
}

const keptNotes = slice('keptNotes', { of: 'customer', saved: true }, { notes: {} }, { setNotes: 'notes' });

/** The next booking of this service begins with it, and tells the backend to keep it. Then it is done with. */
export const keepNote =
  (serviceId: string, note?: string): AppThunk =>
  (dispatch, getState) =>
    void dispatch(keptNotes.actions.setNotes({ ...keptNotes.read(getState()).notes, [serviceId]: note }));

const noteFor = (state: RootState, serviceId: string): Partial<PostTaskState> => {
  const note = keptNotes.read(state).notes[serviceId];
  return note ? { note, isApplyNoteForAllTask: true, chosen: ['postTask.note'] } : {};
};

export interface DraftStart {
  /** Where the customer chose the service. */
  entryPoint: TrackingScreenNames;
  /** Ahead for the days around the Lunar New Year. */
  isTet?: boolean;
  /** Given by a booking that this one follows. */
  relatedTaskOptions?: RelatedTaskOptions;
  /** Settled on the way here: a code, how to pay, the weekdays. */
  choices?: Partial<PostTaskState>;
}

/**
 * The catalogue holds what lists show; a booking needs the whole record. What was chosen of its add-ons may be older: they
 * are offered and cost what it says now, and pets that were free may no longer be.
 */
const completeService =
  (listed: Service): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { data } = await getServicesAPI({ serviceIds: [listed._id] });
    const { service, addons, pet } = getState().postTask;
    if (service?._id !== listed._id) return;
    const record = data?.find(({ _id }) => _id === listed._id);
    const known = record ? { ...listed, ...record, isTet: service.isTet } : service;
    const offered = known.addons ?? (record ? [] : addons);
    const chosen = [...addons.map(({ name }) => name), ...(pet?.length ? [AddonsName.Pet] : [])];
    dispatch(setService(known));
    dispatch(setAddons(offered.filter(({ name }) => chosen.includes(name))));
  };

/** The customer has chosen a service. Resolves once all is known of it. */
export const beginDraft =
  (service: Service, { entryPoint, isTet = false, relatedTaskOptions, choices }: DraftStart): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const way = wayOf(service._id, isTet, choices, relatedTaskOptions);
    const goesOn = dispatch(takeUp(way)) && !PostTaskStep4Selector.hasBooked(getState());
    const { postTask: draft } = getState();
    const settled = Object.keys(choices ?? {}).map((field) => `postTask.${field}`);
    const kept = goesOn ? draft : { ...anew(draft, PLACE), ...noteFor(getState(), service._id) };
    const next = {
      ...kept,
      way,
      entryPoint,
      relatedTask: relatedTaskOptions ? { ...draft.relatedTask, ...relatedTaskOptions } : null,
      service: { ...kept.service, ...service, isTet },
      ...choices,
      chosen: [...new Set([...(kept.chosen ?? []), ...settled])],
    };
    dispatch(begin(next));
    return dispatch(completeService(service));
  };

/** It is booked, and must not be booked again. */
export const endDraft = (): AppThunk => (dispatch, getState) =>
  void dispatch(begin(anew(getState().postTask, AFTER_BOOKING)));

/** A follow-up suggests its own day, unless the customer took too long to get here. */
function startOf(state: RootState, city?: string): DateInput {
  const { service, relatedTask } = state.postTask;
  const timezone = DateTimeHelpers.getTimezoneByCity(city);
  const earliest = PostTaskHelpers.getMinimumDatePicker({ timezone, minPostTaskTime: leadTimeOf(state) });
  if (relatedTask?.date && new Date(relatedTask.date) >= earliest) return relatedTask.date;
  const { daysAhead, proposesWeekends, usualHour } = serviceRow(service?.name)?.step3 ?? {};
  return PostTaskHelpers.getDefaultDateTime(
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
