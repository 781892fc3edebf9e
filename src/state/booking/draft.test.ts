/*
 * Checks the life of a booking draft: what beginDraft keeps, sets aside or empties, what
 * proposeStart fills in, and what is still there after a restart. Most tests start from choosing,
 * which fills postTask and a small slice of the service's own, then dispatch one more start and
 * compare. The time is frozen, because proposed days depend on it. Restarts are played by flushing
 * one store and restoring a second one from the same keyValue storage, which the tests that use it
 * empty at their end.
 */
import { answered, failed, fetchAPI } from '@/lib/backend/http';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { keyValue } from '@/platform/keyValue';
import { setIsoCode } from '@/state/app/app';
import { AUTH_LOGOUT, AUTH_SIGN_IN } from '@/state/app/authSlice';
import { createPersistor } from '@/state/persistence';
import { slice } from '@/state/slice';
import { type AppStore, createStore } from '@/state/store';
import {
  resetForceTasker,
  setAddons,
  setAddress,
  setAutoChooseTasker,
  setDateOptions,
  setDateTime,
  setDuration,
  setForceTasker,
  setGender,
  setHomeNumber,
  setHomeType,
  setNote,
  setPet,
  setPostTaskRelatedTask,
  setPromotion,
  setService,
} from './booking';
import { takePlace } from './bookingPlace';
import { beginDraft, type DraftStart, endDraft, proposeStart } from './draft';
import { buildPriceRequest } from './jobRequest';
import { postTaskStep4, setBookingResult } from './postTaskStep4';
import { currentPrice, setPrice } from './price';
import { putServices } from './testing';

// Only fetchAPI is replaced. The helpers answered and failed stay real, so the tests can build
// replies with them.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

declare module '@/state/slice' {
  interface RootState {
    /**
     * The key under which the slice below keeps its state. It belongs to these tests alone and
     * shows that a service's own choices follow the draft.
     */
    ownChoices?: { extras: readonly string[]; isIntroduced: boolean };
  }
}

const CITY = 'Hồ Chí Minh';
const cleaning = { _id: 'cleaning', name: 'CLEANING', defaultTaskTime: 9 } as Service;
/**
 * Differs from the cleaning in both id and name, so that beginning it counts as another service.
 */
const ironing = { _id: 'ironing', name: 'IRONING', defaultTaskTime: 9 } as Service;

/** What is particular to the cleaning. */
const own = slice(
  'ownChoices',
  { of: 'booking', saved: true, fields: { isIntroduced: 'phone' } },
  { extras: [], isIntroduced: false },
  { setExtras: 'extras', setIntroduced: ['isIntroduced', true] },
);

beforeAll(() =>
  putServices({
    CLEANING: {
      order: {
        // The proposal depends on another choice: three hours, plus one for each extra. With
        // cooking chosen that makes 3 + 1 = 4.
        startDuration: (state) => 3 + own.read(state).extras.length,
        // Without a duration there is no job to describe, so a test that wants a price request has
        // to propose or set one first.
        describeJob: ({ postTask }) => (postTask.duration > 0 ? {} : null),
        price: 'home-cleaning',
        booking: null,
        hasPetFee: true,
      },
    },
  }),
);

/**
 * The earlier task that a follow-up hangs on. The tests recognise it by its relatedTaskId.
 */
const chain = { relatedTaskId: 'move', service: { name: 'HOME_MOVING' as const } };

/** A customer in the middle of a home cleaning, for Tet or not. */
function choosing(isTet = false): AppStore {
  const store = createStore();
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
  store.dispatch(beginDraft(cleaning, { entryPoint: 'Home', isTet }));
  store.dispatch(setAddress({ country: 'VN', city: CITY, district: 'Quận 3' }));
  store.dispatch(setHomeType('APARTMENT'));
  store.dispatch(setHomeNumber('12B'));
  // No extra is chosen yet, so three hours are proposed here. A later proposeStart has to raise
  // that to four, as long as nobody has chosen a duration.
  store.dispatch(proposeStart());
  store.dispatch(setForceTasker({ _id: 'lan' }));
  store.dispatch(setDateOptions([{ date: '2030-03-05T14:00:00+07:00' }]));
  store.dispatch(setNote('Ring twice'));
  store.dispatch(setPet([{ name: 'CAT' }]));
  store.dispatch(setPromotion({ code: 'TET' }));
  store.dispatch(setPostTaskRelatedTask(chain));
  store.dispatch(own.actions.setExtras(['cooking']));
  store.dispatch(own.actions.setIntroduced());
  // Comes last, because a price counts only with the choices that it was set for.
  store.dispatch(setPrice({ finalCost: 480_000 } as never));
  return store;
}

