/*
 * Checks which services are suggested after a booking, and at which address. The settings list
 * seven services, but only the four in BOOKABLE get a row from putServices, so the expected lists
 * leave out the rest. Results are compared as "service at address" texts, in order.
 */
import { registerScreens } from '@/lib/navigation';
import type { Settings } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { setSetting } from '@/state/app/app';
import { setAddress, setHomeNumber } from '@/state/booking/booking';
import type { RelatedTask } from '@/state/booking/postTask';
import { putServices } from '@/state/booking/testing';
import { createStore } from '@/state/store';
import { followUpsOf } from './followUps';

const BOOKABLE = ['CLEANING', 'DEEP_CLEANING', 'WASHING_MACHINE', 'AIR_CONDITIONER_SERVICE'] as const;

registerScreens({ PostTaskStep2: async () => ({ default: () => null }) });
beforeAll(() => putServices(Object.fromEntries(BOOKABLE.map((name) => [name, {}]))));

const home = (city: string) => ({
  addressDetail: { address: `1 ${city}`, phone: '0900', taskPlace: { country: 'VN', city, district: '1' } },
});
/**
 * The two homes differ in city, so the address in a result shows which home it is for.
 */
const move: RelatedTask = {
  service: { name: 'HOME_MOVING' },
  oldHomeDetail: home('Huế'),
  newHomeDetail: home('Đà Nẵng'),
};

// A posted service drops out only if its name and its type both match. In the third row, CLEANING
// was posted for NEW_HOME, so the one in Đà Nẵng goes and the one in Huế stays.
it.each<[string, RelatedTask, string[]]>([
  [
    'after machines, the others that can be booked',
    { service: { name: 'INDUSTRIAL_CLEANING' }, servicesPosted: [{ name: 'WASHING_MACHINE' }] },
    ['AIR_CONDITIONER_SERVICE at 5 Hội An'],
  ],
  ['after a move, both homes', move, ['CLEANING at 1 Huế', 'CLEANING at 1 Đà Nẵng', 'DEEP_CLEANING at 1 Đà Nẵng']],
  [
    'after a move, what is left of it',
    { ...move, servicesPosted: [{ name: 'CLEANING', relatedTaskOptions: { type: 'NEW_HOME' } }] },
    ['CLEANING at 1 Huế', 'DEEP_CLEANING at 1 Đà Nẵng'],
  ],
  ['after laundry, what goes with it', { service: { name: 'LAUNDRY' } }, ['CLEANING at 5 Hội An']],
])('suggests %s', (_, chain, expected) => {
  const store = createStore();
  // IRONING is related to each service here but has no row, so it must not turn up after laundry.
  const related = [{ name: 'CLEANING' }, { name: 'IRONING' }];
  const services = [...BOOKABLE, 'WATER_HEATER', 'IRONING', 'LAUNDRY'].map((name) => ({
    name,
    relatedServices: related,
  }));
  store.dispatch(setSetting({ services: services as Service[] } as Settings));
  store.dispatch(setAddress({ address: '5 Hội An' }));
  store.dispatch(setHomeNumber('5'));
  const offers = followUpsOf(store.getState(), chain, 'LAUNDRY');
  expect(offers.map(({ service, options }) => `${service.name} at ${options.address?.address}`)).toEqual(expected);
});
