/*
 * Checks which area ends up in a disinfection's detail after a series of choices. Each case starts
 * from a fresh store with sizes that differ by city, then dispatches its choices in order.
 */
import { SPACE_PROPS } from '@/lib/constants/serviceOptions.ts';
import type { Service } from '@/lib/records/services.ts';
import { setAddress, setService } from '@/state/booking/booking';
import { createStore } from '@/state/store';
import {
  describeDisinfection,
  setAreaDisinfectionService,
  setCustomAreaDisinfectionService,
  setSpaceDisinfectionService,
} from './slice';

const small = { name: 'small', from: 0, to: 50, price: 4 };
const large = { name: 'large', from: 50, to: 200, price: 9 };
/**
 * Huế lists only the band from 50 to 200, so 300 can be typed there but 150 cannot. Vinh is not
 * listed at all, and takes 20.
 */
const city = [
  { name: 'Hà Nội', area: [small, large] },
  { name: 'Huế', area: [large] },
];

it.each([
  ['nothing that the customer has not said', 'Hà Nội', [], null],
  ['the smallest place', 'Hà Nội', [setAreaDisinfectionService(small)], { area: { name: 'small', from: 0, to: 50 } }],
  ['no size that another city lacks', 'Huế', [setAreaDisinfectionService(small)], null],
  ['a size of one’s own', 'Huế', [setCustomAreaDisinfectionService(300)], { customArea: 300 }],
  ['no size that is listed already', 'Huế', [setCustomAreaDisinfectionService(150)], null],
  ['any size where none are listed', 'Vinh', [setCustomAreaDisinfectionService(20)], { customArea: 20 }],
])('books %s', (_, place, choices, area) => {
  const store = createStore();
  store.dispatch(setService({ disinfectionDetail: { city } } as unknown as Service));
  store.dispatch(setAddress({ city: place }));
  // Set in every case, even those that expect null: a kind of place alone does not make a job.
  store.dispatch(setSpaceDisinfectionService(SPACE_PROPS[2]));
  for (const choice of choices) store.dispatch(choice);
  // The expected area carries no price, so a detail that kept the band's price would fail.
  const detail = area && { ...area, space: 'SCHOOL', spaceText: SPACE_PROPS[2].text };
  expect(describeDisinfection(store.getState())?.disinfectionDetail ?? null).toEqual(detail);
});
