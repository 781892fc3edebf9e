import { byName, count, put } from '@/components/services/counted';
import type { HomeMovingStep } from '@/lib/constants/serviceOptions.ts';
import { POSTING_LIMITS_DEFAULT } from '@/lib/constants/services.ts';
import type { PostingLimits } from '@/lib/dates/bookingDates';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { bookedPlace, type Place, placeOf } from '@/lib/places/place';
import { checkSupportCity, checkSupportCityAndAlert, findTaskCity } from '@/lib/places/servedCities';
import type { HomeType } from '@/lib/records/common.ts';
import type { MovingFurnitureGroup, MovingHomeDetail } from '@/lib/records/details.ts';
import type { HomeMovingCity, MovingAreaClass, MovingOption, Service } from '@/lib/records/services.ts';
import { AppSelector } from '@/state/app/app';
import { setHomeType } from '@/state/booking/booking';
import { choosePlace, contactAt } from '@/state/booking/bookingPlace';
import { proposeStart } from '@/state/booking/draft';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

interface MovingState {
  currentStep: HomeMovingStep;
  /** The furthest one that was reached. */
  passStep: HomeMovingStep;
  oldHomeDetail: MovingHomeDetail | null;
  newHomeDetail: MovingHomeDetail | null;
  furniture: readonly MovingFurnitureGroup[];
  /** The move stays in one building. */
  isInBuilding: boolean;
}

declare module '@/state/slice' {
  interface RootState {
    postTaskHomeMoving?: MovingState;
  }
}

const first: MovingState = {
  currentStep: 1,
  passStep: 1,
  oldHomeDetail: null,
  newHomeDetail: null,
  furniture: [],
  isInBuilding: false,
};

export const postTaskHomeMoving = slice(
  'postTaskHomeMoving',
  { of: 'booking', saved: true },
  first,
  {
    setCurrentStep: 'currentStep',
    setPassStep: 'passStep',
    _setOldHome: 'oldHomeDetail',
    _setNewHome: 'newHomeDetail',
    setFurniture: 'furniture',
    setIsInBuilding: 'isInBuilding',
  },
  (state, { type }) => (type === 'RESET_POST_TASK_HM' ? first : state),
);
const { setCurrentStep, setPassStep, _setOldHome, _setNewHome, setFurniture, setIsInBuilding } =
  postTaskHomeMoving.actions;
const resetPostTask = () => ({ type: 'RESET_POST_TASK_HM' });

type State = Pick<RootState, 'app' | 'postTask' | 'postTaskHomeMoving'>;

/** The home that is left, or the one that is moved into. */
export type Which = 'old' | 'new';
export const HOMES = ['old', 'new'] as const;

// --- The homes, as their cities have them --------------------------------------------------------------------------

const STAIRS = 'stairsTransport';

export interface Home {
  detail: MovingHomeDetail | null;
  /** What is done in its city; nothing where nobody moves. */
  offer?: HomeMovingCity;
  kind?: HomeMovingCity['homeType'][number];
  /** The ways in that can be named there. */
  ways: readonly MovingOption[];
  timezone: string;
}

export function homeOf(state: State, which: Which): Home {
  const { isInBuilding, oldHomeDetail, newHomeDetail } = postTaskHomeMoving.read(state);
  const detail = which === 'old' ? oldHomeDetail : newHomeDetail;
  const city = detail?.addressDetail.taskPlace.city;
  const { service } = state.postTask;
  const isServed = checkSupportCity(service?.city, city);
  const offer = isServed ? service?.detailService?.homeMoving?.city.find(({ name }) => name === city) : undefined;
  const kind = offer?.homeType.find(({ name }) => name === detail?.homeType?.name);
  // In one building the things go up or down once: that counts at the new home.
  const ways = (kind?.options ?? []).filter((name) => !isInBuilding || (name === STAIRS) === (which === 'new'));
  return {
    detail,
    offer,
    kind,
    ways: ways.flatMap((name) => offer?.options.find((option) => option.name === name) ?? []),
    timezone: DateTimeHelpers.getTimezoneByCity(city),
  };
}

const kindsOf = (offer?: HomeMovingCity) =>
  (offer?.homeType ?? []).filter(({ name }) => name === 'HOME' || name === 'APARTMENT');
export const offeredKinds = (state: State, which: Which) => kindsOf(homeOf(state, which).offer);

/** The furniture that the movers ask about, in the city where they load it. */
export const offeredFurniture = (state: State): HomeMovingCity['furniture'] | undefined =>
  homeOf(state, 'old').offer?.furniture;

export const canStayInBuilding = (state: State): boolean => homeOf(state, 'old').kind?.name === 'APARTMENT';

/** Of the sizes that the city tells, if it tells any, one is chosen. */
const isSized = ({ detail, kind }: Home): boolean =>
  kind !== undefined && (kind.type.length === 0 || detail?.homeType?.type !== undefined);

/** Where the customer has to go on; 5 when all is said. */
export function firstOpenStep(state: State): HomeMovingStep {
  if (!isSized(homeOf(state, 'old'))) return 1;
  return homeOf(state, 'new').kind ? 5 : 2;
}

