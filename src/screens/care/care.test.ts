/*
 * Checks, without any screen, which jobs the care services make of a draft. A job is null as long
 * as the draft can't be booked, for example with hours that aren't offered or a child whose age is
 * missing. Each draft gets a store of its own, but the country is global, so the tests that depend
 * on it set it themselves.
 */
import type { IsoCode } from '@/lib/constants/countries.ts';
import { NUMBER_CHILD_TYPES } from '@/lib/constants/serviceOptions.ts';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { Service } from '@/lib/records/services.ts';
import { setAddress, setDuration, setService } from '@/state/booking/booking';
import { createStore } from '@/state/store';
import { describeCompany } from './company';
import { describeChildCare, hoursWithChildren, setNumberChild, updateDetailChildren } from './slice';

/**
 * Price rows at 100 an hour: rows(3, 4) gives 3 hours for 300 and 4 hours for 400.
 */
const rows = (...hours: number[]) => hours.map((duration) => ({ duration, cost: duration * 100 }));
/**
 * The district has its own lists, and its empty one for the elderly counts as an answer: nothing
 * is offered there, though the city has 4 and 12 hours. Sathon isn't listed and so takes the hours
 * of the city. Phuket has no lists at all.
 */
const service = {
  city: [
    {
      name: 'Bangkok',
      younger6YearsBaseCost: rows(3, 4),
      older6YearsBaseCost: rows(4, 8),
      elderlyCareBaseCost: rows(4, 12),
      district: [{ name: 'Bang Rak', older6YearsBaseCost: rows(6), elderlyCareBaseCost: [] }],
    },
    { name: 'Phuket' },
  ],
} as unknown as Service;

/**
 * The service and the address go in before the duration, in the order in which a booking fills
 * them.
 */
function draft(city: string, district: string, hours: number, offer = service) {
  const store = createStore();
  store.dispatch(setService(offer));
  store.dispatch(setAddress({ city, district }));
  store.dispatch(setDuration(hours));
  return store;
}

// The last two cases expect 8 hours although the city's list has only 4 and 12: there the whole
// day comes from the service or the country and not from the record.
it.each<[string, IsoCode, string, string, string, number, boolean]>([
  ['the hours of the city', 'TH', 'ELDERLY_CARE', 'Bangkok', 'Sathon', 12, true],
  ['no others', 'TH', 'ELDERLY_CARE_SUBSCRIPTION', 'Bangkok', 'Sathon', 8, false],
  ['nothing in a district that has its own word', 'TH', 'ELDERLY_CARE', 'Bangkok', 'Bang Rak', 4, false],
  ['nothing in a city without an offer', 'TH', 'ELDERLY_CARE', 'Phuket', 'Kathu', 4, false],
  ['a whole day when ill', 'TH', 'PATIENT_CARE', 'Bangkok', 'Sathon', 8, true],
  ['a whole day outside Thailand, whatever the record has', 'VN', 'ELDERLY_CARE', 'Bangkok', 'Sathon', 8, true],
])('keeps an old or ill person company for %s', (_, isoCode, name, city, district, duration, isOffered) => {
  setCountryCodeToGlobal(isoCode);
  const store = draft(city, district, duration, { ...service, name } as Service);
  expect(describeCompany(store.getState())).toEqual(isOffered ? { duration } : null);
});

it('looks after children once it knows how old each is, for hours that fit all of them', () => {
  const store = draft('Bangkok', 'Sathon', 4);
  const [younger, older] = NUMBER_CHILD_TYPES;
  const job = () => describeChildCare(store.getState());
  const ages = () => job()?.detailChildCare.detailChildren.map(({ weight, age }) => [weight, age.type]);

  store.dispatch(setNumberChild(2));
  store.dispatch(updateDetailChildren({ weight: 2, age: younger }));
  // Four hours would suit both ages, but two children are expected and only the second has an age.
  expect(job()).toBeNull();
  store.dispatch(updateDetailChildren({ weight: 1, age: younger }));
  store.dispatch(updateDetailChildren({ weight: 2, age: older }));
  // The second child was told of first and then changed. Its entry is replaced where it stands, so
  // the list keeps the order of the answers and not that of the numbers.
  expect(ages()).toEqual([
    [2, 2],
    [1, 1],
  ]);
  // Only younger ones can be looked after for three hours.
  store.dispatch(setDuration(3));
  expect(job()).toBeNull();
  // Going back to one child drops the second with its age. The younger one that is left can be
  // looked after for three hours, so the same duration now makes a job.
  store.dispatch(setNumberChild(1));
  expect(job()).toMatchObject({ duration: 3, detailChildCare: { numberOfChildren: 1 } });
  expect(ages()).toEqual([[1, 1]]);
  // The second child is asked for anew.
  store.dispatch(setNumberChild(2));
  expect(job()).toBeNull();
});

it('shows what two children cost, as it is paid', () => {
  setCountryCodeToGlobal('TH');
  const [city] = service.city;
  const dearer = { ...service, city: [{ ...city, numberOfChildInPercentage: [{ number: 2, percentage: 0.33 }] }] };
  const costs = (numberOfChildren: number) =>
    hoursWithChildren(dearer as Service, { city: 'Bangkok' }, { numberOfChildren, detailChildren: [] });
  // No age is told, and the prices are those of the younger list. For two children 33 per cent is
  // added and the sum comes out in whole tens: 300 becomes 399 and is shown as 400, 400 becomes
  // 532 and is shown as 530.
  expect([1, 2].map((count) => costs(count).map(({ cost }) => cost))).toEqual([
    [300, 400],
    [400, 530],
  ]);
});
