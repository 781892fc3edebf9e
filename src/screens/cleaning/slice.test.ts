/*
 * Runs the cleaning slice in a fresh store per draft and follows how extras, premium, city and
 * tasker change the hours and the described job. Extras go in through changeExtra, which writes
 * the extras and the duration together, so the tests look at both. Dialogs are read through their
 * testing helpers.
 */
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { Service, ServiceRequirement } from '@/lib/records/services.ts';
import { setAddress, setDuration, setForceTasker, setService } from '@/state/booking/booking';
import { endDraft } from '@/state/booking/draft';
import { createStore } from '@/state/store';
import {
  changeExtra,
  describeCleaning,
  offeredExtras,
  postTaskCleaning,
  setPremium,
  setSeeIntroTetCleaning,
} from './slice';

/**
 * The cast lets a test give just the fields that the slice reads.
 */
const extra = (type: number, more: Partial<ServiceRequirement>) => ({ type, text: {}, icon: '', ...more }) as never;
/**
 * Types 1 and 2 bring hours, 3 brings a cost and 4 neither, so each effect shows on its own.
 */
const cooking = extra(1, { duration: 1 });
const ironing = extra(2, { duration: 2 });
const tools = extra(3, { cost: 30_000 });
const vaccinated = extra(4, {});

/**
 * Starts with 4 hours in a city with premium; 0 stands for a booking without hours yet.
 */
function draft(hours = 4) {
  const store = createStore();
  store.dispatch(
    setService({
      _id: 'cleaning',
      name: 'CLEANING',
      requirements: [cooking, ironing, tools, vaccinated],
      premiumOptions: { applyForCities: ['Hà Nội'] },
    } as unknown as Service),
  );
  store.dispatch(setAddress({ city: 'Hà Nội' }));
  store.dispatch(setDuration(hours));
  return store;
}
const typesOf = (extras: readonly { type: number }[] = []) => extras.map(({ type }) => type);

beforeEach(() => {
  // The shortest and longest cleaning depend on the country: here 3 and 6 hours.
  setCountryCodeToGlobal('VN');
  void leaveDialogs();
});

it('an extra brings its hours and takes them away again; one that costs money leaves the time alone', async () => {
  const store = draft();
  const seen: number[][] = [];
  // Cooking comes twice, as the second press takes it back: 4 + 1 = 5, tools leave 5, then 5 - 1 =
  // 4.
  for (const entry of [cooking, tools, cooking]) {
    store.dispatch(changeExtra(entry));
    const { addOnService: extras } = postTaskCleaning.read(store.getState());
    seen.push([store.getState().postTask.duration, ...typesOf(extras)]);
  }
  expect(seen).toEqual([
    [5, 1],
    [5, 1, 3],
    [4, 3],
  ]);
});

it('without hours yet, an extra comes on top of the shortest cleaning', async () => {
  // Zero is falsy, so changeExtra falls back to the shortest length: 3, which the mocked extra
  // should raise.
  const store = draft(0);
  store.dispatch(changeExtra(cooking));
  expect(store.getState().postTask.duration).toBe(3);
});

// Ironing makes 4 + 2 = 6, which is just allowed. Cooking would make 7, so neither the extra nor
// its hour is stored and the dialog opens.
it('nobody stays longer than a booking may last', async () => {
  const store = draft();
  store.dispatch(changeExtra(ironing));
  store.dispatch(changeExtra(cooking));
  expect(store.getState().postTask.duration).toBe(6);
  expect(typesOf(postTaskCleaning.read(store.getState()).addOnService)).toEqual([2]);
  expect(readDialog()[0]).toContain('6 hours at most');
});

interface Choice {
  isPremium?: boolean;
  city?: string;
  tasker?: { _id?: string; hasCleaningKit?: boolean };
}

// Type 4 is missing from all the offers, since vaccination is hidden as an extra. Where tools are
// hidden, the job leaves them out too.
it.each<[string, Choice, number[], object]>([
  ['usually', {}, [1, 2, 3], { requirements: [{ type: 3 }] }],
  ['with premium, which brings its own', { isPremium: true }, [1, 2], { isPremium: true }],
  ['where premium is not offered', { isPremium: true, city: 'Đà Nẵng' }, [1, 2, 3], { requirements: [{ type: 3 }] }],
  ['by a chosen tasker without any', { tasker: { _id: 'lan' } }, [1, 2], {}],
  [
    'by a chosen tasker who has some',
    { tasker: { _id: 'lan', hasCleaningKit: true } },
    [1, 2, 3],
    { requirements: [{ type: 3 }] },
  ],
])('tools are brought %s', async (_when, { isPremium = false, city = 'Hà Nội', tasker = {} }, offered, job) => {
  const store = draft();
  // Tools are chosen first, so the later changes have to drop them from the job without touching
  // the stored choice.
  store.dispatch(changeExtra(tools));
  store.dispatch(setPremium(isPremium));
  store.dispatch(setAddress({ city }));
  store.dispatch(setForceTasker(tasker));
  expect(typesOf(offeredExtras(store.getState()))).toEqual(offered);
  expect(describeCleaning(store.getState())).toEqual(job);
});

// The flag for the introduction belongs to the phone and outlasts the draft; the extras and
// premium belong to the booking and go back to their first values.
it('begins anew with the next draft, without showing the introduction for Tet again', () => {
  const store = draft();
  store.dispatch(changeExtra(tools));
  store.dispatch(setPremium());
  store.dispatch(setSeeIntroTetCleaning());
  store.dispatch(endDraft());
  expect(postTaskCleaning.read(store.getState())).toEqual({
    addOnService: [],
    isPremium: false,
    isShowIntroTetCleaning: false,
  });
});
