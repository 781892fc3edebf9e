/*
 * Checks the rules of a move draft through a real store: when it is complete, which ways in count,
 * when cleanings begin and what is forgotten by a change. The tests share a small made-up service
 * with three cities, and each builds its own store with draft(), where the old home has a kind but
 * no size yet. Results are mostly read through describeMove, as the booking would get them, and
 * from the raw slice where the two differ on purpose.
 */
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { User } from '@/lib/records/account.ts';
import type { Settings, SupportCity } from '@/lib/records/foundation.ts';
import type { MovingAreaClass, Service } from '@/lib/records/services.ts';
import { app, setSetting } from '@/state/app/app';
import { setDateTime, setDuration, setService } from '@/state/booking/booking';
import { buildPriceRequest } from '@/state/booking/jobRequest';
import { putServices } from '@/state/booking/testing';
import { createStore } from '@/state/store';
import row from './service';
import {
  changeFurniture,
  changeHome,
  changeWay,
  chooseArea,
  chooseHome,
  chooseKind,
  cleaningStart,
  describeMove,
  homeOf,
  leaveHome,
  openStep,
  postTaskHomeMoving,
  setCleaning,
  stayInBuilding,
} from './slice';

const named = (name: string) => ({ name, text: { en: name } }) as never;
/**
 * The waits differ, 2 hours for the old home and 3 for the new one, so that a mix-up of the homes
 * would show in the dates.
 */
const area = {
  ...(named('small') as object),
  oldHomeCleaning: { serviceName: 'CLEANING', bookTaskAfterHours: 2 },
  newHomeCleaning: { serviceName: 'DEEP_CLEANING', bookTaskAfterHours: 3 },
} as MovingAreaClass;
const kind = (name: string, ...options: string[]) => ({ ...(named(name) as object), options, type: [area] });
/**
 * Flat and house have only the stairs in common. The test that changes the kind of home relies on
 * this.
 */
const flat = kind('APARTMENT', 'elevatorTransport', 'stairsTransport');
const house = kind('HOME', 'stairsTransport', 'byroad');
const city = (name: string) => ({
  name,
  homeType: [flat, house],
  options: ['elevatorTransport', 'stairsTransport', 'byroad'].map(named),
  furniture: { text: { en: '' }, type: [] },
});
/**
 * Vinh has prices below but is missing from the cities that are served.
 */
const moving = {
  _id: 'moving',
  name: 'HOME_MOVING',
  city: ['Hà Nội', 'Bali'],
  detailService: { homeMoving: { city: [city('Hà Nội'), city('Bali'), city('Vinh')] } },
} as unknown as Service;

// Time zones are looked up by city in global data, which has to be there before any date is worked
// out. Bali is one hour ahead of the other two.
beforeAll(() => {
  setCountryCodeToGlobal('VN');
  saveSupportCityToGlobal(
    [
      ['Hà Nội', 'Asia/Ho_Chi_Minh'],
      ['Bali', 'Asia/Makassar'],
      ['Vinh', 'Asia/Ho_Chi_Minh'],
    ].map(([name, timezone]) => ({ name, key: name, timezone, status: 'ACTIVE' }) as SupportCity),
  );
});

const place = (name: string) => ({ address: `1 ${name}`, city: name, country: 'VN', district: '1', lat: 1, lng: 2 });

/**
 * The order matters. The service comes before the homes, because their offers are read from it,
 * and the date comes after the old home, because choosing that one proposes a start of its own.
 */
async function draft() {
  await putServices({ HOME_MOVING: row });
  const store = createStore();
  const limits = { postingLimits: { from: '08:00:00', to: '18:00:00' } };
  const services = ['CLEANING', 'DEEP_CLEANING'].map((name) => ({ name, ...limits }));
  store.dispatch(setSetting({ services } as unknown as Settings));
  store.dispatch(setService(moving));
  store.dispatch(chooseHome('old', place('Hà Nội')));
  store.dispatch(setDateTime('2030-03-04T10:00:00+07:00'));
  store.dispatch(chooseKind('old', flat as never));
  // Who books may sign in late.
  store.dispatch(app.actions.updateUser({ _id: 'mai', name: 'Mai', phone: '0912345678' } as User));
  // Reads the store anew at each call, so a test can ask again after every change.
  const move = () => describeMove(store.getState())?.detailHomeMoving;
  return { store, move, dispatch: store.dispatch };
}