beforeEach(() => {
  setCountryCodeToGlobal('VN');
  saveSupportCityToGlobal([{ name: CITY, key: 'hồ chí minh', timezone: 'Asia/Ho_Chi_Minh' } as SupportCity]);
  // Unless a test says otherwise, asking the backend fails, so a draft has to manage with the
  // service it was given.
  jest.mocked(fetchAPI).mockReset().mockResolvedValue(failed(null));
  // In Vietnam it is 10:00 on Tuesday, 10 March. The usual start is therefore 11 March at 09:00,
  // the hour being the service's defaultTaskTime. The two functions left real let asynchronous
  // work that waits on them go on.
  jest.useFakeTimers({ now: new Date('2026-03-10T03:00:00Z'), doNotFake: ['nextTick', 'setImmediate'] });
});
afterEach(() => jest.useRealTimers());

/**
 * The fields that choosing fills and that are compared one by one. The service's own extras and
 * the chain are looked at separately, under the names own and chain.
 */
const FIELDS = ['address', 'homeNumber', 'date', 'forceTasker', 'dateOptions', 'note', 'promotion'] as const;
const PLACE = ['address', 'homeNumber'];
const CHOICES = ['dateOptions', 'note', 'promotion', 'own'];
const home: DraftStart = { entryPoint: 'QuickAction' };

// Each row gives a name, whether the open draft is for Tet, the step to take and the names of what
// must survive it. Whatever is not listed must be gone, so a row checks both sides.
it.each<[string, boolean, (store: AppStore) => unknown, readonly string[]]>([
  [
    'the same service',
    false,
    (store) => store.dispatch(beginDraft(cleaning, home)),
    [...PLACE, 'date', 'forceTasker', ...CHOICES],
  ],
  [
    'the same service, of which one kind has been chosen',
    false,
    (store) => {
      // The id changes but the name stays CLEANING, and that is enough for the draft to be found
      // again.
      store.dispatch(setService({ ...cleaning, _id: 'kitchen' }));
      store.dispatch(beginDraft(cleaning, home));
    },
    [...PLACE, 'date', 'forceTasker', ...CHOICES],
  ],
  [
    'the same service with weekdays that somebody has settled',
    false,
    (store) => store.dispatch(beginDraft(cleaning, { ...home, choices: { schedule: [2, 4] } })),
    PLACE,
  ],
  ['another service', false, (store) => store.dispatch(beginDraft(ironing, home)), PLACE],
  ['an ordinary job after one for Tet', true, (store) => store.dispatch(beginDraft(cleaning, home)), PLACE],
  [
    'one for Tet after an ordinary job',
    false,
    (store) => store.dispatch(beginDraft(cleaning, { ...home, isTet: true })),
    PLACE,
  ],
  [
    'what follows a booking',
    false,
    (store) => store.dispatch(beginDraft(ironing, { ...home, relatedTaskOptions: { type: 'NEW_HOME' } })),
    [...PLACE, 'chain'],
  ],
  [
    'the same service once it is booked',
    false,
    (store) => {
      // A result marks the draft as booked. Beginning the same service then keeps only the place,
      // where an open draft would have kept everything.
      store.dispatch(setBookingResult({ bookingId: 'task' } as never));
      store.dispatch(beginDraft(cleaning, home));
    },
    PLACE,
  ],
  ['the next booking', false, (store) => store.dispatch(endDraft()), [...PLACE, 'chain']],
  ['somebody after a log-out', false, (store) => store.dispatch({ type: AUTH_LOGOUT }), []],
  ['a booking in another country', false, (store) => store.dispatch(setIsoCode('TH')), []],
  [
    'a customer who signs in',
    false,
    (store) => store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'an' } }),
    [...PLACE, 'date', 'forceTasker', ...CHOICES, 'chain'],
  ],
])('%s finds of the draft what concerns it', (_, isTet, act, kept) => {
  const store = choosing(isTet);
  const before = store.getState().postTask;
  act(store);
  const { postTask } = store.getState();
  // Compared by identity with the state before, so a field that was rebuilt with equal content
  // counts as lost.
  const found = [
    ...FIELDS.filter((field) => postTask[field] === before[field]),
    ...(own.read(store.getState()).extras.length > 0 ? ['own'] : []),
    ...(postTask.relatedTask?.relatedTaskId ? ['chain'] : []),
  ];
  // Both lists are sorted, as only their content matters. The expected one is copied first because
  // sort works in place.
  expect(found.sort()).toEqual([...kept].sort());
  // This field is kept for the phone and not for the booking, so it outlives even a log-out and a
  // change of country.
  expect(own.read(store.getState()).isIntroduced).toBe(true);
  // No row may leave a booking result behind, not even the one that sets it.
  expect(postTaskStep4.read(store.getState()).data).toBeNull();
});

