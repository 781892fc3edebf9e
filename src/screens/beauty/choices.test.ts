/*
 * Plays choices into a real store with a small made-up offer and checks the price request, the
 * booking request and the question about the address. The begin helper signs in a user who lives
 * in Saigon, sets the service and a time, and then dispatches the changes of a case in order.
 * Hanoi has the first offer of each kind, Saigon has them all, and Vinh has prices but is not
 * served, so the city decides what can be had. Where a dialog opens, a test starts the question,
 * reads the dialog, leaves it and then awaits the answer.
 */
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { User } from '@/lib/records/account.ts';
import type { Service } from '@/lib/records/services.ts';
import { app } from '@/state/app/app';
import { setAddress, setDateTime, setService } from '@/state/booking/booking';
import { buildBookingRequest, buildPriceRequest } from '@/state/booking/jobRequest';
import { putServices } from '@/state/booking/testing';
import { type AppThunk, createStore } from '@/state/store';
import { choose, putOption, remove, setCount, whoLacks } from './choices';
import { rows } from './service';
import { type BeautyName, type Chosen, KINDS } from './slice';

/**
 * One empty object serves as each title, so the first case below can expect it back unchanged.
 */
const title = {} as never;
/**
 * Serves for services, kinds, styles and extras alike. What is given in more wins over the
 * defaults, so 'gel' costs 250 and not 100.
 */
const offer = (name: string, more: object = {}) => ({ name, title, image: '', price: 100, options: [], ...more });
/**
 * Gel in the french style comes to 250 + 50 = 300, but the request carries the two prices apart,
 * as the nail case expects.
 */
const polish = {
  title,
  description: title,
  listType: [offer('gel', { price: 250, nailStyle: [offer('french', { price: 50 })] })],
};
/**
 * One look has an extra and the other has none, because the check of an address compares the
 * number of extras.
 */
const styles = { listStyle: [offer('natural', { images: [], options: [offer('lashes')] }), offer('bare')] };
const chooseColor = { title, colorList: [{ color: '#111', title }] };

/**
 * The order counts: Hanoi gets the first of each list, so 'wedding', 'rootTouchup' and 'pedicure'
 * are what it lacks.
 */
const OFFERS: Record<BeautyName, object[]> = {
  MAKEUP: [offer('party', { categories: styles }), offer('wedding', { categories: styles })],
  HAIR_STYLING: [offer('cut', { options: [offer('wash')] }), offer('rootTouchup', { chooseColor })],
  NAIL: [offer('manicure', { nailType: polish, options: [offer('care', { nailType: polish })] }), offer('pedicure')],
};

/**
 * Both the user's own place and the address that is set later, so the city is Saigon before and
 * after.
 */
const home = { address: '27 Tran Quang Dieu', lat: 10.7, lng: 106.6, country: 'VN', city: 'Saigon' };

// The promise is returned so that the runner waits for the rows before the first test.
beforeAll(() => {
  setCountryCodeToGlobal('VN');
  return putServices(rows);
});

type Change = { type: string } | AppThunk<unknown>;

/** In Hanoi nothing but the first of each is offered. */
function begin(name: BeautyName, ...changes: Change[]) {
  // The service is set before the changes are played, since they look up the kind being booked in
  // the state.
  const store = createStore();
  const { offer: key } = KINDS[name];
  // Hanoi stands first on purpose: a price for Saigon then shows that the customer's own place was
  // used and not the first city of the list.
  const city = [
    { name: 'Hanoi', mainServices: OFFERS[name].slice(0, 1) },
    { name: 'Saigon', mainServices: OFFERS[name] },
    // Has prices, but is no longer served.
    { name: 'Vinh', mainServices: OFFERS[name] },
  ];
  const served = ['Hanoi', 'Saigon'];
  const user = { _id: 'mai', name: 'Mai', phone: '0912345678', countryCode: '+84', locations: [home] };
  store.dispatch(app.actions.updateUser(user as unknown as User));
  store.dispatch(
    setService({ _id: name, name, city: served, detailService: { [key]: { city } } } as unknown as Service),
  );
  store.dispatch(setDateTime('2030-03-04T14:00:00+07:00'));
  for (const change of changes) store.dispatch(change as AppThunk<unknown>);
  return store;
}

/**
 * A choice without options, to which a case adds a style, a color or nails.
 */
const plain = (name: string, more: Partial<Chosen> = {}): Chosen => ({ name, options: [], ...more });
const natural = { name: 'natural', options: ['lashes'] };
const gel = { type: 'gel', style: 'french' };
/**
 * This action belongs to the slice for hair, so it fits the cases of HAIR_STYLING.
 */
const { setSame } = KINDS.HAIR_STYLING.slice.actions;