test('a move needs the size of the old home and the kind of the new one; its price is asked as it is booked', async () => {
  const { store, move, dispatch } = await draft();
  dispatch(chooseHome('new', place('Bali')));
  dispatch(chooseKind('new', house as never));
  // Both kinds are known, but the old home still lacks its size.
  expect(move()).toBeUndefined();
  dispatch(chooseArea('old', area));
  // The places were chosen without a contact; name and phone are filled in from the user as the
  // move is described.
  const addressDetail = { contactName: 'Mai', phone: '0912345678' };
  expect(move()).toMatchObject({
    oldHomeDetail: { homeType: { name: 'APARTMENT' }, addressDetail },
    newHomeDetail: { addressDetail },
    isInBuilding: false,
  });

  // The size of the old home is already said, so this cleaning counts at once.
  dispatch(setCleaning('old', true));
  expect(move()?.oldHomeDetail?.isCleaningRequired).toBe(true);
  expect(buildPriceRequest(store.getState())?.task.detailHomeMoving).toEqual(move());
});

test('nobody moves to a city that has prices but is no longer served', async () => {
  const { move, dispatch } = await draft();
  dispatch(chooseArea('old', area));
  // homeOf makes an offer only in a city that the service itself lists, whatever prices there are,
  // and without an offer no kind is found and the move stays incomplete.
  dispatch(chooseHome('new', place('Vinh')));
  dispatch(chooseKind('new', house as never));
  expect(move()).toBeUndefined();
});

test('within one building only the new home has stairs, and what was said of the old ones comes back', async () => {
  const { store, move, dispatch } = await draft();
  dispatch(chooseArea('old', area));
  dispatch(changeWay('old', 'stairsTransport', named('stairsTransport')));
  dispatch(stayInBuilding());
  dispatch(changeWay('new', 'stairsTransport', named('stairsTransport')));
  expect(move()).toMatchObject({
    isInBuilding: true,
    newHomeDetail: { addressDetail: { address: '1 Hà Nội' }, options: [{ name: 'stairsTransport' }] },
  });
  // The stairs are only filtered out of the description. The slice still holds them, which is what
  // lets them come back further down.
  expect(move()?.oldHomeDetail?.options).toBeUndefined();

  // Leaving the new home also ends the stay in one building, so the filter on the old home's ways
  // is lifted.
  dispatch(leaveHome('new'));
  dispatch(chooseHome('new', place('Bali')));
  dispatch(chooseKind('new', flat as never));
  expect(move()).toMatchObject({ isInBuilding: false, oldHomeDetail: { options: [{ name: 'stairsTransport' }] } });

  // Moves both the current and the furthest step to 3, so that the reset below has something to
  // undo.
  dispatch(openStep(3));
  dispatch(leaveHome('old'));
  expect(postTaskHomeMoving.read(store.getState())).toMatchObject({ currentStep: 1, passStep: 1, newHomeDetail: null });
});

test('a cleaning counts once all of it is said, and begins when the movers are through', async () => {
  const { store, move, dispatch } = await draft();
  dispatch(chooseArea('old', area));
  dispatch(chooseHome('new', place('Bali')));
  dispatch(chooseKind('new', house as never));
  dispatch(setCleaning('old', true));
  dispatch(setCleaning('new', true));
  const dates = () => [move()?.oldHomeDetail?.date, move()?.newHomeDetail?.date];
  // 10:00 plus 2 hours is 12:00. The new home has no size yet, so its cleaning has no date.
  expect(dates()).toEqual(['2030-03-04T12:00:00+07:00', undefined]);
  // 10:00 plus 3 hours is 13:00 in Hà Nội, which Bali's clock shows as 14:00.
  dispatch(chooseArea('new', area));
  // In Bali it is an hour later.
  expect(dates()).toEqual(['2030-03-04T12:00:00+07:00', '2030-03-04T14:00:00+08:00']);
  // The longer of wait and duration counts: 4 hours beat both 2 and 3, and the two cleanings now
  // begin at the same instant.
  dispatch(setDuration(4));
  expect(dates()).toEqual(['2030-03-04T14:00:00+07:00', '2030-03-04T15:00:00+08:00']);
  // At 5 PM, it would end after the service closes.
  dispatch(setDuration(7));
  // 10:00 plus 7 hours is 17:00. The service closes at 18:00 and the shortest cleaning takes 2
  // hours, so 16:00 is the last start and both go to 8:00 the next day.
  expect(dates()).toEqual(['2030-03-05T08:00:00+07:00', '2030-03-05T08:00:00+08:00']);
  dispatch(setDuration(4));

  // The day that the customer chose stays, unless the move comes later.
  dispatch(changeHome('new', { date: '2030-03-09T09:00:00+08:00' }));
  // The movers are through at 19:00, too late for the old home, which goes to the next morning.
  // The date chosen for the new home lies days later and stays.
  dispatch(setDateTime('2030-03-05T15:00:00+07:00'));
  // This size isn't among those of the kind, so its place in the list counts as the smallest; the
  // chosen date is untouched.
  dispatch(chooseArea('new', { ...area, name: 'large' }));
  expect(dates()).toEqual(['2030-03-06T08:00:00+07:00', '2030-03-09T09:00:00+08:00']);
  // Now the move ends after the chosen day, so the first free hour takes its place: 8:00 plus 4
  // hours.
  dispatch(setDateTime('2030-03-11T08:00:00+07:00'));
  expect(dates()).toEqual(['2030-03-11T12:00:00+07:00', '2030-03-11T13:00:00+08:00']);
  // The wish itself is not overwritten, only passed over, and would count again if the move came
  // earlier.
  expect(homeOf(store.getState(), 'new').detail?.date).toBe('2030-03-09T09:00:00+08:00');
  dispatch(setCleaning('new', false));
  // The key has to be absent altogether, not merely false. The size goes as well, since at the new
  // home it is asked only for the cleaning.
  expect(move()?.newHomeDetail).not.toHaveProperty('isCleaningRequired');
  expect(move()?.newHomeDetail?.homeType).not.toHaveProperty('type');
});

