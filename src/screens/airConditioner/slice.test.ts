/*
 * Runs the thunks of the slice against a real store and reads the results back through chosenUnits
 * and describeAirConditioners. Each test calls draft for a new store, so the tests share no
 * choices and can run in any order.
 */
import type { Service } from '@/lib/records/services.ts';
import { setAddress, setService } from '@/state/booking/booking';
import { createStore } from '@/state/store';
import { addOnServiceGas, chosenUnits, describeAirConditioners, setUnits } from './slice';

const type = { name: 'WALL', text: { en: 'Wall-mounted' } } as never;
const gas = { name: 'REFILL_GAS', text: {} } as never;
/**
 * Same type, different hp: keyOf gives "WALL null 2" and "WALL 2 null", so the two count as
 * separate kinds.
 */
const small = { type, hp: { from: null, to: 2 }, index: 0 };
const strong = { type, hp: { from: 2, to: null }, index: 0 };

/**
 * One open end is missing and the other is 0. capacitiesOf turns both into null, which is what
 * makes these prices match small and strong.
 */
const prices = [
  { HPTo: 2, price: 200 },
  { HPFrom: 2, HPTo: 0, price: 250 },
];
const cleaning = { name: 'CLEANING', text: {}, prices };
const offer = (name: string, services: object[]) => ({ name, type: [{ name: 'WALL', text: {}, services }] });

/**
 * Hà Nội offers cleaning and refills, Huế cleaning alone, and the draft starts in Hà Nội.
 */
function draft() {
  const store = createStore();
  const city = [offer('Hà Nội', [cleaning, { name: 'REFILL_GAS', text: {}, prices }]), offer('Huế', [cleaning])];
  store.dispatch(setService({ _id: 'ac', name: 'AIR_CONDITIONER_SERVICE', detail: { city } } as unknown as Service));
  store.dispatch(setAddress({ city: 'Hà Nội' }));
  const take = (...steps: [typeof small | typeof strong, number][]) => {
    for (const [unit, quantity] of steps) store.dispatch(setUnits(unit, quantity));
  };
  /** Machines, refills and hours. */
  const seen = () => {
    const units = chosenUnits(store.getState()).map(({ quantity, options }) => [quantity, options?.[0]?.quantity]);
    return [...units, store.getState().postTask.duration];
  };
  return { store, take, seen };
}

it('counts each kind apart, 45 minutes a machine in begun hours', () => {
  const { store, take, seen } = draft();
  // The second step for small sets 2 and does not add to the 1. Three machines take 135 minutes,
  // which is 2.25 hours and counts as 3.
  take([small, 1], [strong, 1], [small, 2]);
  expect(seen()).toEqual([[2, undefined], [1, undefined], 3]);
  take([strong, 0], [small, 0]);
  expect(seen()).toEqual([0]);
  expect(describeAirConditioners(store.getState())).toBeNull();
});

it('never refills more machines than there are', () => {
  const { store, take, seen } = draft();
  const refill = (count: number) => store.dispatch(addOnServiceGas({ ...small, option: gas }, count));
  take([small, 3]);
  refill(3);
  // Three refills are cut to 2 along with the machines. Going back to 3 machines below leaves the
  // refills at 2, as the earlier number is not kept.
  take([small, 2]);
  expect(seen()).toEqual([[2, 2], 2]);
  take([small, 3]);
  expect(seen()).toEqual([[3, 2], 3]);
  refill(0);
  expect(describeAirConditioners(store.getState())).toEqual({
    duration: 3,
    detailAirConditioner: [{ type, hp: small.hp, quantity: 3 }],
  });
});

it('books only what the city has, when the address has changed', () => {
  const { store, take, seen } = draft();
  take([small, 1]);
  store.dispatch(addOnServiceGas({ ...small, option: gas }, 1));
  store.dispatch(setAddress({ city: 'Huế' }));
  // Huế has no refill, so the option disappears while the machine stays. Đà Nẵng is not in the
  // list of cities, so nothing is left to book.
  expect(seen()).toEqual([[1, undefined], 1]);
  store.dispatch(setAddress({ city: 'Đà Nẵng' }));
  expect(describeAirConditioners(store.getState())).toBeNull();
});
