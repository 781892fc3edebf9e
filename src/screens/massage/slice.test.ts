import { readDialog } from '@/lib/dialogs/testing';
import type { User } from '@/lib/records/account.ts';
import type { Service } from '@/lib/records/services.ts';
import { app } from '@/state/app/app';
import { setAddress, setDateOptions, setDateTime, setForceTasker, setService } from '@/state/booking/booking';
import { buildBookingRequest, buildPriceRequest } from '@/state/booking/jobRequest';
import { putServices } from '@/state/booking/testing';
import { type AppThunk, createStore } from '@/state/store';
import row from './service';
import {
  canTakeTurns,
  chooseNumber,
  chooseOption,
  choosePackage,
  chooseTherapist,
  setSameForBoth,
  setTypeOfExecutionOder,
} from './slice';

/**
 * The texts play no part in what is checked, so one empty object serves for all.
 */
const text = {} as never;
const option = (name: string) => ({ name, text, price: 400, duration: 1 });
const offer = (name: string) => ({ name, title: text, thumbnail: '', options: [option('60'), option('90')] });
/**
 * Phuket lacks the oil massage, which lets a change of city take away the partner's package while
 * the customer's stays.
 */
const city = [
  { name: 'Bangkok', packages: [offer('thai'), offer('oil')] },
  { name: 'Phuket', packages: [offer('thai')] },
];

/**
 * Plain actions and thunks are mixed in one list, since choosePackage and chooseTherapist are
 * thunks and the others plain actions.
 */
type Choice = { type: string } | AppThunk<unknown>;

/**
 * The package comes before its length, because choosePackage clears the length when the package
 * changes.
 */
const couple = [chooseNumber('COUPLE'), choosePackage('first', 'thai'), chooseOption('first', '60')];
/**
 * Does not set the number of people, so it has an effect on the order only after couple.
 */
const partner = [choosePackage('second', 'oil'), chooseOption('second', '90')];

// The requests are built by shared booking code, which gets massage's own row, describeMassage
// included, from here.
beforeAll(() => putServices({ MASSAGE: row }));

/**
 * Fills in user, service, address and date before the choices, so that a request can fail only for
 * want of the massage. Choices run in the given order and may replace the setup, as the case with
 * Phuket does.
 */
function chosen(...choices: Choice[]) {
  const store = createStore();
  store.dispatch(app.actions.updateUser({ _id: 'mai', name: 'Mai', phone: '0812345678', countryCode: '+66' } as User));
  store.dispatch(
    setService({ _id: 'massage', name: 'MASSAGE', detailService: { massage: { city } } } as unknown as Service),
  );
  store.dispatch(setAddress({ address: 'Sukhumvit 24', lat: 13.7, lng: 100.5, country: 'TH', city: 'Bangkok' }));
  store.dispatch(setDateTime('2030-03-04T14:00:00+07:00'));
  for (const choice of choices) store.dispatch(choice as AppThunk<unknown>);
  return store;
}

