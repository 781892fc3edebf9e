/*
 * Checks the laundry part of a booking draft in a real store: which job describeLaundry makes of
 * the choice, what withoutWords leaves for the price, and when returnOf lets the clothes come
 * back. draft gives each test a fresh store with a service, an address and a pickup on the 4th at
 * 10, and the tests then dispatch actions on it. Return dates are compared as parsed instants, so
 * the offset in which they are written does not matter.
 */
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import type { LaundryItem, Service } from '@/lib/records/services.ts';
import { setAddress, setDateTime, setService } from '@/state/booking/booking';
import { changeDateTime } from '@/state/booking/bookingChanges';
import { proposeStart } from '@/state/booking/draft';
import { putServices } from '@/state/booking/testing';
import { createStore } from '@/state/store';
import {
  changeReturn,
  changeReturnTime,
  describeLaundry,
  returnOf,
  setOtherText,
  setPieces,
  withoutWords,
} from './slice';
import './texts';

/**
 * Handed through to the job unchanged, so one empty object serves for all.
 */
const text = {} as never;
const item = (type: string, price: number): LaundryItem => ({ type, price, text });
const shirt = item('dryClean_2_1', 50);
const washed = (price: number) => ({ type: 'washing', text, dataV2: [item('washing_1', price)], data: [] });
/**
 * The first rate of a city also gives its shortest time: 6 hours in Hà Nội. Huế has no rate, and
 * there shortestIn falls back to 4.
 */
const city = [
  {
    name: 'Hà Nội',
    detail: [
      washed(25),
      { type: 'dryClean', text, dataV2: [], data: [{ type: 'dryClean_2', text, data: [shirt] }] },
      { type: 'other', text, dataV2: [], data: [] },
    ],
    emergencyFeePercent: [{ from: 6, to: 20, percent: 0.3 }],
  },
  { name: 'Huế', detail: [washed(20)], emergencyFeePercent: [] },
];

/**
 * The day must have a single digit, since the zero before it is fixed; the hour is padded. at(4,
 * 9) is 2030-03-04T09:00:00+00:00.
 */
const at = (day: number, hour: number) => `2030-03-0${day}T${String(hour).padStart(2, '0')}:00:00+00:00`;

function draft() {
  const store = createStore();
  store.dispatch(setService({ _id: 'laundry', name: 'LAUNDRY', detailLaundry: { city } } as unknown as Service));
  store.dispatch(setAddress({ city: 'Hà Nội' }));
  store.dispatch(setDateTime(at(4, 10)));
  return store;
}

it('books what the city washes, at its price; what the customer wrote has none', () => {
  const store = draft();
  const job = () => describeLaundry(store.getState());
  store.dispatch(setOtherText(' A silk scarf '));
  // Words alone make no job, because detailOf returns null before it looks at them.
  expect(job()).toBeNull();
  store.dispatch(setPieces.washing([{ ...item('washing_1', 25), quantity: 4 }]));
  store.dispatch(setPieces.dryClean([{ ...shirt, quantity: 2 }]));
  const washing = { type: 'washing', text, dataV2: [{ ...item('washing_1', 25), quantity: 4 }] };
  const priced = { washing, dryClean: { type: 'dryClean', text, data: [{ ...shirt, quantity: 2 }] } };
  expect(job()).toEqual({
    collectionDate: at(4, 10),
    date: expect.any(String),
    detailLaundry: { ...priced, others: { type: 'other', text, data: { text: 'A silk scarf' } } },
  });
  // The other block holds only words here and no dataV2, so it drops out as a whole, and so do
  // both dates.
  expect(withoutWords(job() ?? {})).toEqual({ detailLaundry: priced });

  // Huế has just washing_1, at 20. The quantity of 4 stays, chosenOf takes the new price, and dry
  // cleaning and the words leave the job because the city has no block for them.
  store.dispatch(setAddress({ city: 'Huế' }));
  expect(job()?.detailLaundry).toEqual({
    washing: { ...washing, dataV2: [{ ...item('washing_1', 20), quantity: 4 }] },
  });
});

type Change = ReturnType<typeof changeDateTime>;

// The pickup is on the 4th at 10.
it.each<[string, Change[], string]>([
  ['a day later', [], at(5, 10)],
  ['a day later, wherever the pickup moves', [changeDateTime(at(5, 12))], at(6, 12)],
  ['when the customer wants', [changeReturnTime(at(6, 9))], at(6, 9)],
  ['not before the work is done', [changeReturnTime(at(4, 12))], at(4, 16)],
  ['as early as it can on the day of the pickup', [changeReturn(at(4, 9))], at(4, 16)],
  ['then too, when the pickup is earlier', [changeReturnTime(at(6, 9)), changeDateTime(at(4, 8))], at(6, 9)],
  [
    'a day later when the pickup comes close, never faster unasked',
    [changeReturnTime(at(6, 9)), changeDateTime(at(5, 10))],
    at(6, 10),
  ],
])('comes back %s', (_when, changes, date) => {
  // A wish for the 4th at 12 is 2 hours after the pickup, less than 6, so 16 is stored. With a
  // return on the 6th at 9 and the pickup moved to the 5th at 10, 23 hours are left; returnPickup
  // no longer matches, so 24 are required and the result is the 6th at 10.
  const store = draft();
  for (const change of changes) store.dispatch(change);
  expect(Date.parse(returnOf(store.getState()) ?? '')).toBe(Date.parse(date));
});

it('does not come back before it is fetched', () => {
  const store = draft();
  void leaveDialogs();
  // This is an hour before the pickup, so the thunk shows the message and stores nothing; the
  // return stays a day after the pickup.
  store.dispatch(changeReturnTime(at(4, 9)));
  expect(readDialog()).toEqual(['Choose a return time after the pickup.', '[Got it]']);
  expect(Date.parse(returnOf(store.getState()) ?? '')).toBe(Date.parse(at(5, 10)));
});

it('says when it is fetched once the chosen day has passed', async () => {
  await putServices({ LAUNDRY: { order: { describeJob: describeLaundry, price: null, booking: null } } });
  // The clock stands after the pickup on the 4th and also after the default return on the 5th at
  // 10.
  jest.useFakeTimers({ now: new Date(at(6, 9)) });
  const store = draft();
  store.dispatch(setPieces.washing([{ ...item('washing_1', 25), quantity: 4 }]));
  store.dispatch(proposeStart());
  // Restored before the expectation, so that a failing one does not leave the fake clock to later
  // tests.
  jest.useRealTimers();
  expect(readDialog()[0]).toContain('Your new start: Thu, 7 Mar 2030');
});