test('another kind of home keeps all but the size', async () => {
  const { store, move, dispatch } = await draft();
  dispatch(chooseArea('old', area));
  dispatch(chooseHome('new', place('Bali')));
  dispatch(chooseKind('new', house as never));
  dispatch(changeWay('new', 'stairsTransport', named('stairsTransport')));
  dispatch(changeWay('new', 'byroad', named('byroad')));
  // Has to come before size, date and note: setCleaning clears all three at the new home.
  dispatch(setCleaning('new', true));
  dispatch(chooseArea('new', area));
  dispatch(changeHome('new', { date: '2030-03-09T09:00:00+08:00', taskNote: 'Mind the floor' }));
  const before = move()?.newHomeDetail;
  dispatch(chooseKind('new', flat as never));
  expect(homeOf(store.getState(), 'new').detail?.homeType).not.toHaveProperty('type');
  dispatch(chooseArea('new', area));
  // Once the size is chosen again, date and note are as before. The byroad is gone from the
  // description because a flat doesn't offer it.
  expect(move()?.newHomeDetail).toEqual({
    ...before,
    homeType: { ...before?.homeType, ...(named('APARTMENT') as object) },
    options: [named('stairsTransport')],
  });
});

// The movers are through at 15:00 plus 2 hours, so 17:00 is the earliest start. The second wish
// lies before that and is lifted to it; the third is past 18:00 and goes to the next opening.
test.each([
  ['as wanted', '2030-03-05T09:30:00+07:00', '2030-03-05T09:30:00+07:00'],
  ['not before the movers are through', '2030-03-04T08:00:00+07:00', '2030-03-04T17:00:00+07:00'],
  ['not in the night', '2030-03-05T20:00:00+07:00', '2030-03-06T08:00:00+07:00'],
])('a cleaning begins %s', (_, wanted, expected) => {
  // Given straight to cleaningStart, these are limits for the start itself; no length of the
  // cleaning is taken off.
  const limits = { from: '08:00:00', to: '18:00:00' };
  const hours = { moving: '2030-03-04T15:00:00+07:00', after: 2, limits, timezone: 'Asia/Ho_Chi_Minh' };
  expect(cleaningStart(hours, wanted)).toBe(expected);
});

test('with fewer pieces than are to be installed, nothing is', async () => {
  const { store, dispatch } = await draft();
  // Two pieces to install, the number that the quantities of the group are measured against.
  const items = [{ ...(named('tank') as object), quantity: 2 }];
  const group = { ...(named('electronic') as object), options: [{ ...(named('heater') as object), options: items }] };
  const chosen = () => postTaskHomeMoving.read(store.getState()).furniture.map(({ options }) => options?.length);
  dispatch(changeFurniture({ ...group, quantity: 2 } as never));
  // As many pieces as are to be installed is still enough.
  expect(chosen()).toEqual([1]);
  dispatch(changeFurniture({ ...group, quantity: 1 } as never));
  // One piece can't hold two installations: the group stays and its options are dropped.
  expect(chosen()).toEqual([undefined]);
  dispatch(changeFurniture({ ...group, quantity: 0 } as never));
  // A quantity of 0 takes the whole group out of the list.
  expect(chosen()).toEqual([]);
});
