/*
 * Drives the address screens through real navigation and the real store, with only the backend
 * call and the map replaced. A typical test opens a screen, picks `found` on the map, presses the
 * save button, then checks the requests collected by `sent`, the notice and the screen that is
 * left on top. The store and the globals outlive a test, so `beforeEach` sets them anew. Timers
 * are fake: nothing that waits on one moves on until `wait` advances the clock.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Pressable, Text } from 'react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen, go, goBack } from '@/lib/navigation';
import type { Location, User } from '@/lib/records/account.ts';
import type { Service } from '@/lib/records/services.ts';
import { app, setIsoCode } from '@/state/app/app';
import { setAddress, setService } from '@/state/booking/booking';
import { store } from '@/state/store';
import AddNewLocation from './AddNewLocation';
import AddNewLocationHospital from './AddNewLocationHospital';
import EditLocation from './EditLocation';

// Only `fetchAPI` is replaced. `answered` and `failed` stay real, so the tests build results in
// the shape the code expects.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

/**
 * The saved address. Its contact and phone equal those of `mai`, so filling blanks from the
 * customer produces no difference by itself.
 */
const home: Location = {
  _id: 'home',
  isoCode: 'VN',
  address: '27 Trần Quang Diệu, Quận 3',
  shortAddress: '27 Trần Quang Diệu',
  description: '27',
  lat: 10.78,
  lng: 106.67,
  country: 'VN',
  city: 'Hồ Chí Minh',
  district: 'Quận 3',
  contact: 'Mai',
  phoneNumber: '0912345678',
  countryCode: '+84',
};
/**
 * What the map gives back. It has no contact or phone, so these must come from the form or the
 * customer.
 */
const found = {
  address: '1 Lê Lợi, Quận 1',
  shortAddress: '1 Lê Lợi',
  description: '1',
  lat: 10.77,
  lng: 106.7,
  country: 'VN',
  city: 'Hồ Chí Minh',
  district: 'Quận 1',
};
const mai = { _id: 'mai', name: 'Mai', phone: '0912345678', countryCode: '+84', isoCode: 'VN', locations: [home] };

/**
 * Plays the map with a single button. The callback runs before `goBack`, so the form already has
 * the place when it comes into view again.
 */
const Map = ({
  route,
  navigation,
}: {
  route: { params: { callback(place: object): void } };
  navigation: { goBack(): void };
}) => {
  const choose = () => {
    route.params.callback(found);
    navigation.goBack();
  };
  return <Pressable role="button" aria-label="Choose here" onPress={choose} />;
};

/**
 * The keys are the route names that `go` and `currentScreen` work with. `Home` is the place to
 * land on once a form has closed.
 */
const screens = { Home: () => <Text>Home</Text>, AddNewLocation, AddNewLocationHospital, EditLocation, Map };

/**
 * Takes seconds: `wait(6)` advances the clock by 6000 ms. The async variant also lets promises
 * settle between timers, and `act` applies the state changes that follow.
 */
const wait = (seconds: number) => act(async () => void (await jest.advanceTimersByTimeAsync(seconds * 1000)));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Pairs the last part of each path with its body, so a call ending in `/update-location` reads as
 * `['update-location', body]`. Reads of the user are dropped, because the tests compare the whole
 * list of requests.
 */
const sent = () =>
  jest
    .mocked(fetchAPI)
    .mock.calls.map(([path = '', body]) => [path.split('/').at(-1), body] as const)
    .filter(([end]) => end !== 'get-user');

/**
 * Looked up at the time of each call, so a test can replace it after `beforeEach` has installed
 * the mock.
 */
let answer: ApiResult;

beforeEach(() => {
  jest.useFakeTimers();
  answer = { status: 'success', isSuccess: true, data: {} };
  // The reset also clears the recorded calls, without which `sent` would include those of earlier
  // tests. A read of the user takes over the outcome in `answer` and changes only the data, so a
  // failing `answer` fails that read too.
  jest
    .mocked(fetchAPI)
    .mockReset()
    .mockImplementation(
      async (path = '') =>
        (path.endsWith('get-user') ? { ...answer, data: { ...mai, status: 'ACTIVE' } } : answer) as ApiResult<never>,
    );
  setCountryCodeToGlobal('VN');
  saveUserInfoToGlobal({ userId: 'mai' });
  store.dispatch(setIsoCode('VN'));
  store.dispatch(app.actions.updateUser(mai as unknown as User));
  // With no service chosen a test starts from the ordinary calls; those about a service set their
  // own.
  store.dispatch(setService(null));
});
afterEach(() => jest.useRealTimers());

/**
 * Mounts the screens, then navigates, then waits a second. Opening a new address ends on the map,
 * since the form asks for a place by itself.
 */
async function open(name: string, params?: object) {
  await renderScreens(screens);
  await act(async () => go(name as never, params as never));
  await wait(1);
}

