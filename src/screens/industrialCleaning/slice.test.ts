/*
 * Checks the industrial cleaning from the customer's choices to the described job, by dispatching
 * the real actions to a real store. The fixtures at the top form a small offer of cities, and
 * `describe` plays steps against it and returns the job without its texts. The cases cover
 * incomplete premises, add-ons that don't count yet, single options, a change of city, and the
 * proposed start.
 */
import type { Service } from '@/lib/records/services.ts';
import { setAddress, setService } from '@/state/booking/booking';
import { proposeStart } from '@/state/booking/draft';
import { putServices } from '@/state/booking/testing';
import type { AppThunk } from '@/state/store';
import { createStore } from '@/state/store';
import industrialCleaning from './service';
import {
  chooseArea,
  chooseOption,
  choosePremises,
  chooseType,
  describeIndustrialCleaning,
  setAddOn,
  setAddOnArea,
  setPieces,
  unfinishedAddOn,
} from './slice';

/**
 * Typed as `never` so that an object with little more than a name is accepted by each of the
 * actions.
 */
const named = (name: string) => ({ name, text: {} }) as never;
const [office, newHouse, oldHouse, emptied, furnished, hundred] = [
  'OFFICE',
  'newHouse',
  'oldHouse',
  'emptied',
  'furnished',
  '100',
].map(named) as [never, never, never, never, never, never];
const [glass, sofas, sofa, seats] = ['glassesCleaning', 'sofaCleaning', 'sofa', 'twoSeats'].map(named) as [
  never,
  never,
  never,
  never,
];

/**
 * Without further arguments the list of sizes is empty. That makes `oldHouse` a state for which
 * the size of 100 is not listed.
 */
const type = (name: string, ...area: object[]) => ({ name, text: {}, optional: [emptied, furnished], area });
const homeType = [{ name: 'OFFICE', text: {}, type: [type('newHouse', hundred), type('oldHouse')] }];
const kinds = [{ name: 'sofa', text: {}, options: [{ name: 'twoSeats', text: {}, price: 250 }] }];
/**
 * The cities differ on purpose: Hà Nội has both add-ons, Huế the same premises without add-ons,
 * and Đà Nẵng is absent.
 */
const city = [
  { name: 'Hà Nội', homeType, services: [glass, { name: 'sofaCleaning', text: {}, sofaType: kinds }] },
  { name: 'Huế', homeType, services: [] },
];

/**
 * Takes the place of Jest's own `describe` within this module. Each call starts with a new store,
 * so no case sees the choices of another.
 */
function describe(...steps: AppThunk<unknown>[]) {
  const store = createStore();
  store.dispatch(
    setService({
      _id: 'industrial',
      name: 'INDUSTRIAL_CLEANING',
      detailService: { industrialCleaning: { city } },
    } as unknown as Service),
  );
  store.dispatch(setAddress({ city: 'Hà Nội' }));
  for (const step of steps) store.dispatch(step);
  const { detailIndustrialCleaning: job } = describeIndustrialCleaning(store.getState()) ?? {};
  // The round trip through JSON removes each `text` at any depth and drops keys that are
  // undefined, which leaves names and amounts to compare. Without a job the result is undefined.
  return job && JSON.parse(JSON.stringify(job, (key, value) => (key === 'text' ? undefined : value)));
}

const move =
  (to: string): AppThunk =>
  (dispatch) =>
    void dispatch(setAddress({ city: to }));
/**
 * The order matters: the state belongs to a kind of place and the size to a state. The first two
 * steps alone leave the size open.
 */
const premises = [choosePremises(office), chooseType(newHouse), chooseArea(hundred)];
/**
 * What is passed goes into the state of the premises, beside its name and size.
 */
const ofPremises = (more: object) => ({ name: 'OFFICE', type: { name: 'newHouse', area: { name: '100' }, ...more } });

