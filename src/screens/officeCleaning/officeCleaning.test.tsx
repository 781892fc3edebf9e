/*
 * Checks which job the office slice books, how a stored plan keeps its hours, and where the way
 * leads after the address. The table tests each work on a fresh store and look only at the
 * described job. The last group drives the shared store through rendered screens, so what one test
 * leaves in that store is there for the next.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { currentScreen } from '@/lib/navigation';
import type { Settings } from '@/lib/records/foundation.ts';
import type { SubscriptionPackage } from '@/lib/records/plans.ts';
import type { AreaOption, Service, ServiceRequirement } from '@/lib/records/services.ts';
import { app } from '@/state/app/app';
import { setAddress, setDateTime, setForceTasker, setService } from '@/state/booking/booking';
import { planDraft } from '@/state/booking/planDraft';
import { registerServices } from '@/state/booking/services';
import { goOn } from '@/state/booking/way';
import { createStore, store } from '@/state/store';
import ChooseWorkingTime from './ChooseWorkingTime';
import { officeCleaning } from './feature';
import monthlyRow from './plan';
import row from './service';
import { changeExtra, describeOfficeCleaning, setDetailOfficeCleaning } from './slice';

const size = (area: number, numberOfTaskers: number, duration: number): AreaOption => ({
  area,
  numberOfTaskers,
  duration,
});
const extra = (type: number, duration?: number) => ({ type, duration, text: {}, icon: '' }) as ServiceRequirement;
/**
 * Windows and fridge take an hour each. Carpet names no hours, so it must count as zero and not
 * spoil the sum.
 */
const [windows, carpet, fridge] = [extra(6, 1), extra(7), extra(8, 1)] as const;
const city = [{ name: 'Huế' }];
/**
 * Both sizes take 2 hours, so a difference in the total can only come from the extras.
 */
const office = {
  _id: 'office',
  name: 'OFFICE_CLEANING',
  city,
  requirements: [windows, carpet, fridge],
  detailService: { officeCleaning: { areas: [{ name: 'SMALL', options: [size(50, 1, 2), size(80, 2, 2)] }] } },
} as unknown as Service;
const monthly = { _id: 'monthly', name: 'OFFICE_CLEANING_SUBSCRIPTION', city } as unknown as Service;

// Each row gives the size, the extras in the order of pressing, and the job. All three extras make
// 2 + 1 + 0 + 1 = 4 hours. Windows pressed twice cancel out, which leaves the fridge and 2 + 1 =
// 3. A size with 3 taskers matches nothing, so there is no job at all, whatever the extras.
it.each<[string, AreaOption | null, ServiceRequirement[], object | null]>([
  [
    'the smallest office to begin with',
    null,
    [],
    { duration: 2, detailOfficeCleaning: { area: 50, numberOfTaskers: 1 } },
  ],
  [
    'the hours of all extras on top of those of the office',
    size(80, 2, 2),
    [windows, carpet, fridge],
    {
      duration: 4,
      detailOfficeCleaning: { area: 80, numberOfTaskers: 2 },
      requirements: [{ type: 6 }, { type: 7 }, { type: 8 }],
    },
  ],
  [
    'no extra that was taken back',
    null,
    [windows, fridge, windows],
    { duration: 3, detailOfficeCleaning: { area: 50, numberOfTaskers: 1 }, requirements: [{ type: 8 }] },
  ],
  ['no size that is not offered any more', size(80, 3, 2), [windows], null],
])('books %s', (_, chosen, extras, job) => {
  const draft = createStore();
  draft.dispatch(setService(office));
  draft.dispatch(setDetailOfficeCleaning(chosen));
  // One after the other, since each change starts from the extras that the one before left in the
  // store.
  for (const one of extras) draft.dispatch(changeExtra(one));
  expect(describeOfficeCleaning(draft.getState())).toEqual(job);
});

// The stored plan has 4 hours and its size takes 2. With no extras named, the other 2 hours are
// kept: 2 + 2 = 4. With windows named, nothing is kept and the extra counts by itself: 2 + 1 = 3.
it.each([
  ['does not name', undefined, 4],
  ['names', [{ type: 6 }], 3],
])('a plan that is there keeps the hours of extras that it %s', (_, requirements, duration) => {
  const draft = createStore();
  // The plan's name on the office's service, because the sizes and extras are read from the
  // service that is booked.
  draft.dispatch(setService({ ...office, name: monthly.name }));
  const { setStored, setWeekdays, setMonth } = planDraft.actions;
  const stored = { duration: 4, detailOfficeCleaning: size(50, 1, 2), requirements } as SubscriptionPackage;
  for (const action of [setStored(stored), setWeekdays([1]), setMonth(1), setDateTime('2030-03-04T08:00:00+07:00')])
    draft.dispatch(action as Parameters<typeof draft.dispatch>[0]);
  if (requirements) draft.dispatch(changeExtra(windows));
  expect(monthlyRow.order?.describeJob(draft.getState())?.duration).toBe(duration);
});

describe('between one day and every month', () => {
  // Loads the row of the single service, as these tests only look at where the way of a plan
  // leads.
  const plan = { name: monthly.name, kind: 'more', load: async () => ({ default: row }) } as const;

  // Brings the booking to the point where the address is confirmed. Settings, service and address
  // are in the store before the way goes on.
  async function afterAddress(...services: Parameters<typeof registerServices>[0]) {
    registerServices([officeCleaning, ...services]);
    store.dispatch(app.actions.setSetting({ services: [office, monthly] } as Settings));
    store.dispatch(setService(office));
    store.dispatch(setAddress({ address: '1 Lê Lợi', city: 'Huế' }));
    await renderScreens({
      ChooseAddress: () => null,
      OfficeCleaningChooseWorkingTime: ChooseWorkingTime,
      PostTaskStep2: () => null,
      PostTaskStep3: () => null,
    });
    await act(async () => store.dispatch(goOn('ChooseAddress')));
  }
  const choose = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));
  // Screen and service together, since the choice may change both.
  const where = () => [currentScreen()?.name, store.getState().postTask.service?.name];

  it('nobody is asked as long as there is no plan to book, or a tasker is chosen', async () => {
    await afterAddress({ ...plan, way: [] });
    expect(where()).toEqual(['PostTaskStep2', 'OFFICE_CLEANING']);
    // The first set of screens is taken down before the helper renders another.
    await screen.unmount();
    store.dispatch(setForceTasker({ _id: 'lan' }));
    await afterAddress({ ...plan, way: ['ChooseAddress', 'PostTaskStep3'] });
    expect(where()).toEqual(['PostTaskStep2', 'OFFICE_CLEANING']);
    // The store is shared, so the chosen tasker is taken out again for the test that follows.
    store.dispatch(setForceTasker({}));
  });

  it('the customer chooses, and each goes its own way from the same place', async () => {
    await afterAddress({ ...plan, way: ['ChooseAddress', 'PostTaskStep3'] });
    expect(where()).toEqual(['OfficeCleaningChooseWorkingTime', 'OFFICE_CLEANING']);
    await choose('btnChooseMonth');
    expect(where()).toEqual(['PostTaskStep3', 'OFFICE_CLEANING_SUBSCRIPTION']);
    // The change of service must not cost the customer the address already given.
    expect(store.getState().postTask.address?.address).toBe('1 Lê Lợi');
  });
});
