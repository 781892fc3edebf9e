/*
 * Plays booking steps against stores and compares the draft, or the request built from it, with
 * what was chosen. Importing ./features registers the services, which lets loadService find them
 * by name. A test that needs a store makes its own, dispatches what a customer would do, then
 * reads postTask, a built request or the follow-ups. The supported city and the country code are
 * kept outside the store, so they carry over from one test to the next. Where a result hangs on
 * the present time, the clock is set first.
 */
import { followUpsOf } from '@/components/booking/confirm/followUps';
import { SERVICES, type ServiceName } from '@/lib/constants/services.ts';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { Location, User } from '@/lib/records/account.ts';
import type { BookingRequest, PriceTask } from '@/lib/records/booking.ts';
import type { Settings, SupportCity } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { removeKeysInObject } from '@/lib/tools/objects';
import { app, setSetting } from '@/state/app/app';
import { bookAgain } from '@/state/booking/bookAgain';
import { setAddress, setDateTime, setDuration, setForceTasker, setNote, setService } from '@/state/booking/booking';
import { takePlace } from '@/state/booking/bookingPlace';
import { buildPlanRequest } from '@/state/booking/bookPlan';
import { beginDraft, proposeStart } from '@/state/booking/draft';
import { buildBookingRequest, buildPriceRequest } from '@/state/booking/jobRequest';
import { renewPlan } from '@/state/booking/planDraft';
import type { RelatedTask } from '@/state/booking/postTask';
import { isBookable, loadService, type PlanDetail } from '@/state/booking/services';
import { knownSlices } from '@/state/slice';
import { createStore } from '@/state/store';
import './features';
import { addRequirement } from './screens/cleaning/slice';

const CITY = 'Hồ Chí Minh';

// Runs after a failed test too, so a clock that one test has stopped can't reach the next.
afterEach(() => jest.useRealTimers());

// Times are local to the city. The two INDUSTRIAL_CLEANING rows lie on either side of the limit:
// from 07:50 to 09:00 on the next day are 25 h 10 min, which is enough; from 08:50 they are 24 h
// 10 min, so the start moves on to the 7th.
it.each([
  ['CLEANING', '2030-03-05T08:50', '2030-03-06T09:00'],
  // Whoever fetches clothes or lifts carpets needs a day to get ready.
  ['LAUNDRY', '2030-03-05T08:50', '2030-03-07T09:00'],
  ['OFFICE_CARPET_CLEANING', '2030-03-05T08:50', '2030-03-07T09:00'],
  // A day has to lie between, and the time that booking takes.
  ['INDUSTRIAL_CLEANING', '2030-03-05T07:50', '2030-03-06T09:00'],
  ['INDUSTRIAL_CLEANING', '2030-03-05T08:50', '2030-03-07T09:00'],
])('%s, begun at %s, opens with %s', async (name, now, start) => {
  await loadService(name);
  // Only after loading, because faked timers stand still and could leave an await hanging. The
  // written offset makes the moment the same on a machine in any time zone.
  jest.useFakeTimers({ now: new Date(`${now}:00+07:00`) });
  saveSupportCityToGlobal([{ name: CITY, key: CITY, timezone: 'Asia/Ho_Chi_Minh' } as SupportCity]);
  const store = createStore();
  store.dispatch(setAddress({ city: CITY } as Location));
  store.dispatch(setService({ _id: name, name, defaultTaskTime: 9 } as Service));
  // Takes no arguments: city and service have to be in the store by now.
  store.dispatch(proposeStart());
  expect(store.getState().postTask.date).toBe(`${start}:00+07:00`);
});

it.each(Object.values(SERVICES).filter(isBookable))(
  '%s holds what was chosen, however often its steps are opened',
  async (name) => {
    await loadService(name);
    jest.useFakeTimers({ now: new Date('2030-03-05T08:50:00+07:00') });
    const service = { _id: name, name, defaultTaskTime: 9, city: [] } as unknown as Service;
    const store = createStore();
    // Run twice below. The second run must not put its own proposals over what was chosen in
    // between.
    const open = () => {
      store.dispatch(beginDraft(service, { entryPoint: 'Home' }));
      store.dispatch(takePlace({ address: '12 Lê Lợi', city: CITY }));
      store.dispatch(proposeStart());
    };
    open();
    // The date is far from the 09:00 start that would be proposed, so a draft that was reset can't
    // pass by chance.
    const chosen = { duration: 5, date: '2030-03-22T15:00:00+07:00', forceTasker: { _id: 'ha' }, note: 'Ring twice' };
    store.dispatch(setDuration(chosen.duration));
    store.dispatch(setDateTime(chosen.date));
    store.dispatch(setForceTasker(chosen.forceTasker));
    store.dispatch(setNote(chosen.note));
    open();
    expect(store.getState().postTask).toMatchObject(chosen);
  },
);

