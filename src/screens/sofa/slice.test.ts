/*
 * Follows a choice from the store to the job that would be booked, for both slices. Each case
 * starts with a fresh draft whose service offers things in two cities, dispatches its changes in
 * order and compares the description of the job. Moving the address from 'Here' to 'There' shows
 * what survives a change of city. An expected null means that there is nothing to book.
 */
import type { Service } from '@/lib/records/services.ts';
import { setAddress, setService } from '@/state/booking/booking';
import { createStore } from '@/state/store';
import {
  describeSofa,
  type Piece,
  setCarpetData,
  setCleaningData,
  setCurtainWashingQty,
  setCurtainWashingType,
  setMattressData,
  settleCurtains,
  withoutNotes,
} from './slice';
import { changeKind, describeSofaThailand, type Kind, setMattressData as setBeds } from './sliceThailand';
import './texts';

/**
 * The wording plays no part in these cases; the text only has to reach the job unchanged.
 */
const text = {} as never;
const named = (name: string) => ({ name, text });
/**
 * `key` is an object with a name or a type, the two things by which keyOf tells pieces apart.
 */
const some = (key: object, quantity = 1) => ({ ...key, text, quantity }) as Piece;

/**
 * The address is needed as much as the service: the offer is found by the name of its city, and
 * without a match no piece counts as chosen.
 */
function draft(detail: Partial<Service>) {
  const store = createStore();
  store.dispatch(setService({ _id: 'sofa', name: 'SofaCleaning', ...detail } as Service));
  store.dispatch(setAddress({ city: 'Here' }));
  return store;
}

/**
 * Whatever the store's dispatch accepts, so that a table can mix plain actions with thunks such as
 * settleCurtains.
 */
type Change = Parameters<ReturnType<typeof draft>['dispatch']>[0];

describe('outside Thailand', () => {
  // 'normal' is the stool that needs a sofa, 'round' one that does not.
  const kind = { ...named('fabric'), typeSofa: [named('large')], stool: [named('normal'), named('round')], others: [] };
  // Type 3 equals BY_THE_PIECE, so washing[1] is the washing that has a quantity.
  const washing = [1, 3].map((type) => ({ type, text }));
  const mattress = [{ type: 'double', text }];
  // 'There' has the same mattress but no sofas, carpets or curtains, so only the mattress outlasts
  // the move.
  const city = [
    { name: 'Here', sofa: [kind], mattress, carpet: [{ type: 'small', text }], curtain: { dryclean: [], washing } },
    { name: 'There', sofa: [], mattress, carpet: [] },
  ];
  const byThePiece = washing[1] as never;

  // In the stool case the sofa has to be set first: setCleaningData starts from chosenPieces,
  // which would already have dropped the 'normal' stool without one. Once the sofa is gone,
  // 'round' remains and the empty lists are left out of the job. Five curtains block the whole
  // job, even with a mattress chosen, until settleCurtains raises them to 16.
  it.each<[string, Change[], object | null]>([
    ['nothing without a choice', [], null],
    [
      'a stool that goes with a sofa only as long as there is one',
      [
        setCleaningData({ name: 'fabric', typeSofa: [some(named('large'))] }),
        setCleaningData({ name: 'fabric', stool: [some(named('normal')), some(named('round'))] }),
        setCleaningData({ name: 'fabric', typeSofa: [] }),
      ],
      { sofa: [{ ...named('fabric'), stool: [some(named('round'))] }] },
    ],
    [
      'nothing while there are too few curtains',
      [setMattressData([some({ type: 'double' })]), setCurtainWashingType(byThePiece), setCurtainWashingQty(5)],
      null,
    ],
    [
      'as many curtains as are worth the way, once the field is left',
      [setCurtainWashingType(byThePiece), setCurtainWashingQty(5), settleCurtains()],
      { curtain: { washing: [{ type: 3, text, quantity: 16 }] } },
    ],
    [
      'what another city offers, too',
      [
        setMattressData([some({ type: 'double' }, 2)]),
        setCarpetData([some({ type: 'small' })]),
        setCleaningData({ name: 'fabric', typeSofa: [some(named('large'))] }),
        setAddress({ city: 'There' }),
      ],
      { mattress: [some({ type: 'double' }, 2)] },
    ],
  ])('books %s', (_what, changes, detailSofa) => {
    const store = draft({ detailSofa: { city } });
    for (const change of changes) store.dispatch(change);
    // The tables give only the details; the duration of 1 that jobOf adds is put around them here,
    // and null stays null.
    expect(describeSofa(store.getState())).toEqual(detailSofa && { duration: 1, detailSofa });
  });

  it('asks for no new price while a note is written', () => {
    const store = draft({ detailSofa: { city } });
    // Both calls share a store, but each returns the job as it was right after its own change.
    // Without an argument the note is undefined, and the pass through JSON drops the key.
    const priced = (note?: string) => {
      store.dispatch(setMattressData([{ ...some({ type: 'double' }), note }]));
      return withoutNotes(describeSofa(store.getState()) ?? {});
    };
    expect(priced('A coffee stain')).toEqual(priced());
  });
});

describe('in Thailand', () => {
  // Only the offer holds these prices. The curtain case sets a type without them and still expects
  // them in the job, along with the place 'onSite' that no change has set.
  const prices = [{ name: 'onSite', price: 300 }];
  const sofa = [{ ...named('dustMites'), type: [named('12seats')] }];
  const curtain = [{ ...named('window'), type: [{ ...named('sheer'), prices }] }];
  const carpet = [{ ...named('floorCarpet'), type: [named('small')] }];
  const city = [
    { name: 'Here', sofa, bed: [named('deepClean')], curtain, carpet },
    { name: 'There', sofa, bed: [], curtain: [], carpet: [] },
  ];
  // Writes sizes and further seats in one change, so a case can combine seats with an empty list
  // of sofas.
  const seats = (additionalSeat: number, type: Kind['type']) =>
    changeKind('sofa', 'dustMites', { type, additionalSeat });

  // Two further seats without a sofa book nothing. After the move the sofa stays, as 'There'
  // offers it too, while the bed is dropped. The carpet of its own size keeps an empty `type`,
  // where the job outside Thailand would leave an empty list out.
  it.each<[string, Change[], object | null]>([
    ['no seats without a sofa', [seats(2, [])], null],
    [
      'a sofa with further seats, here and there',
      [
        seats(2, [{ ...named('12seats'), quantity: 1 }]),
        setBeds([{ ...named('deepClean'), quantity: 1 }]),
        setAddress({ city: 'There' }),
      ],
      { sofa: [{ ...named('dustMites'), type: [some(named('12seats'))], additionalSeat: 2 }] },
    ],
    [
      'curtains at home, unless the customer wants it otherwise',
      [changeKind('curtain', 'window', { type: [{ ...named('sheer'), quantity: 2 }] })],
      { curtain: [{ ...named('window'), serviceOption: 'onSite', type: [{ ...some(named('sheer'), 2), prices }] }] },
    ],
    [
      'a carpet of its own size',
      [changeKind('carpet', 'floorCarpet', { customArea: 12, quantityCustomArea: 1 })],
      { carpet: [{ ...named('floorCarpet'), type: [], customArea: 12, quantityCustomArea: 1 }] },
    ],
  ])('books %s', (_what, changes, detailSofaTH) => {
    const store = draft({ detailSofaTH: { city } });
    for (const change of changes) store.dispatch(change);
    expect(describeSofaThailand(store.getState())).toEqual(detailSofaTH && { duration: 1, detailSofaTH });
  });
});