it('brings along where it began and what the way there has settled', () => {
  const store = choosing();
  // The start says nothing of Tet, so isTet has to come out as false and not as undefined.
  store.dispatch(beginDraft(ironing, { entryPoint: 'Schedule', choices: { schedule: [2, 4], note: 'Every week' } }));
  expect(store.getState().postTask).toMatchObject({
    service: { _id: 'ironing', isTet: false },
    entryPoint: 'Schedule',
    schedule: [2, 4],
    note: 'Every week',
  });
});

/** Each step is opened again, the place is taken once more, the same tile is tapped at home. */
const comeBack = (store: AppStore) => {
  // The order is that of the screens: the draft first, then its place, then the proposal, which
  // may fill only what nobody has chosen. The place lies in the same city, so the hours are not
  // moved to another clock.
  store.dispatch(beginDraft(cleaning, home));
  store.dispatch(takePlace({ city: CITY, address: '12 Lê Lợi' }));
  store.dispatch(proposeStart());
};

it.each<[string, (store: AppStore) => unknown, object]>([
  ['what was proposed follows the other choices', () => {}, { duration: 4, date: '2026-03-11T09:00:00+07:00' }],
  [
    'a tap on what was proposed is a choice',
    (store) => {
      // Four is what was proposed already. Setting it makes it a choice: without the extras the
      // proposal would fall to three, yet four must stay.
      store.dispatch(setDuration(4));
      store.dispatch(own.actions.setExtras([]));
    },
    { duration: 4 },
  ],
  [
    'what was chosen stays',
    (store) => {
      store.dispatch(setDuration(2));
      store.dispatch(setDateTime('2026-03-12T15:00:00+07:00'));
    },
    { duration: 2, date: '2026-03-12T15:00:00+07:00', forceTasker: { _id: 'lan' }, promotion: { code: 'TET' } },
  ],
  [
    'a day that has passed can’t stay, but its hour does',
    (store) => {
      // The options go first, so that the start is worked out from the chosen hour alone. On the
      // morning of 11 March the start of the 10th has passed, and 15:00 moves to the next day, 12
      // March.
      store.dispatch(setDateOptions([]));
      store.dispatch(setDateTime('2026-03-10T15:00:00+07:00'));
      jest.setSystemTime(new Date('2026-03-11T03:00:00Z'));
    },
    { date: '2026-03-12T15:00:00+07:00' },
  ],
  [
    'of the starts that one tasker is offered, those stay that have not passed',
    (store) => {
      // By 10:00 on 11 March the first start has passed. It leaves the options, and the date moves
      // to the earliest one that remains, not to tomorrow as it would without options.
      const starts = ['2026-03-10T15:00:00+07:00', '2026-03-11T15:00:00+07:00', '2026-03-11T16:00:00+07:00'];
      store.dispatch(setDateTime(starts[0]));
      store.dispatch(setDateOptions(starts.map((date) => ({ date }))));
      jest.setSystemTime(new Date('2026-03-11T03:00:00Z'));
    },
    {
      date: '2026-03-11T15:00:00+07:00',
      dateOptions: [{ date: '2026-03-11T15:00:00+07:00' }, { date: '2026-03-11T16:00:00+07:00' }],
    },
  ],
])('%s when the customer comes back', (_, choose, expected) => {
  const store = choosing();
  // The extra has been added since the first proposal, so this one brings the duration from three
  // to four before the customer does anything.
  store.dispatch(proposeStart());
  choose(store);
  comeBack(store);
  expect(store.getState().postTask).toMatchObject(expected);
});

