/*
 * Checks which places a booking can choose from, and what taking one over does to the rest of the
 * draft: the contact, the kind of home, the add-ons, the hours and the notice about a city that
 * offers less. Each test fills a store of its own through bookingOf, dispatches choosePlace or
 * takePlace and reads postTask back. The country, the service rows and the lists of cities are set
 * outside that store, so a new store does not reset them.
 */
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { setCitiesGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import type { Location, User } from '@/lib/records/account.ts';
import type { HomeType } from '@/lib/records/common.ts';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { Addon, Service } from '@/lib/records/services.ts';
import { createStore } from '@/state/store';
import { setAddons, setAddress, setDateOptions, setDateTime, setHomeNumber, setHomeType, setService } from './booking';
import { choosePlace, placesToChoose, takePlace } from './bookingPlace';
import { putServices } from './testing';

/**
 * The overrides are spread last, so a case spells out only what differs from an unnamed place in
 * Hồ Chí Minh, Vietnam.
 */
const place = (address: string, more: Partial<Location> = {}) =>
  ({ address, city: 'Hồ Chí Minh', isoCode: 'VN', ...more }) as Location;
/**
 * The place in TH is never expected in the lists below, because the app is set to VN. The ward is
 * found only through the row of PATIENT_CARE, which brings its own list.
 */
const mai = {
  name: 'Mai',
  phone: '0912345678',
  countryCode: '+84',
  isoCode: 'VN',
  locations: [place('home'), place('abroad', { isoCode: 'TH' })],
  hospitalLocations: [place('ward 3')],
} as User;

beforeAll(() => setCountryCodeToGlobal('VN'));
const order = { describeJob: () => null, price: null, booking: null };
beforeAll(() =>
  putServices({
    CLEANING: {},
    PATIENT_CARE: { address: { places: (user) => user?.hospitalLocations ?? [] } },
    // Dryers are done in one city only.
    WASHING_MACHINE: {
      order,
      step4: {
        reportLabel: '',
        // The choices are counted by splitting the value at the comma: two in Hà Nội, one anywhere
        // else. Leaving Hà Nội therefore shortens the job.
        facts: ({ postTask }) => [
          { label: 'Machines', value: postTask.address?.city === 'Hà Nội' ? 'Washer, Dryer' : 'Washer' },
        ],
      },
    },
  }),
);

function bookingOf(name: string, user: Partial<User> | null = mai) {
  const store = createStore();
  store.dispatch({ type: 'app/updateUser', payload: user });
  store.dispatch(setService({ _id: name, name } as Service));
  // Neither this address nor its city is among the saved places, so the draft's own place can be
  // told apart, and a default place is always a change of city.
  store.dispatch(setAddress({ address: 'of the draft', city: 'Hà Nội' }));
  store.dispatch(setHomeType('APARTMENT'));
  store.dispatch(setHomeNumber('12A'));
  return store;
}

// The draft's place is added at the end, unless a saved one has the same address, as in the second
// row. A service with its own list gets exactly that list, even when it is empty.
it.each([
  ['CLEANING', mai, ['home', 'of the draft']],
  ['CLEANING', { ...mai, locations: [place('home'), place('of the draft')] }, ['home', 'of the draft']],
  ['PATIENT_CARE', mai, ['ward 3']],
  ['PATIENT_CARE', { ...mai, hospitalLocations: [] }, []],
  ['CLEANING', { ...mai, locations: [] }, ['of the draft']],
  // The country of the app counts, wherever the account comes from.
  ['CLEANING', { ...mai, isoCode: 'TH' } as User, ['home', 'of the draft']],
  ['CLEANING', null, ['of the draft']],
])('%s can be done at the places of its list, and at the one that is there', (name, user, addresses) => {
  const { postTask } = bookingOf(name, user).getState();
  expect(placesToChoose(user, postTask).map(({ address }) => address)).toEqual(addresses);
});

it('takes a place over with whoever is met there; a city that is closed stays out', () => {
  const city = (name: string, status: string) => ({ name, key: name, status }) as unknown as SupportCity;
  setCitiesGlobal([city('Hồ Chí Minh', 'ACTIVE'), city('Cần Thơ', 'LOCKED')]);
  const store = bookingOf('CLEANING');
  const draft = () => store.getState().postTask;
  // The long spelling of the city has to come out as the short one, which is the name in the list
  // of cities.
  const home = place('home', { homeType: 'HOME', description: '7', city: 'Thành phố Hồ Chí Minh' });
  const dad = { contact: 'Dad', phoneNumber: '0987654321', countryCode: '+84' };

  // The refusal comes before anything is dispatched, so the address of the draft is still there
  // afterwards.
  expect(store.dispatch(choosePlace(place('closed', { city: 'Cần Thơ' })))).toBe(false);
  expect(draft().address?.address).toBe('of the draft');
  expect(store.dispatch(choosePlace(home))).toBe(true);
  expect(draft()).toMatchObject({
    address: {
      address: 'home',
      city: 'Hồ Chí Minh',
      contact: 'Mai',
      phoneNumber: '0912345678',
      isAddressMaybeWrong: false,
    },
    homeType: 'HOME',
    homeNumber: '7',
  });
  // This place names neither a kind of home nor a number, so both become empty instead of staying
  // HOME and 7 from the place before.
  store.dispatch(choosePlace(place('at Dad’s', dad)));
  expect(draft()).toMatchObject({ address: dad, homeType: '', homeNumber: '' });
});

it('leaves the fee of an apartment behind, and keeps the hour where the clocks differ', () => {
  const city = (name: string, timezone: string) => ({ name, key: name, timezone }) as SupportCity;
  saveSupportCityToGlobal([city('Jakarta', 'Asia/Jakarta'), city('Bali', 'Asia/Makassar')]);
  const store = bookingOf('AIR_CONDITIONER');
  const [apartment, pet] = [{ name: 'APARTMENT' }, { name: 'PET' }] as Addon[];
  const move = (address: string, to: string, homeType: HomeType) => {
    store.dispatch(takePlace(place(address, { city: to, homeType })));
    const { addons, date, dateOptions } = store.getState().postTask;
    return [addons, date, dateOptions[0]?.date];
  };
  // The add-ons are set only after this first move. Set earlier, the apartment fee would already
  // be lost here, since the address changes.
  move('flat', 'Jakarta', 'APARTMENT');
  store.dispatch(setAddons([apartment, pet] as Addon[]));
  const start = '2030-03-04T14:00:00+07:00';
  store.dispatch(setDateTime(start));
  store.dispatch(setDateOptions([{ date: start }]));
  // With the same address, kind of home and city, nothing may change, not even the fee.
  expect(move('flat', 'Jakarta', 'APARTMENT')).toEqual([[apartment, pet], start, start]);
  const there = '2030-03-04T14:00:00+08:00';
  // Only the apartment add-on goes. 14:00 at +07:00 becomes 14:00 at +08:00, which is an hour
  // earlier in absolute time.
  expect(move('house', 'Bali', 'HOME')).toEqual([[pet], there, there]);
});

it('says where a new city lacks some of what was chosen', () => {
  void leaveDialogs();
  const store = bookingOf('WASHING_MACHINE');
  store.dispatch(takePlace(place('in the same city', { city: 'Hà Nội' })));
  expect(readDialog()).toEqual([]);
  // The default city is Hồ Chí Minh, so the count falls from two to one and the customer is told.
  store.dispatch(takePlace(place('new')));
  expect(readDialog()[0]).toContain('isn’t offered in');
});