// Each row starts from complete premises or stops just short of them, so a single gap is enough to
// have no job.
it.each<[string, AppThunk<unknown>[]]>([
  ['the premises have no size', premises.slice(0, 2)],
  ['their size is still to be typed', [...premises, chooseArea(0)]],
  ['the size is not listed for that state', [...premises, chooseType(oldHouse)]],
  ['the place has moved to a city without the service', [...premises, move('Đà Nẵng')]],
])('there is neither price nor booking while %s', (_, steps) => expect(describe(...steps)).toBeUndefined());

// An unfinished add-on is left out without spoiling the rest. An area of 19 is not enough for the
// glass, while 20 is booked in a later case.
it.each<[string, AppThunk<unknown>[]]>([
  ['nobody comes for so few windows', [setAddOn(glass, true), setAddOnArea(glass, 19)]],
  ['no furniture is counted yet', [setAddOn(sofas, true)]],
  ['the last piece of it is taken back', [setPieces(sofas, sofa, seats, 1), setPieces(sofas, sofa, seats, 0)]],
])('the premises keep their price while %s', (_, steps) =>
  expect(describe(...premises, ...steps)).toEqual({ homeType: ofPremises({ optional: [] }), services: [] }),
);

// An add-on left behind without pieces would count as unfinished and keep the customer on the
// add-on screen.
it('the last piece of furniture takes the add-on with it', () => {
  const store = createStore();
  store.dispatch(setService({ detailService: { industrialCleaning: { city } } } as unknown as Service));
  store.dispatch(setAddress({ city: 'Hà Nội' }));
  // One piece adds the add-on without a separate tick, and zero must remove it again.
  for (const quantity of [1, 0]) store.dispatch(setPieces(sofas, sofa, seats, quantity));
  expect(unfinishedAddOn(store.getState())).toBeUndefined();
});

// The second option replaces the first instead of joining it, and null clears the choice.
it('takes one option at most, and none when it is pressed again', () => {
  expect(describe(...premises, chooseOption(furnished), chooseOption(emptied))).toMatchObject({
    homeType: ofPremises({ optional: [{ name: 'emptied' }] }),
  });
  expect(describe(...premises, chooseOption(emptied), chooseOption(null))).toMatchObject({
    homeType: ofPremises({ optional: [] }),
  });
});

it('books what is added, without prices, and leaves out what another city does not have', () => {
  // The price on the item is there to show that it does not reach the booking.
  const all = [
    ...premises,
    setAddOn(glass, true),
    setAddOnArea(glass, 20),
    setPieces(sofas, sofa, { ...(seats as object), price: 250 } as never, 2),
  ];
  const pieces = [{ name: 'sofa', options: [{ name: 'twoSeats', quantity: 2 }] }];
  expect(describe(...all)?.services).toEqual([
    { name: 'glassesCleaning', customArea: 20 },
    { name: 'sofaCleaning', sofaType: pieces },
  ]);
  // Huế has the same premises but no add-ons, so the move empties the services and keeps the rest.
  expect(describe(...all, move('Huế'))).toEqual({ homeType: ofPremises({ optional: [] }), services: [] });
});

// From Friday 10:30 a day ahead is Saturday 10:30, which is past nine that morning, so Sunday at
// 09:00 is the first that fits.
it('proposes the first morning a day ahead, also at a weekend', async () => {
  // The rules for the start stand in the row of the service, so it is put in place before a date
  // is proposed.
  await putServices({ INDUSTRIAL_CLEANING: industrialCleaning });
  const aFriday = new Date('2026-03-06T10:30:00');
  jest.useFakeTimers({ now: aFriday });
  const store = createStore();
  store.dispatch(setService({ _id: 'industrial', name: 'INDUSTRIAL_CLEANING' } as unknown as Service));
  store.dispatch(proposeStart());
  // Restored before the assertion, so that a failing one does not leave later tests with the fake
  // clock.
  jest.useRealTimers();
  // Matches the date and hour as part of the text, so whatever follows the seconds is not
  // compared.
  expect(store.getState().postTask.date).toMatch('2026-03-08T09:00:00');
});