// Each row ends with the services expected for each person. They are matched loosely, so fields
// left out are not checked, but arrays must have the same length: that is how the replaced
// 'wedding' and the removed 'cut' are shown to be gone.
it.each<[string, BeautyName, Change[], object[][]]>([
  [
    'one makeup, the last that was chosen, with its look and extras',
    'MAKEUP',
    [choose(1, plain('wedding')), choose(1, plain('party', { style: natural }), { isOnly: true })],
    [[{ name: 'party', style: { name: 'natural', options: [{ name: 'lashes', title }] } }]],
  ],
  [
    'several things for hair, less what was taken back',
    'HAIR_STYLING',
    [choose(1, plain('cut')), choose(1, plain('rootTouchup', { color: '#111' })), remove(1, 'cut')],
    [[{ name: 'rootTouchup', color: { color: '#111' } }]],
  ],
  [
    'the same for both',
    'HAIR_STYLING',
    [setCount(2), choose(1, putOption(plain('cut'), 'wash', true)), setSame(true)],
    [[{ name: 'cut', options: [{ name: 'wash' }] }], [{ name: 'cut' }]],
  ],
  [
    'nails and what goes with them by kind and style',
    'NAIL',
    [choose(1, putOption(plain('manicure', { nail: gel }), 'care', true, gel))],
    [
      [
        {
          nailType: { name: 'gel', price: 250, nailStyle: { name: 'french', price: 50 } },
          options: [{ name: 'care', nailType: { name: 'gel' } }],
        },
      ],
    ],
  ],
])('prices before the place is known, and books there: %s', (_what, name, changes, packages) => {
  // One store is asked twice. Without an address there is a price but no booking; once the address
  // is set, the booking must carry the same details that were priced.
  const store = begin(name, ...changes);
  const { detail } = KINDS[name];
  const asked = buildPriceRequest(store.getState())?.task;
  expect(asked?.taskPlace).toMatchObject({ city: 'Saigon' });
  expect(buildBookingRequest(store.getState())).toBeNull();
  store.dispatch(setAddress(home));
  const task = buildBookingRequest(store.getState())?.task;
  expect(task?.[detail]).toEqual(asked?.[detail]);
  expect(task).toMatchObject({
    taskPlace: { city: 'Saigon' },
    [detail]: { packages: packages.map((mainServices) => ({ mainServices })) },
  });
});

// The last two values are the person who still lacks something and whether there is a price. A
// missing look, or a service the city lacks, leaves no package to price, while a missing color or
// an idle second person does not prevent one.
it.each<[string, BeautyName, Change[], 1 | 2, boolean]>([
  ['makeup has no look', 'MAKEUP', [choose(1, plain('party'))], 1, false],
  ['the second has chosen nothing', 'HAIR_STYLING', [setCount(2), choose(1, plain('cut'))], 2, true],
  ['the roots have no color', 'HAIR_STYLING', [choose(1, plain('rootTouchup'))], 1, true],
  [
    'the city lacks it',
    'HAIR_STYLING',
    [choose(1, plain('rootTouchup', { color: '#111' })), setAddress({ ...home, city: 'Hanoi' })],
    1,
    false,
  ],
])('books nothing while %s', (_why, name, changes, customer, hasPrice) => {
  // The address comes before the changes, so a case can replace it, as the one for Hanoi does.
  const state = begin(name, setAddress(home), ...changes).getState();
  expect(whoLacks(state)).toBe(customer);
  expect(buildPriceRequest(state) !== null).toBe(hasPrice);
  expect(buildBookingRequest(state)).toBeNull();
});

// The first city is unknown to the offer and the second is priced but not served; both must be
// refused alike.
it.each(['Huế', 'Vinh'])(
  'refuses an address in %s, where nobody does this, and keeps the choices for another one',
  async (city) => {
    const store = begin('HAIR_STYLING', choose(1, plain('cut')), setAddress({ ...home, city }));
    // Not awaited yet: the answer waits for the dialog, which is read and left first.
    const answer = store.dispatch(rows.HAIR_STYLING.address?.ask?.() as AppThunk<Promise<boolean>>);
    expect(readDialog()[0]).toBe('We don’t serve this address yet. Choose another one.');
    await leaveDialogs();
    expect(await answer).toBe(false);
    // The price is for Saigon again, so the refused address no longer counts, while the choice is
    // still there to be priced.
    expect(buildPriceRequest(store.getState())?.task).toMatchObject({ taskPlace: { city: 'Saigon' } });
  },
);

// No extras chosen and none found is 0 against 0, which must not count as something missing.
it('takes an address for a look that has no extras', async () => {
  const bare = plain('party', { style: { name: 'bare', options: [] } });
  const store = begin('MAKEUP', choose(1, bare), setAddress(home));
  expect(await store.dispatch(rows.MAKEUP.address?.ask?.() as AppThunk<Promise<boolean>>)).toBe(true);
});

// The last value is what remains in the one package that is left. In the second row the other
// person loses 'pedicure', and an empty package is left out of the price.
it.each<[string, BeautyName, Change[], string | undefined]>([
  ['one of two', 'HAIR_STYLING', [choose(1, plain('cut')), choose(1, plain('rootTouchup', { color: '#111' }))], 'cut'],
  [
    'the only one, of the second person',
    'NAIL',
    [choose(1, plain('manicure', { nail: gel })), setCount(2), choose(2, plain('pedicure'))],
    'manicure',
  ],
])('says which choices an address lacks, and keeps the others: %s', async (_what, name, changes, left) => {
  // Here the address is set last, as the place is asked for after the choices.
  const store = begin(name, ...changes, setAddress({ ...home, city: 'Hanoi' }));
  const ask = () => store.dispatch(rows[name].address?.ask?.() as AppThunk<Promise<boolean>>);
  const answer = ask();
  expect(readDialog()[0]).toBe('Some of your choices aren’t offered at this address. Choose again.');
  await leaveDialogs();
  expect(await answer).toBe(false);
  expect(buildPriceRequest(store.getState())?.task).toMatchObject({
    [KINDS[name].detail]: { packages: [{ mainServices: [{ name: left }] }] },
  });
});