// --- The cleanings before and after --------------------------------------------------------------------------------

interface Hours {
  /** The start of the move. */
  moving: DateInput;
  /** How long after it a cleaning can begin: the movers are through by then. */
  after: number;
  limits?: PostingLimits | null;
  timezone: string;
}

/** The start that is wanted, or the first one after it at which somebody can clean. */
export function cleaningStart({ moving, after, limits, timezone }: Hours, wanted: DateInput = moving): string {
  const at = (date: DateInput) => DateTimeHelpers.toDateTz({ date, timezone });
  const { from, to } = { ...POSTING_LIMITS_DEFAULT, ...limits };
  const free = at(moving).add(after * 60, 'minute');
  const start = at(wanted).isAfter(free) ? at(wanted) : free;
  const opening = start.startOf('day').hour(Number.parseInt(from, 10));
  const closing = start.startOf('day').hour(Number.parseInt(to, 10));
  const best = start.isBefore(opening) ? opening : start.isAfter(closing) ? opening.add(1, 'day') : start;
  return DateTimeHelpers.formatToString({ date: best, timezone });
}

const HOURS_AFTER = 3;

/** Hours that a cleaning of the smallest home takes. Each larger size takes one more, unless the service lists its sizes. */
const SHORTEST_CLEANING = 2;

/** Between which hours a cleaning can begin so that it ends before the service closes. `size` counts from the smallest. */
function startLimits(service: Service | undefined, homeKind: string | undefined, size: number): PostingLimits {
  const { from, to } = { ...POSTING_LIMITS_DEFAULT, ...service?.postingLimits };
  const sizes = service?.detailAreaV3;
  const hours = (sizes?.find(({ name }) => name === homeKind) ?? sizes?.[0])?.value.map(({ duration }) => duration);
  const latest = Number.parseInt(to, 10) - (hours?.[size] ?? hours?.at(-1) ?? SHORTEST_CLEANING + size);
  return { from, to: `${Math.max(latest, Number.parseInt(from, 10))}:00:00` };
}

export interface Cleaning {
  isWanted: boolean;
  /** How large the home is; said for the new one only with its cleaning. */
  area?: MovingAreaClass | Omit<MovingAreaClass, 'oldHomeCleaning' | 'newHomeCleaning'>;
  /** The day and hour that the customer chose, as long as the move leaves them free; else the first after it. */
  date: string;
  note: string;
  service?: Service;
  hours: Hours;
}

export function cleaningOf(state: State, which: Which): Cleaning {
  const { detail, timezone, kind } = homeOf(state, which);
  const area = detail?.homeType?.type;
  const size = Math.max(0, kind?.type.findIndex(({ name }) => name === area?.name) ?? 0);
  const { serviceName, bookTaskAfterHours: after = HOURS_AFTER } = area?.[`${which}HomeCleaning`] ?? {};
  const service = AppSelector.services(state as RootState).find(({ name }) => name === serviceName);
  const { date: moving, duration } = state.postTask;
  const hours = { moving, after: Math.max(after, duration), limits: startLimits(service, kind?.name, size), timezone };
  return {
    isWanted: Boolean(detail?.isCleaningRequired),
    area,
    date: cleaningStart(hours, detail?.date),
    note: detail?.taskNote ?? '',
    service,
    hours,
  };
}

/** All of it is said, so that it is booked with the move. */
export const isOrdered = ({ isWanted, area }: Cleaning): boolean => isWanted && Boolean(area);

// --- The job -------------------------------------------------------------------------------------------------------

/** With whoever is met there. */
export function placeOfHome(state: State, which: Which): Place {
  const place = placeOf(homeOf(state, which).detail?.addressDetail ?? {});
  return { ...place, ...contactAt(place, state.app.user) };
}

/** Without what was only begun, or is not done there. */
function describeHome(state: State, which: Which): MovingHomeDetail | null {
  const { detail, kind, ways } = homeOf(state, which);
  if (!detail?.homeType || !kind) return null;
  const { isCleaningRequired: _, date: __, taskNote, options = [], ...home } = detail;
  const cleaning = cleaningOf(state, which);
  const note = taskNote?.trim();
  const chosen = options.filter(({ name }) => ways.some((way) => way.name === name));
  return {
    ...home,
    addressDetail: bookedPlace(placeOfHome(state, which)),
    ...(chosen.length > 0 && { options: chosen }),
    ...(isOrdered(cleaning) && { isCleaningRequired: true, date: cleaning.date, ...(note && { taskNote: note }) }),
  };
}

export function describeMove(state: State): JobDetail | null {
  const oldHomeDetail = describeHome(state, 'old');
  const newHomeDetail = describeHome(state, 'new');
  if (!oldHomeDetail || !newHomeDetail || !isSized(homeOf(state, 'old'))) return null;
  const { furniture, isInBuilding } = postTaskHomeMoving.read(state);
  return {
    // That is the server's word.
    duration: undefined,
    detailHomeMoving: {
      oldHomeDetail,
      newHomeDetail,
      ...(furniture.length > 0 && { furniture: [...furniture] }),
      isInBuilding,
    },
  };
}

