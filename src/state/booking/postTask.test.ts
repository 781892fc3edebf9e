import { failed, fetchAPI } from '@/lib/backend/http';
import { setCountryCodeToGlobal } from '@/lib/globals';
import * as navigation from '@/lib/navigation';
import type { Service, ServiceRequirement } from '@/lib/records/services.ts';
import { keyValue } from '@/platform/keyValue';
import { setSetting } from '@/state/app/app';
import { createPersistor } from '@/state/persistence';
import { createStore } from '@/state/store';
import {
  resetAllState,
  resetFullState,
  resetStateToPostTask,
  resetStateWithoutService,
  resetStateWithoutServiceAndDate,
  setAddons,
  setDateOptions,
  setDateTime,
  setForceTasker,
  setHomeNumber,
  setLoadingPrice,
  setNote,
  setPostTaskRelatedTask,
  setPreviousServiceId,
  setPrice,
  setService,
  startBooking,
} from './booking';
import { addOnService, changeApartmentOption, changeDateTime, checkPromotionCodeInAppCampaign } from './bookingChanges';
import type { PostTaskState } from './postTask';
import { registerServices } from './serviceDefinitions';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const cleaning = { _id: 'cleaning', name: 'CLEANING' } as Service;
const chain = { relatedTaskId: 'move', service: { name: 'HOME_MOVING' as const } };

function filled() {
  const store = createStore();
  store.dispatch(setService(cleaning));
  store.dispatch(setHomeNumber('12B'));
  store.dispatch(setDateTime('2030-03-04T14:00:00+07:00'));
  store.dispatch(setForceTasker({ _id: 'lan' }));
  store.dispatch(setDateOptions([{ date: '2030-03-05T14:00:00+07:00' }]));
  store.dispatch(setNote('Ring twice'));
  store.dispatch(setPostTaskRelatedTask(chain));
  return store;
}
const FILLED = ['service', 'homeNumber', 'date', 'forceTasker', 'dateOptions', 'note', 'relatedTask'] as const;

beforeEach(() => {
  setCountryCodeToGlobal('VN');
  jest.mocked(fetchAPI).mockReset().mockResolvedValue(failed(null));
});

it.each<[string, () => { type: string }, readonly (keyof PostTaskState)[]]>([
  ['everything but the chain', resetFullState, ['relatedTask']],
  ['the job, not the place', resetAllState, ['homeNumber', 'relatedTask']],
  ['the choices', resetStateWithoutService, ['service', 'homeNumber', 'relatedTask']],
  [
    'the choices of another service',
    resetStateWithoutServiceAndDate,
    ['service', 'homeNumber', 'date', 'forceTasker', 'relatedTask'],
  ],
  ['what has a price', resetStateToPostTask, FILLED],
])('forgets %s', (_, reset, kept) => {
  const fresh = createStore().getState().postTask;
  const store = filled();
  const before = store.getState().postTask;
  store.dispatch(reset());
  const after = store.getState().postTask;
  expect(FILLED.filter((field) => after[field] === before[field])).toEqual(FILLED.filter((f) => kept.includes(f)));
  expect(after).toMatchObject({ ...fresh, ...Object.fromEntries(kept.map((field) => [field, before[field]])) });
});

it('survives a restart without waiting for a price that nobody asks for any more', async () => {
  const store = filled();
  const persistor = createPersistor(store);
  await persistor.restoreState();
  store.dispatch(setNote('Ring once'));
  store.dispatch(setLoadingPrice(true));
  await persistor.flush();
  const next = createStore();
  await createPersistor(next).restoreState();
  expect(next.getState().postTask).toMatchObject({ note: 'Ring once', homeNumber: '12B', isLoadingPrice: false });
  await keyValue.remove('persist:postTask');
});

it('takes dates as pickers hand them over, and sees when nothing has changed', () => {
  const store = createStore();
  store.dispatch(setDateTime(new Date('2030-03-04T07:00:00Z')));
  const before = store.getState().postTask.date;
  expect(Date.parse(String(before))).toBe(Date.parse('2030-03-04T07:00:00Z'));
  store.dispatch(changeDateTime('2030-03-04T14:00:00+07:00'));
  expect(store.getState().postTask.date).toBe(before);
  store.dispatch(changeDateTime('2030-03-04T14:01:00+07:00'));
  expect(store.getState().postTask.date).toBe('2030-03-04T14:01:00+07:00');
});

it('adds and takes away extras, and the add-on of an apartment only where there is one', () => {
  registerServices([]);
  const store = filled();
  const [iron, cook] = [{ type: 2 }, { type: 1 }] as ServiceRequirement[];
  for (const extra of [iron, cook, iron]) store.dispatch(addOnService(extra as ServiceRequirement));
  expect(store.getState().postTask.addOnService).toEqual([cook]);

  const apartment = { name: 'APARTMENT', cost: 20 } as const;
  const pet = { name: 'PET', cost: 10 } as const;
  store.dispatch(setAddons([pet]));
  const toggle = (isApartment: boolean) => {
    store.dispatch(changeApartmentOption(isApartment));
    return store.getState().postTask.addons;
  };
  expect(toggle(true)).toEqual([pet]);
  store.dispatch(setService({ ...cleaning, addons: [apartment] }));
  expect([toggle(true), toggle(true), toggle(false)]).toEqual([[pet, apartment], [pet, apartment], [pet]]);
});

it('begins anew for another service', () => {
  const store = filled();
  store.dispatch(setPreviousServiceId(cleaning._id));
  store.dispatch(startBooking(cleaning, 'Home'));
  expect(store.getState().postTask.note).toBe('Ring twice');
  store.dispatch(startBooking({ _id: 'ironing', name: 'IRONING' }, 'QuickAction'));
  expect(store.getState().postTask).toMatchObject({ note: '', homeNumber: '12B', entryPoint: 'QuickAction' });
});

it('starts a booking from a campaign with its code and its way to pay', async () => {
  const go = jest.spyOn(navigation, 'go').mockImplementation(() => {});
  jest.mocked(fetchAPI).mockResolvedValue({ status: 'success', isSuccess: true, data: { promotion: { code: 'TET' } } });
  const store = filled();
  store.dispatch(setPreviousServiceId('ironing'));
  store.dispatch(setPrice(null));
  store.dispatch(setSetting({ services: [cleaning] } as never));
  await store.dispatch(checkPromotionCodeInAppCampaign({ code: 'TET', serviceId: 'cleaning', paymentMethod: 'MOMO' }));
  expect(store.getState().postTask).toMatchObject({
    promotion: { code: 'TET' },
    paymentMethod: { value: 'MOMO' },
    isPreferredPaymentMethod: true,
    entryPoint: 'InAppCampaign',
    note: '',
  });
  expect(go).toHaveBeenCalledWith('PostTaskStep1', { serviceId: 'cleaning', serviceName: 'CLEANING' });
});