it('has a price only with the choices that it belongs to', () => {
  const store = choosing();
  expect(currentPrice(store.getState())?.finalCost).toBe(480_000);
  // The price still belongs to the cleaning, so nothing may be shown for the ironing.
  store.dispatch(beginDraft(ironing, home));
  expect(currentPrice(store.getState())).toBeNull();
});

it('forgets the chosen tasker with the choices that were made for them', () => {
  const store = choosing();
  // The offered starts were those of this tasker and go along, while the note does not depend on
  // who comes and stays.
  store.dispatch(resetForceTasker());
  expect(store.getState().postTask).toMatchObject({ forceTasker: {}, dateOptions: [], note: 'Ring twice' });
});

/**
 * The storage is shared by the tests, so a saved draft left there could turn up in the next
 * restart.
 */
const forget = async () => void (await Promise.all((await keyValue.names()).map(keyValue.remove)));

it('is there whole after a restart, but for the price', async () => {
  const before = choosing();
  const persistor = createPersistor(before);
  await persistor.restoreState();
  before.dispatch(setNote('Ring once'));
  before.dispatch(setDuration(5));
  before.dispatch(own.actions.setExtras(['cooking', 'ironing']));
  // The second store reads what was written, so the saving has to be finished before it is
  // created.
  await persistor.flush();

  const store = createStore();
  await createPersistor(store).restoreState();
  store.dispatch(beginDraft(cleaning, home));
  store.dispatch(proposeStart());
  expect(store.getState().postTask).toMatchObject({
    address: { city: CITY },
    homeType: 'APARTMENT',
    homeNumber: '12B',
    note: 'Ring once',
    pet: [{ name: 'CAT' }],
    duration: 5,
  });
  expect(own.read(store.getState()).extras).toEqual(['cooking', 'ironing']);
  // A price is asked for anew after a restart and not taken from the storage.
  expect(currentPrice(store.getState())).toBeNull();
  await forget();
});

it('has of its add-ons those that are offered, at what they cost today', async () => {
  const store = choosing();
  store.dispatch(setAddons([{ name: 'APARTMENT', cost: 20_000 }]));
  const addons = [{ name: 'PET' as const, cost: 30_000 }];
  // The service as it is offered today has a pet add-on and none for apartments.
  jest.mocked(fetchAPI).mockResolvedValue(answered([{ ...cleaning, addons }]));
  // Awaited, because the add-ons can be compared only once the reply has arrived. The apartment
  // fee drops out of the request. Nobody set the pet add-on by hand: it comes from the cat in the
  // draft and the row's hasPetFee, at 30,000.
  await store.dispatch(beginDraft(cleaning, home));
  expect(buildPriceRequest(store.getState())?.task.addons).toEqual(addons);
});

it('is over after a restart, too, once it is booked', async () => {
  const before = choosing();
  const persistor = createPersistor(before);
  await persistor.restoreState();
  // Not paid yet, but booked all the same, so the draft is over.
  before.dispatch(setBookingResult({ bookingId: 'task', isPrepayment: true, isPaid: false }));
  await persistor.flush();

  const store = createStore();
  await createPersistor(store).restoreState();
  store.dispatch(beginDraft(cleaning, home));
  // The place is the one thing carried over to the next booking; the note and the date start
  // empty.
  expect(store.getState().postTask).toMatchObject({ homeNumber: '12B', note: '', date: null });
  expect(own.read(store.getState()).extras).toEqual([]);
  await forget();
});

it('keeps the earlier draft while another one is open, also after a restart', async () => {
  const before = choosing();
  const persistor = createPersistor(before);
  await persistor.restoreState();
  // A note settled by the way there makes this a draft of its own, so the one with the cat is set
  // aside and not overwritten.
  before.dispatch(beginDraft(cleaning, { ...home, choices: { note: 'Of another job' } }));
  await persistor.flush();

  const store = createStore();
  await createPersistor(store).restoreState();
  // The draft that was open last is open again; the other one returns only when a start asks for
  // it.
  expect(store.getState().postTask.note).toBe('Of another job');
  store.dispatch(beginDraft(cleaning, home));
  expect(store.getState().postTask).toMatchObject({ note: 'Ring twice', pet: [{ name: 'CAT' }], homeNumber: '12B' });
  expect(own.read(store.getState()).extras).toEqual(['cooking']);
  await forget();
});

