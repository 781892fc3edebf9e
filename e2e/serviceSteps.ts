import type { Walk } from './harness.ts';
import { enter, home, signIn } from './steps.ts';

const PASSWORD = 'Minh1234';
const SERVICES = ['DEEP_CLEANING', 'AIR_CONDITIONER_SERVICE', 'HOME_COOKING', 'LAUNDRY'];

export const saigon = { ...home, homeType: 'APARTMENT' };
export const bangkok = {
  ...saigon,
  isoCode: 'TH',
  address: '88 Sukhumvit 24, Khlong Toei, Bangkok',
  shortAddress: '88 Sukhumvit 24',
  lat: 13.7289,
  lng: 100.566,
  country: 'TH',
  city: 'Bangkok',
  district: 'Khlong Toei',
};

/** A customer with one home, who has these services among the first on the home tab. */
export async function begin(walk: Walk, phone: string, home: typeof saigon, wallet = 0): Promise<void> {
  const { isoCode } = home;
  const customer = {
    isoCode,
    phone,
    password: PASSWORD,
    locations: [home],
    hospitalLocations: [{ ...home, _id: 'ward' }],
    favouriteServices: SERVICES,
    wallet,
  };
  await walk.control.send('world', { live: false });
  await walk.control.send('customers', customer);
  await walk.control.send('answers', { path: 'get-promotion-payment-method', status: 200, body: [], times: 0 });
  await enter(walk, isoCode);
  await signIn(walk, phone, PASSWORD);
}

/** Where guests stay, at the first address, from the list of such places and back. */
export async function addPlace({ tap, fill }: Walk, name: string, contact?: string): Promise<void> {
  await tap('btnAddHousekeepingPlace');
  await tap('address1');
  await fill('txtLocationName', name);
  if (contact) await fill('txtContactName', contact);
  await tap('btnSaveLocation');
}
