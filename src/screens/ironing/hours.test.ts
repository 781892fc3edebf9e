/*
 * Checks which length is proposed for a city and what a booking then says about its job. Each case
 * fills a new store with the same three cities, one address and one duration, and runs both
 * functions on that state.
 */
import type { Service } from '@/lib/records/services.ts';
import { setAddress, setDuration, setService } from '@/state/booking/booking';
import { createStore } from '@/state/store';
import { describeIroning, startHours } from './hours';

const offer = (name: string, ...hours: number[]) => ({
  name,
  options: hours.map((duration) => ({ duration, title: {}, description: {} })),
});
/**
 * One city with the usual three hours, one without them, and one with no options.
 */
const city = [offer('Hà Nội', 2, 3, 4), offer('Huế', 2, 5), offer('Vinh')];

// Columns: city, hours in the draft, proposal, job detail. Hours of 0 match no option, so Hà Nội
// falls back to 3. In Huế the chosen 4 is missing and so is 3, hence the first option, 2.
it.each([
  ['three hours as a rule', 'Hà Nội', 0, 3, null],
  ['what was chosen before', 'Hà Nội', 4, 4, { duration: 4 }],
  ['what the city has, where the chosen hours are not among it', 'Huế', 4, 2, null],
  ['nothing where nobody irons', 'Vinh', 3, 0, null],
])('proposes %s', (_, place, hours, proposed, booked) => {
  const store = createStore();
  store.dispatch(setService({ detailService: { ironing: { city } } } as unknown as Service));
  store.dispatch(setAddress({ city: place }));
  store.dispatch(setDuration(hours));
  expect(startHours(store.getState())).toBe(proposed);
  // Stays `null` where hours are merely proposed: a proposal isn't a choice until it is stored.
  expect(describeIroning(store.getState())).toEqual(booked);
});
