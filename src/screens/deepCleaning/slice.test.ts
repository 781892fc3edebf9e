/*
 * Checks which sizes a home is offered and what gets booked after a choice. Each case builds a
 * real store with draft, dispatches the slice's own actions and reads the result through its
 * selectors.
 */
import type { HomeType } from '@/lib/records/common.ts';
import type { Service } from '@/lib/records/services.ts';
import { setAddress, setHomeType, setService } from '@/state/booking/booking';
import { createStore } from '@/state/store';
import { describeDeepCleaning, offeredSizes, setNumberOfTasker, setPremium } from './slice';

const size = (area: number, numberOfTaskers: number, duration: number) => ({ area, numberOfTaskers, duration });

function draft(homeType: HomeType) {
  const store = createStore();
  // There is no entry for OFFICE on purpose: that case has to fall back to the two sizes of HOME.
  const detailAreaV3 = [
    { name: 'HOME', value: [size(80, 2, 3), size(100, 3, 3)] },
    { name: 'VILLA', value: [size(200, 4, 4)] },
  ];
  // The same city as the address dispatched below, since the second test expects isPremium to be
  // true.
  const premiumOptions = { applyForCities: ['Hà Nội'] };
  store.dispatch(
    setService({ _id: 'deep', name: 'DEEP_CLEANING', detailAreaV3, premiumOptions } as unknown as Service),
  );
  store.dispatch(setAddress({ city: 'Hà Nội' }));
  store.dispatch(setHomeType(homeType));
  return store;
}

it.each<[HomeType, number[]]>([
  ['HOME', [80, 100]],
  ['VILLA', [200]],
  ['OFFICE', [80, 100]],
])('offers sizes of its own for a %s, or those of a house', (homeType, areas) => {
  expect(offeredSizes(draft(homeType).getState()).map(({ area }) => area)).toEqual(areas);
});

it('books the team of the chosen size, until the booking moves to a home that does not come in it', () => {
  const store = draft('HOME');
  expect(describeDeepCleaning(store.getState())).toBeNull();
  store.dispatch(setNumberOfTasker(size(100, 3, 3)));
  store.dispatch(setPremium());
  expect(describeDeepCleaning(store.getState())).toEqual({
    duration: 3,
    detailDeepCleaning: { numberOfTaskersDeepCleaning: 3, areaDeepCleaning: 100 },
    isPremium: true,
  });
  // The stored choice is 100 with 3 taskers, while a villa comes only as 200 with 4, so nothing
  // matches and the description is null again.
  store.dispatch(setHomeType('VILLA'));
  expect(describeDeepCleaning(store.getState())).toBeNull();
});
