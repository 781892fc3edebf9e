/*
 * Checks where the start button of an introduction leads and what it leaves in the booking, for
 * customers with and without saved places. Navigation is spied on, so no screen opens; the tests
 * read the route and its parameters from the recorded call. Each run gets its own store, filled
 * with a customer in VN and, if wanted, with the address of an earlier booking. The services and
 * routes are registered once, before any test runs, from the same table that the screens use.
 */
import * as navigation from '@/lib/navigation';
import type { Location, User } from '@/lib/records/account.ts';
import { setAddress, setHomeNumber, setHomeType } from '@/state/booking/booking';
import { routeAfterAddress } from '@/state/booking/bookingPlace';
import { registerServices } from '@/state/booking/serviceDefinitions';
import { createStore } from '@/state/store';
import type { IntroRoute } from './feature';
import { startService } from './startService';
import { INTROS } from './table';

/**
 * An empty component is enough, as the routes need to be known but are not rendered.
 */
const load = async () => ({ default: () => null });
const services = Object.values(INTROS).map(({ service }) => service);
/**
 * Several services may share the route after the address; such duplicates collapse when the object
 * is built from the pairs.
 */
const routes = ['ChooseAddress', 'Map', ...services.map(routeAfterAddress), 'PostTaskStep2'];
navigation.registerScreens(Object.fromEntries(routes.map((name) => [name, load])));
/**
 * The first move out of an introduction is expected through `replaceWith`; `go` is expected once
 * the customer goes on from the map.
 */
const replaceWith = jest.spyOn(navigation, 'replaceWith').mockImplementation(() => {});
const go = jest.spyOn(navigation, 'go').mockImplementation(() => {});
registerServices(services.map((name) => ({ name, describeJob: () => null, price: null, booking: null })));

/**
 * A complete place in VN with the house number '12' as its description; `more` is spread last and
 * so overrides any of it.
 */
const place = (address: string, more: Partial<Location> = {}) =>
  ({ address, isoCode: 'VN', homeType: 'HOME', description: '12', ...more }) as Location;
const told = { entryPoint: 'ServiceIntroduction' };

/**
 * Dispatches the start and reads the recorded navigation right after it, without awaiting, so the
 * thunk has to navigate synchronously. `draft` is the state of the booking after the start.
 */
function start(route: IntroRoute, locations: Location[], isDraftFilled = false) {
  const store = createStore();
  store.dispatch({ type: 'APP_UPDATE_USER', payload: { isoCode: 'VN', locations } as Partial<User> });
  if (isDraftFilled) {
    store.dispatch(setAddress({ address: 'of the last booking' }));
    store.dispatch(setHomeType('HOME'));
    store.dispatch(setHomeNumber('7'));
  }
  store.dispatch(startService(INTROS[route]));
  const [name, params] = (replaceWith.mock.lastCall ?? []) as [string?, object?];
  return { name, params, store, draft: store.getState().postTask };
}

/**
 * The default place, but in another country than the customer's. It must be passed over in spite
 * of `isDefault`.
 */
const abroad = place('abroad', { isoCode: 'TH', isDefault: true });

// The columns are route, saved places, expected screen, its parameters and the address in the
// draft. Elderly care has `usesDefaultPlace` and so lands on PostTaskStep2 with 'first' already
// taken, whereas ironing with the same kind of places stops at ChooseAddress. Patient care opens
// ChooseAddress even with no place at all, and then the draft has no address.
it.each<[IntroRoute, Location[], string, object | undefined, string | undefined]>([
  ['IntroIroningService', [place('first'), place('second')], 'ChooseAddress', told, 'first'],
  ['IntroIroningService', [place('first'), place('home', { isDefault: true })], 'ChooseAddress', told, 'home'],
  ['IntroCleaningService', [abroad, place('here')], 'ChooseAddress', undefined, 'here'],
  ['IntroElderlyCareService', [place('first')], 'PostTaskStep2', undefined, 'first'],
  ['IntroPatientCareService', [], 'ChooseAddress', told, undefined],
])('%s with the places %j opens %s', (route, places, name, params, address) => {
  const started = start(route, places);
  expect(started).toMatchObject({ name });
  expect(started.params).toEqual(params);
  expect(started.draft.address?.address).toBe(address);
});

it('asks for a place on the map where none is in the customer’s country, and takes it over', () => {
  const { name, params, store } = start('IntroOfficeCleaning', [abroad]);
  expect(name).toBe('Map');
  const { next, callback } = params as NonNullable<navigation.RouteParams['Map']>;
  // Going on from the map leads to the screen that office cleaning has after the address, again
  // with the introduction as entry point.
  next?.();
  expect(go).toHaveBeenLastCalledWith('OfficeCleaningChooseWorkingTime', told);
  // The place returns with `isAddressMaybeWrong` undefined and must be stored as `false`; its
  // description '12' becomes the house number.
  callback?.(place('from the map', { isAddressMaybeWrong: undefined }));
  expect(store.getState().postTask).toMatchObject({
    address: { address: 'from the map', isAddressMaybeWrong: false },
    homeType: 'HOME',
    homeNumber: '12',
  });
});

it('takes the place of the last booking for a disinfection only, and introduces that once', () => {
  // The same filled draft sends the water heater to the map, so the old address is not reused
  // there.
  expect(start('IntroWaterHeader', [], true).name).toBe('Map');
  const { name, draft, store } = start('IntroDisinfection', [], true);
  expect(name).toBe('ChooseAddress');
  expect(draft).toMatchObject({ address: { address: 'of the last booking' }, homeNumber: '7' });
  // Read after the start, this shows that starting also marks the introduction as seen.
  expect(store.getState().app.isFirstOpenDisinfection).toBe(false);
});
