/*
 * Checks that the booked machines follow the offer of the city, and how they are written as facts
 * and on the card. The small builders make records with just the fields these checks need.
 */
import type { DetailWashingMachine } from '@/lib/records/details.ts';
import type { Service } from '@/lib/records/services.ts';
import { setAddress, setService } from '@/state/booking/booking';
import { createStore } from '@/state/store';
import './texts';
import { machineFacts, machinesLine } from './machines';
import { describeWashingMachines, updateWMTasks } from './slice';

const named = (name: string) => ({ name, text: { en: name.toLowerCase() } }) as never;
const weight = (name: string, ...options: string[]) => ({ ...(named(name) as object), options: options.map(named) });
/**
 * Serves for both sides: a booked machine has one weight as its type, an offered kind has a list
 * of them.
 */
const machine = (name: string, type: object) => ({ ...(named(name) as object), type }) as DetailWashingMachine;
const city = (name: string, ...type: object[]) => ({ name, type });

/**
 * The first and the last share a kind and a weight but differ in extras, so the tests also show
 * that equal keys are not merged.
 */
const machines = [
  machine('TOP', weight('SMALL', 'TUB')),
  machine('FRONT', weight('LARGE', 'TUB', 'SEAL')),
  machine('TOP', weight('SMALL')),
];

function draft(place: string) {
  const store = createStore();
  const offer = [
    city('Hà Nội', machine('TOP', [weight('SMALL', 'TUB')]), machine('FRONT', [weight('LARGE', 'TUB', 'SEAL')])),
    city('Huế', machine('TOP', [weight('LARGE')]), machine('FRONT', [weight('LARGE', 'TUB')])),
    city('Vinh'),
  ];
  // Holds only the path that offeredMachines reads, hence the cast.
  store.dispatch(setService({ detailService: { washingMachine: { city: offer } } } as unknown as Service));
  store.dispatch(setAddress({ city: place }));
  store.dispatch(updateWMTasks(machines));
  return store;
}

// In Huế both TOP machines go, as only LARGE is offered there, and FRONT stays but loses SEAL.
// Vinh offers no kinds, so the job is null and the list undefined.
it.each([
  ['Hà Nội', machines],
  ['Huế', [machine('FRONT', weight('LARGE', 'TUB'))]],
  ['Vinh', undefined],
])('cleans in %s what is cleaned there', (place, booked) => {
  expect(describeWashingMachines(draft(place).getState())?.detailWashingMachine).toEqual(booked);
});

// The last machine has no extras, which gives null in place of an "Add-ons" fact.
it('tells each machine, and on the card how many there are of a kind', () => {
  expect(machineFacts(machines).map((fact) => fact && [fact.label, fact.value])).toEqual([
    ['top', 'small'],
    ['Add-ons', 'tub'],
    ['front', 'large'],
    ['Add-ons', 'tub, seal'],
    ['top', 'small'],
    null,
  ]);
  const lines = machinesLine({ detailWashingMachine: machines } as never, {} as never);
  expect(lines.map(({ text }) => text)).toEqual(['top ×\u00a02', 'front ×\u00a01']);
});