// Each case gives the choices and the booking expected: a line per person with package, length and
// gender if any, then the order of work. For one person that last entry is missing, as
// describeMassage adds a type only for two.
it.each<[string, Choice[], string[]]>([
  ['one person, without a wish', [choosePackage('first', 'thai'), chooseOption('first', '60')], ['thai 60']],
  [
    'each with a package, and the therapist who was chosen last',
    [
      ...couple,
      chooseTherapist('first', 'MALE'),
      chooseOption('first', '90'),
      ...partner,
      chooseTherapist('first', 'FEMALE'),
    ],
    ['thai 90 FEMALE', 'oil 90', 'SIMULTANEOUSLY'],
  ],
  [
    'the same for both, by a man and a woman',
    [...couple, setSameForBoth(true), chooseTherapist('first', 'BOTH')],
    ['thai 60 MALE', 'thai 60 FEMALE', 'SIMULTANEOUSLY'],
  ],
  [
    'no longer the same: the partner chooses, and nobody can wish for two',
    [...couple, setSameForBoth(true), chooseTherapist('first', 'BOTH'), setSameForBoth(false), ...partner],
    ['thai 60', 'oil 90', 'SIMULTANEOUSLY'],
  ],
  [
    'what was chosen, also by way of one person and of the same for both',
    [
      ...couple,
      ...partner,
      setSameForBoth(true),
      chooseNumber('SINGLE'),
      chooseNumber('COUPLE'),
      setSameForBoth(false),
    ],
    ['thai 60', 'oil 90', 'SIMULTANEOUSLY'],
  ],
  [
    'one after the other, by one therapist',
    [...couple, ...partner, setTypeOfExecutionOder('SEQUENCE')],
    ['thai 60', 'oil 90', 'SEQUENCE'],
  ],
  [
    'at once all the same, where one is to be a man',
    [...couple, ...partner, setTypeOfExecutionOder('SEQUENCE'), chooseTherapist('second', 'MALE')],
    ['thai 60', 'oil 90 MALE', 'SIMULTANEOUSLY'],
  ],
  [
    'a wish that was taken back',
    [...couple, ...partner, chooseTherapist('second', 'MALE'), chooseTherapist('second', 'MALE')],
    ['thai 60', 'oil 90', 'SIMULTANEOUSLY'],
  ],
  [
    'by the one whom the customer asks',
    [...couple, ...partner, chooseTherapist('second', 'MALE'), setForceTasker({ _id: 'nok' })],
    ['thai 60', 'oil 90', 'SEQUENCE'],
  ],
])('books %s', (_what, choices, booked) => {
  // A request of null ends in a list holding undefined, which matches none of the expected lists,
  // so a booking that was not built fails the test.
  const { detailMassage } = buildBookingRequest(chosen(...choices).getState())?.task ?? {};
  const told = detailMassage?.packages.map((one) =>
    [one.name, one.option.name, one.taskerGender].filter(Boolean).join(' '),
  );
  // Flattening puts the lines and the single type into one list; without a type the empty array
  // adds nothing.
  expect([told, detailMassage?.type ?? []].flat()).toEqual(booked);
});

// The number is how many massages still have a price. In the last case the customer's new package
// has lost its length, so the one left is the partner's.
it.each<[string, Choice[], number]>([
  ['the partner has none', couple, 1],
  ['the partner’s has no length', [...couple, choosePackage('second', 'oil')], 1],
  [
    'the other city lacks the partner’s',
    [...couple, ...partner, setAddress({ city: 'Phuket', lat: 7.9, lng: 98.3 })],
    1,
  ],
  ['the customer has turned to another', [...couple, ...partner, choosePackage('first', 'oil')], 1],
])('has the price of what is chosen and books nothing while %s', (_what, choices, priced) => {
  const state = chosen(...choices).getState();
  // The price request takes whatever is finished, while the booking below needs everyone's massage
  // and is null until then.
  expect(buildPriceRequest(state)?.task.detailMassage?.packages.length ?? 0).toBe(priced);
  expect(buildBookingRequest(state)).toBeNull();
  expect(canTakeTurns(state)).toBe(false);
});

// No service is set in this store, so no package is found, canTakeTurns is false and the check
// goes straight to the times.
it('leaves a favorite hours to answer, whichever of several starts is the first', async () => {
  const store = createStore();
  const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
  store.dispatch(setForceTasker({ _id: 'ha' }));
  store.dispatch(setDateTime(inHours(30)));
  const ask = () => store.dispatch(row.step3?.ask?.() as AppThunk<Promise<boolean>>);
  expect(await ask()).toBe(true);
  // The first option alone would pass at 30 hours; the second, at 3, must be enough to stop it.
  store.dispatch(setDateOptions([{ date: inHours(30) }, { date: inHours(3) }]));
  expect(await ask()).toBe(false);
  expect(readDialog()[0]).toMatch(/6 hours/);
});