it('a restart leaves what was chosen of every service', async () => {
  // Only slices known by now are checked, so the services come first.
  await Promise.all(Object.values(SERVICES).filter(isBookable).map(loadService));
  // Gives the keys of booking slices without `saved`. A new one of that kind fails the test under
  // its own name.
  const lost = [...knownSlices].flatMap(([key, { of, saved }]) => (of === 'booking' && !saved ? [key] : []));
  // Photos that aren't stored yet can't outlive the app.
  expect(lost).toEqual(['waitingPhotos']);
});

it('a plan begins without what was chosen for a single visit, but for the place', async () => {
  await Promise.all(['CLEANING', 'CLEANING_SUBSCRIPTION'].map(loadService));
  const store = createStore();
  const begin = (name: string) =>
    store.dispatch(beginDraft({ _id: name, name, city: [] } as unknown as Service, { entryPoint: 'Home' }));
  begin('CLEANING');
  store.dispatch(setAddress({ address: '12 Lê Lợi', city: CITY }));
  store.dispatch(setForceTasker({ _id: 'ha' }));
  store.dispatch(addRequirement([{ type: 1, duration: 1 } as never]));
  begin('CLEANING_SUBSCRIPTION');
  store.dispatch(proposeStart());
  const { address, forceTasker, duration } = store.getState().postTask;
  // The city stays, the tasker is an empty record again rather than undefined, and the duration is
  // the plan's 3 hours.
  expect([address?.city, forceTasker, duration]).toEqual([CITY, {}, 3]);
});

const place = { address: '12 Lê Lợi', taskPlace: { country: 'VN', city: CITY, district: 'Quận 1' }, homeType: 'HOME' };
/**
 * The earlier job below names no addons, only a pet. The cleaning rows still expect this one, so
 * it has to come from the pet and from what the service offers.
 */
const addons = [{ name: 'PET', cost: 30_000 }];
const detailChildCare = { numberOfChildren: 1, detailChildren: [{ weight: 1, age: { type: 1, text: {} } }] };
/**
 * Shared by the earlier job, the options of the service and the expected booking, because an
 * office size has to be found among the options.
 */
const size = { area: 100, numberOfTaskers: 2 };
/**
 * Four Mondays, as `weekday: [1]` below says. All are past on 5 April, the day of the test, so
 * none can be booked again as it stands.
 */
const starts = ['04', '11', '18', '25'].map((day) => `2030-03-${day}T08:00:00+07:00`);

/** Of any job of before, and any plan. */
const before = {
  ...place,
  status: 'DONE',
  date: starts[0],
  schedule: starts,
  weekday: [1],
  month: 1,
  timezone: 'Asia/Ho_Chi_Minh',
  duration: 4,
  location: { lat: 10, lng: 106 },
  lat: 10,
  lng: 106,
  phone: '0912345678',
  countryCode: '+84',
  taskNote: 'Ring twice',
  pet: [{ name: 'CAT' }],
  isPremium: true,
  requirements: [{ type: 1 }, { type: 99 }],
  detailChildCare,
  detailOfficeCleaning: { ...size, duration: 3 },
};