// --- Changes -------------------------------------------------------------------------------------------------------

const set = (which: Which, detail: MovingHomeDetail | null) =>
  which === 'old' ? _setOldHome(detail) : _setNewHome(detail);

export const changeHome =
  (which: Which, change: Partial<MovingHomeDetail>): AppThunk =>
  (dispatch, getState) => {
    const { detail } = homeOf(getState(), which);
    if (detail) dispatch(set(which, { ...detail, ...change }));
  };

export const openStep =
  (step: HomeMovingStep): AppThunk =>
  (dispatch, getState) => {
    const { passStep } = postTaskHomeMoving.read(getState());
    if (step > passStep) dispatch(setPassStep(step));
    dispatch(setCurrentStep(step));
  };

/** Nothing happens where we don't work at the moment; the customer reads that at once. */
export const chooseHome =
  (which: Which, place: Place): AppThunk =>
  (dispatch) => {
    const city = findTaskCity(place.city);
    // The move is booked at the home that is left.
    if (!(which === 'old' ? dispatch(choosePlace(place)) : checkSupportCityAndAlert(city))) return;
    if (which === 'old') dispatch(proposeStart());
    dispatch(set(which, { addressDetail: bookedPlace({ ...place, city }) }));
  };

/** Another home begins anew. With the old one that is all of the move. */
export const leaveHome =
  (which: Which): AppThunk =>
  (dispatch) => {
    if (which === 'old') {
      dispatch(resetPostTask());
      return;
    }
    dispatch(setIsInBuilding(false));
    dispatch(_setNewHome(null));
  };

export const chooseKind =
  (which: Which, { name, text }: HomeMovingCity['homeType'][number]): AppThunk =>
  (dispatch, getState) => {
    const { detail } = homeOf(getState(), which);
    if (!detail || detail.homeType?.name === name) return;
    const { isInBuilding } = postTaskHomeMoving.read(getState());
    // The size has to be chosen again: of a house, all floors count.
    dispatch(changeHome(which, { homeType: { name, text } }));
    if (which === 'new') return;
    dispatch(setHomeType(name as HomeType));
    if (isInBuilding) dispatch(leaveHome('new'));
  };

export const chooseArea =
  (which: Which, area: MovingAreaClass): AppThunk =>
  (dispatch, getState) => {
    const { detail } = homeOf(getState(), which);
    if (!detail?.homeType) return;
    dispatch(changeHome(which, { homeType: { ...detail.homeType, type: area } }));
  };

type Way = NonNullable<MovingHomeDetail['options']>[number];

/** A way in that goes when `way` is null. */
export const changeWay =
  (which: Which, name: string, way: Way | null): AppThunk =>
  (dispatch, getState) => {
    const options = homeOf(getState(), which).detail?.options ?? [];
    const kept = way
      ? put<{ name: string }, Way & { quantity?: number }>(options, byName, way)
      : options.filter((one) => one.name !== name);
    dispatch(changeHome(which, { options: kept }));
  };

/** From one floor to another: the new home has the address and the kind of the old one. */
export const stayInBuilding = (): AppThunk => (dispatch, getState) => {
  const { detail } = homeOf(getState(), 'old');
  if (!detail?.homeType) return;
  const { name, text } = detail.homeType;
  dispatch(setIsInBuilding(true));
  dispatch(_setNewHome({ addressDetail: detail.addressDetail, homeType: { name, text } }));
};

/** Of the pieces of a kind, those that are taken down and put up again. */
export const piecesToInstall = ({ options = [] }: MovingFurnitureGroup): number =>
  count(options.flatMap(({ options: items }) => items));

export const changeFurniture =
  (group: MovingFurnitureGroup): AppThunk =>
  (dispatch, getState) => {
    const { options: _, ...plain } = group;
    // With fewer pieces than are to be installed, nobody knows which of them stay.
    const fitting = piecesToInstall(group) > (group.quantity ?? 0) ? plain : group;
    dispatch(setFurniture(put(postTaskHomeMoving.read(getState()).furniture, byName, fitting)));
  };

export const changeFurniturePhotos =
  (name: string, edit: (photos: readonly string[]) => readonly string[]): AppThunk =>
  (dispatch, getState) => {
    const group = postTaskHomeMoving.read(getState()).furniture.find((one) => one.name === name);
    if (group) dispatch(changeFurniture({ ...group, images: [...edit(group.images ?? [])] }));
  };

export const setCleaning =
  (which: Which, isWanted: boolean): AppThunk =>
  (dispatch, getState) => {
    const { detail } = homeOf(getState(), which);
    if (!detail?.homeType) return;
    const { type: _, ...kind } = detail.homeType;
    dispatch(
      changeHome(which, {
        isCleaningRequired: isWanted,
        date: undefined,
        taskNote: undefined,
        // The size of the new home is asked for its cleaning alone.
        ...(which === 'new' && { homeType: kind }),
      }),
    );
  };