describe('a new address', () => {
  it.each([
    [null, 'AddNewLocation', 'add-location'],
    ['HOME_MOVING', 'AddNewLocation', 'add-location-home-moving'],
    ['PATIENT_CARE', 'AddNewLocation', 'add-location-hospital'],
    [null, 'AddNewLocationHospital', 'add-location-hospital'],
  ])('while %s is booked goes from %s to %s, with the customer to be met there', async (service, route, operation) => {
    // The service has to be set before the screen opens. The last row books nothing and still
    // expects the hospital call, which therefore comes from the route.
    store.dispatch(setService(service ? ({ name: service } as Service) : null));
    await open(route);
    await press('Choose here');
    await wait(1);
    // The spaces around the text are deliberate: the request must hold "12A".
    await fireEvent.changeText(screen.getByTestId('addressDetail'), ' 12A ');
    await press('Save address');
    await wait(1);
    const own = { contact: 'Mai', phoneNumber: '0912345678', countryCode: '+84' };
    // The outer array allows exactly one request. `description` comes after the spread of `found`
    // and so replaces its "1".
    expect(sent()).toEqual([[operation, expect.objectContaining({ ...found, ...own, description: '12A' })]]);
    expect(screen.getByText('Address saved')).toBeTruthy();
    expect(currentScreen()?.name).toBe('Home');
  });

  it('from the profile may lie where the service that was looked at last does not go', async () => {
    // A leftover service must not limit the map when the address is for the profile; `unlimited`
    // in the map's params shows that it does not.
    store.dispatch(setService({ name: 'IRONING' } as Service));
    await open('AddNewLocation', { isForProfile: true });
    expect(currentScreen()).toMatchObject({ name: 'Map', params: { unlimited: true } });
  });

  it('gets the leading zero of its phone and goes to whoever asked for it', async () => {
    const onAddAddressSuccess = jest.fn();
    await open('AddNewLocation', { onAddAddressSuccess });
    await press('Choose here');
    await wait(1);
    // Nine digits without the leading zero; the saved number is expected to have ten.
    await fireEvent.changeText(screen.getByTestId('contactPhone'), '987654321');
    await press('Save address');
    await wait(1);
    expect(onAddAddressSuccess).toHaveBeenCalledWith(expect.objectContaining({ phoneNumber: '0987654321' }));
    expect(screen.queryByText('Address saved')).toBeNull();
  });

  it('whose answer was lost is there once', async () => {
    const places: object[] = [];
    // The backend stores the place but reports a network failure. The next read of the user lists
    // it, which is how the app can tell that it was saved after all.
    jest.mocked(fetchAPI).mockImplementation(async (path = '', body) => {
      if (path.endsWith('get-user')) return answered({ ...mai, locations: [...places] }) as never;
      places.push(body as object);
      return failed({ code: 'NETWORK_REQUEST_FAILED' }) as never;
    });
    await open('AddNewLocation');
    await press('Choose here');
    await wait(1);
    await press('Save address');
    await wait(1);
    expect(screen.getByText('Address saved')).toBeTruthy();
    // A second entry would mean that the request was repeated although the first had arrived.
    expect(places).toHaveLength(1);
  });

  it('that is refused stays in the form', async () => {
    answer = failed({ code: 500 });
    await open('AddNewLocation');
    await press('Choose here');
    await wait(1);
    await press('Save address');
    await wait(6);
    expect(screen.getByText(/Try again in a moment/)).toBeTruthy();
    expect(currentScreen()?.name).toBe('AddNewLocation');
  });

  it('ends where it began when the map is left without a place', async () => {
    await open('AddNewLocation');
    // Leaves the map without calling its callback. Ending on `Home` shows that the empty form has
    // closed as well.
    await act(async () => goBack());
    await wait(1);
    expect(currentScreen()?.name).toBe('Home');
  });
});

describe('a saved address', () => {
  it('sends only what has changed', async () => {
    await open('EditLocation', { location: home });
    await fireEvent.changeText(screen.getByTestId('contactName'), 'Lan');
    await press('Save address');
    await wait(1);
    // The body holds the id and the one edited field; an untouched field in it would fail the
    // comparison.
    expect(sent()).toEqual([['update-location', { locationId: 'home', contact: 'Lan' }]]);
    expect(screen.getByText('Address changed')).toBeTruthy();
  });

  it('whose phone number is emptied gets the customer’s own, as the field shows', async () => {
    // The stored number must differ from the customer's own. With `home` as it is, filling the
    // blank would restore the same number and nothing would be sent.
    await open('EditLocation', { location: { ...home, phoneNumber: '0987654321' } });
    await fireEvent.changeText(screen.getByTestId('contactPhone'), '');
    await press('Save address');
    await wait(1);
    expect(sent()).toEqual([['update-location', { locationId: 'home', phoneNumber: '0912345678' }]]);
  });

  it('is deleted after a yes', async () => {
    // Deleting chooses its call by the booked service, so a move leads to the operation of its
    // own.
    store.dispatch(setService({ name: 'HOME_MOVING' } as Service));
    await open('EditLocation', { location: home });
    await press('Delete');
    // The first press only raises the question. The second one answers it, and only then may a
    // request go out.
    expect(sent()).toEqual([]);
    await press('Delete');
    await wait(2);
    expect(sent()).toEqual([['delete-location-home-moving', { locationId: 'home' }]]);
    expect(currentScreen()?.name).toBe('Home');
  });

  it('of a guest is that of the booking, and stays on the phone', async () => {
    // Only the global id is cleared, while the store still holds `mai`: it is the global that
    // makes the customer a guest.
    saveUserInfoToGlobal({});
    store.dispatch(setAddress(home));
    await open('EditLocation', { location: home });
    expect(screen.queryByRole('button', { name: 'Delete' })).toBeNull();
    await fireEvent.changeText(screen.getByTestId('addressDetail'), '29');
    await press('Save address');
    await wait(1);
    // Apart from the description the address equals `home`, as a guest's place is stored without
    // being completed from the customer's details.
    expect(store.getState().postTask.address).toEqual({ ...home, description: '29' });
    expect(sent()).toEqual([]);
  });
});