// After the name come the choices that the booking must hold, then the fields that it must not
// have at all. The earlier job wants requirements 1 and 99, and the service knows 1 and 2, so just
// 1 is expected. CLEANING_SUBSCRIPTION offers no requirements here and must send none.
it.each<[ServiceName, object, string[]]>([
  ['CLEANING', { addons, isPremium: true, requirements: [{ type: 1 }] }, []],
  ['CLEANING_SUBSCRIPTION', { addons, isPremium: true }, ['requirements']],
  ['ELDERLY_CARE', {}, ['requirements', 'isPremium']],
  ['ELDERLY_CARE_SUBSCRIPTION', {}, ['requirements', 'isPremium']],
  ['PATIENT_CARE', {}, []],
  ['PATIENT_CARE_SUBSCRIPTION', {}, []],
  ['CHILD_CARE', { detailChildCare }, []],
  ['CHILD_CARE_SUBSCRIPTION', { detailChildCare }, []],
  ['OFFICE_CLEANING_SUBSCRIPTION', { detailOfficeCleaning: size, requirements: [{ type: 1 }] }, ['isPremium']],
])('%s, booked as it was before: what was priced is what is booked', async (name, choices, lacking) => {
  // These two stay real because the rebooking is awaited while the clock stands still.
  jest.useFakeTimers({ now: new Date('2030-04-05T08:50:00+07:00'), doNotFake: ['nextTick', 'setImmediate'] });
  saveSupportCityToGlobal([{ name: CITY, key: CITY, timezone: 'Asia/Ho_Chi_Minh' } as SupportCity]);
  setCountryCodeToGlobal('VN');
  const hours = [{ duration: 4, cost: 1 }];
  const service = {
    _id: name,
    name,
    city: [{ name: CITY, elderlyCareBaseCost: hours, younger6YearsBaseCost: hours }],
    requirements: name === 'CLEANING_SUBSCRIPTION' ? undefined : [{ type: 1, duration: 1 }, { type: 2 }],
    addons,
    premiumOptions: { applyForCities: [CITY] },
    detailService: { officeCleaning: { areas: [{ options: [{ ...size, duration: 3 }] }] } },
  };
  const store = createStore();
  store.dispatch(setSetting({ services: [service] } as unknown as Settings));
  store.dispatch(app.actions.updateUser({ _id: 'mai', name: 'Mai' } as User));
  const isPlan = name.endsWith('_SUBSCRIPTION');
  const old = { ...before, service };
  await store.dispatch(isPlan ? renewPlan(old as never) : bookAgain(old as never, 'Home'));

  const state = store.getState();
  // Without a price request the task is undefined, and the next line throws, which fails the test.
  const { task } = buildPriceRequest(state) ?? {};
  const { date, plan } = task as PriceTask & { plan?: PlanDetail };
  // Leaves out what the two requests needn't share in this form. The date is compared below as a
  // moment, and the fields of the plan are spread into the expectation by themselves.
  const priced = removeKeysInObject(task, ['payment', 'date', 'timezone', 'autoChooseTasker', 'plan']);
  const booked = isPlan ? buildPlanRequest(state) : buildBookingRequest(state)?.task;
  // Later spreads win: the plan over what was priced, the choices over both. The booking may hold
  // more fields than these.
  expect(booked).toMatchObject({ ...priced, ...plan, ...choices, pet: before.pet, taskNote: 'Ring twice' });
  // Compares moments, since the same one can be written with different offsets. A plan is held to
  // its first day.
  expect(Date.parse(isPlan ? (plan?.startDate ?? '') : (booked as BookingRequest).date)).toBe(Date.parse(date));
  // Looks at names, not values: a field that is there but undefined counts as sent.
  expect(Object.keys(booked ?? {}).filter((field) => lacking.includes(field))).toEqual([]);
});

const home = (city: string) => ({
  addressDetail: { address: `1 ${city}`, phone: '0900', taskPlace: { country: 'VN', city, district: '1' } },
});
const move: RelatedTask = {
  service: { name: 'HOME_MOVING' },
  oldHomeDetail: home('Huế'),
  newHomeDetail: home('Đà Nẵng'),
};

// Expected offers read "service at address". 5 Hội An is the address of the draft; after a move
// the addresses of the two homes take its place. In the third row cleaning the new home is already
// booked, so of three offers two are left.
it.each<[string, RelatedTask, string[]]>([
  [
    'after machines, the other appliances',
    { service: { name: 'INDUSTRIAL_CLEANING' }, servicesPosted: [{ name: 'WASHING_MACHINE' }] },
    ['WATER_HEATER at 5 Hội An', 'AIR_CONDITIONER_SERVICE at 5 Hội An'],
  ],
  ['after a move, both homes', move, ['CLEANING at 1 Huế', 'CLEANING at 1 Đà Nẵng', 'DEEP_CLEANING at 1 Đà Nẵng']],
  [
    'after a move, what is left of it',
    { ...move, servicesPosted: [{ name: 'CLEANING', relatedTaskOptions: { type: 'NEW_HOME' } }] },
    ['CLEANING at 1 Huế', 'DEEP_CLEANING at 1 Đà Nẵng'],
  ],
  ['after laundry, what goes with it and can be booked', { service: { name: 'LAUNDRY' } }, ['CLEANING at 5 Hội An']],
])('suggests %s', async (_, chain, expected) => {
  const followUps = (await loadService(chain.service?.name))?.followUps;
  const store = createStore();
  // Every service gets the same related ones. After laundry UPHOLSTERY must drop out, and the
  // other chains must not pick up either at the draft's address.
  const services = Object.values(SERVICES).map((name) => ({
    name,
    relatedServices: [{ name: 'CLEANING' }, { name: 'UPHOLSTERY' }],
  }));
  store.dispatch(setSetting({ services: services as Service[] } as Settings));
  store.dispatch(setAddress({ address: '5 Hội An' }));
  const offers = followUps && followUpsOf(store.getState(), followUps, chain);
  // Both sides are sorted, so the order of the offers is free, but a missing or doubled one fails.
  expect(offers?.map(({ service, options }) => `${service.name} at ${options.address?.address}`).sort()).toEqual(
    expected.sort(),
  );
});