// The day of the follow-up is used only while it lies ahead. 14 March does; 9 March does not, so
// tomorrow at 09:00 takes its place.
it.each([
  ['its own day', '2026-03-14T08:00:00+07:00', '2026-03-14T08:00:00+07:00'],
  ['the usual one when that has passed', '2026-03-09T08:00:00+07:00', '2026-03-11T09:00:00+07:00'],
])('a follow-up begins on %s', (_which, date, start) => {
  const store = choosing();
  // The date from choosing was only proposed, so the day of the follow-up may replace it.
  store.dispatch(setPostTaskRelatedTask({ relatedTaskId: 'move', date }));
  store.dispatch(proposeStart());
  expect(store.getState().postTask.date).toBe(start);
});

it('gives each entry point its own draft, and returns to the earlier one', () => {
  const store = choosing();
  const begin = (start: DraftStart) => {
    store.dispatch(beginDraft(cleaning, start));
    store.dispatch(proposeStart());
  };
  // Both values differ from what a new draft begins with, so they would show up in the next one if
  // they leaked.
  store.dispatch(setAutoChooseTasker(false));
  store.dispatch(setGender('MALE'));
  begin({ ...home, choices: { forceTasker: { _id: 'mai' } } });
  expect(buildPriceRequest(store.getState())?.task.autoChooseTasker).toBe(true);
  expect(store.getState().postTask).toMatchObject({ gender: '', note: '', homeNumber: '12B' });
  // A third draft: it has neither the tasker of the second nor that of the first.
  begin({ ...home, choices: { isEnableSchedule: true, schedule: [2] } });
  expect(store.getState().postTask).toMatchObject({ forceTasker: {}, schedule: [2] });
  // Nothing is settled in this start, so it leads back to the first draft with its choices whole,
  // and without the weekdays of the third.
  begin(home);
  expect(store.getState().postTask).toMatchObject({ gender: 'MALE', note: 'Ring twice', schedule: [] });
  expect(own.read(store.getState()).extras).toEqual(['cooking']);
});

// Neither start settles any choices, yet both must open an empty draft. What sets them apart is
// the entry point, and in the second row also the task that is repeated.
it.each<[what: string, start: DraftStart]>([
  ['a message about the same service', { entryPoint: 'CleverTapCampaign' }],
  ['a previous task', { entryPoint: 'QuickPostTask', repeats: 'task-1' }],
])('%s starts a draft of its own above an open booking', (_, start) => {
  const store = choosing();
  store.dispatch(beginDraft(cleaning, start));
  expect(store.getState().postTask).toMatchObject({ note: '', forceTasker: {}, promotion: null });
  store.dispatch(beginDraft(cleaning, home));
  expect(store.getState().postTask).toMatchObject({ note: 'Ring twice', promotion: { code: 'TET' } });
});

it('a repeated task or plan keeps nothing from the last time that it was opened', () => {
  const store = choosing();
  // Both calls name the same plan, so any difference between the two openings can only come from
  // what was chosen in between.
  const repeat = () => store.dispatch(beginDraft(cleaning, { ...home, repeats: 'plan-1', choices: { duration: 3 } }));
  repeat();
  store.dispatch(setForceTasker({ _id: 'lan' }));
  store.dispatch(own.actions.setExtras(['cooking']));
  repeat();
  // The duration is there because the start brings it each time; the tasker was chosen after the
  // first opening and is gone.
  expect(store.getState().postTask).toMatchObject({ duration: 3, forceTasker: {} });
  expect(own.read(store.getState()).extras).toEqual([]);
});

it('the first visit of a weekly repeat is on one of its weekdays', () => {
  const store = choosing();
  // Tomorrow is a Wednesday.
  store.dispatch(beginDraft(cleaning, { ...home, choices: { isEnableSchedule: true, schedule: [2, 4, 6] } }));
  store.dispatch(proposeStart());
  // Weekdays count from Sunday as 0. Wednesday is 3 and not in the list, so the next match is 4,
  // Thursday, 12 March, at the usual 09:00.
  expect(store.getState().postTask.date).toBe('2026-03-12T09:00:00+07:00');
});
