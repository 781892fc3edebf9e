/*
 * Checks how heaters and their extras are counted, limited by the city's offer and written as
 * facts. Most steps go through a real store, as setHeaters and setExtra read the current choice
 * before they write the new one.
 */
import type { Service, WaterHeaterType } from '@/lib/records/services.ts';
import { setAddress, setService } from '@/state/booking/booking';
import { createStore } from '@/state/store';
import './texts';
import { heaterFacts, heatersLine } from './heaters';
import { chosenHeaters, describeWaterHeaters, setExtra, setHeaters } from './slice';

const named = (name: string, more: object = {}) => ({ name, text: { en: name }, ...more });
const [filter, rod] = [named('Filter', { price: 5 }), named('Rod', { price: 7 })];
const tank = named('Tank', { options: [filter, rod] }) as unknown as WaterHeaterType;

/**
 * Both cities have the same tank, but Huế offers only the rod with it. The service and the address
 * must be set before heaters are, since a choice is looked up within the offer of the city.
 */
function draft() {
  const store = createStore();
  const city = [
    { name: 'Hà Nội', type: [tank] },
    { name: 'Huế', type: [{ ...tank, options: [rod] }] },
  ];
  store.dispatch(setService({ detailService: { waterHeater: { city } } } as unknown as Service));
  store.dispatch(setAddress({ city: 'Hà Nội' }));
  /** How many heaters, and how many of them get what. */
  const seen = () =>
    chosenHeaters(store.getState()).map(({ quantity, options }) => [
      quantity,
      options?.map((option) => [option.name, option.quantity]),
    ]);
  return { store, seen };
}

it('an extra stays for as many heaters as it was chosen for, while there are so many', () => {
  const { store, seen } = draft();
  store.dispatch(setHeaters(tank, 3));
  store.dispatch(setExtra(tank, filter as never, 2));
  store.dispatch(setExtra(tank, rod as never, 1));
  // One order of three tanks: two get a filter and one a rod.
  expect(seen()).toEqual([[3, [['Filter', 2], ['Rod', 1]]]]); // biome-ignore format: a table
  store.dispatch(setHeaters(tank, 4));
  // More heaters do not raise the extras.
  expect(seen()).toEqual([[4, [['Filter', 2], ['Rod', 1]]]]); // biome-ignore format: a table
  store.dispatch(setHeaters(tank, 1));
  // Each extra is cut to the number of heaters: min(2, 1) and min(1, 1) both give 1.
  expect(seen()).toEqual([[1, [['Filter', 1], ['Rod', 1]]]]); // biome-ignore format: a table
  store.dispatch(setExtra(tank, filter as never, 0));
  store.dispatch(setExtra(tank, rod as never, 0));
  // Extras set to zero disappear, and the options field goes with the last of them.
  expect(describeWaterHeaters(store.getState())).toEqual({ detailWaterHeater: [named('Tank', { quantity: 1 })] });
  store.dispatch(setHeaters(tank, 0));
  // A kind set to zero leaves the list, and an empty list makes no job.
  expect(describeWaterHeaters(store.getState())).toBeNull();
});

it('does in another city what is done there', () => {
  const { store, seen } = draft();
  store.dispatch(setHeaters(tank, 1));
  store.dispatch(setExtra(tank, filter as never, 1));
  store.dispatch(setAddress({ city: 'Huế' }));
  // The tank stays, but its filter is not offered in Huế, so no options are left.
  expect(seen()).toEqual([[1, undefined]]);
  store.dispatch(setAddress({ city: 'Vinh' }));
  // Vinh is not in the offer at all, so nothing can be ordered.
  expect(describeWaterHeaters(store.getState())).toBeNull();
});

// The quantities are for Filter and Rod in that order. In the last row a rod for 4 of 3 tanks is
// passed over, and the filter for all 3 leaves none for cleaning only.
it.each([
  [undefined, ['Tank × 3', 'Cleaning only × 3']],
  [[1], ['Tank × 3', 'Filter × 1', 'Cleaning only × 2']],
  [
    [1, 1],
    ['Tank × 3', 'Filter × 1', 'Rod × 1', 'Cleaning only × 1'],
  ],
  [
    [3, 4],
    ['Tank × 3', 'Filter × 3'],
  ],
])('three heaters, of which %p get something extra, are told as %p', (quantities, told) => {
  // Undefined quantities give undefined options, as in a heater booked without extras.
  const options = quantities?.map((quantity, index) => named(['Filter', 'Rod'][index] ?? '', { quantity }));
  const task = { detailWaterHeater: [named('Tank', { quantity: 3, options })] } as never;
  const { detailWaterHeater } = task as { detailWaterHeater: never };
  // The first non-breaking space becomes a plain one, so that the rows above can be written with
  // ordinary spaces.
  const facts = heaterFacts(detailWaterHeater).map(({ label, value }) => `${label} ${value}`.replace('\u00a0', ' '));
  expect(facts).toEqual(told);
  expect(heatersLine(task, { t: (key: string) => key } as never)).toHaveLength(1);
});
