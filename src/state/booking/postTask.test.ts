/*
 * Runs booking actions against a new store in each case and reads the outcome from the `postTask`
 * draft or from the navigation call. Requests to the backend are mocked and fail unless a case
 * sets its own answer, so no result depends on a server. The cases cover moving the date, toggling
 * an add-on and entering from a campaign.
 */
import { failed, fetchAPI } from '@/lib/backend/http';
import { setCountryCodeToGlobal } from '@/lib/globals';
import * as navigation from '@/lib/navigation';
import type { Service } from '@/lib/records/services.ts';
import { setSetting } from '@/state/app/app';
import { createStore } from '@/state/store';
import { setAddons, setDateTime, setNote, setService } from './booking';
import { changeApartmentOption, changeDateTime, checkPromotionCodeInAppCampaign } from './bookingChanges';

// Keeps the rest of the module real, because `failed` from it builds the default answer below.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const cleaning = { _id: 'cleaning', name: 'CLEANING' } as Service;

function filled() {
  const store = createStore();
  store.dispatch(setService(cleaning));
  store.dispatch(setNote('Ring twice'));
  return store;
}

beforeEach(() => {
  // The reset drops answers and calls left by an earlier case, so it has to come before the
  // default is set.
  setCountryCodeToGlobal('VN');
  jest.mocked(fetchAPI).mockReset().mockResolvedValue(failed(null));
});

it('takes dates as pickers hand them over, and sees when nothing has changed', () => {
  const store = createStore();
  store.dispatch(setDateTime(new Date('2030-03-04T07:00:00Z')));
  const before = store.getState().postTask.date;
  expect(Date.parse(String(before))).toBe(Date.parse('2030-03-04T07:00:00Z'));
  // 14:00 at +07:00 is 07:00 UTC, the instant already stored, so the old string stays. One minute
  // later counts as a change, and the new string is stored with its offset.
  store.dispatch(changeDateTime('2030-03-04T14:00:00+07:00'));
  expect(store.getState().postTask.date).toBe(before);
  store.dispatch(changeDateTime('2030-03-04T14:01:00+07:00'));
  expect(store.getState().postTask.date).toBe('2030-03-04T14:01:00+07:00');
});

it('adds the add-on of an apartment only where there is one', () => {
  const store = filled();
  const apartment = { name: 'APARTMENT', cost: 20 } as const;
  const pet = { name: 'PET', cost: 10 } as const;
  store.dispatch(setAddons([pet]));
  const toggle = (isApartment: boolean) => {
    store.dispatch(changeApartmentOption(isApartment));
    return store.getState().postTask.addons;
  };
  // The service has no add-ons yet, so switching on adds nothing and the pet add-on stays.
  expect(toggle(true)).toEqual([pet]);
  store.dispatch(setService({ ...cleaning, addons: [apartment] }));
  // Switching on twice adds the apartment once; switching off removes it alone.
  expect([toggle(true), toggle(true), toggle(false)]).toEqual([[pet, apartment], [pet, apartment], [pet]]);
});

it('starts a booking from a campaign with its code and its way to pay', async () => {
  const go = jest.spyOn(navigation, 'go').mockImplementation(() => {});
  jest.mocked(fetchAPI).mockResolvedValue({ status: 'success', isSuccess: true, data: { promotion: { code: 'TET' } } });
  const store = filled();
  // The campaign gives just the service id, while the expected route also holds the name.
  store.dispatch(setSetting({ services: [cleaning] } as never));
  await store.dispatch(checkPromotionCodeInAppCampaign({ code: 'TET', serviceId: 'cleaning', paymentMethod: 'MOMO' }));
  expect(go).toHaveBeenCalledWith('PostTaskStep1', {
    serviceId: 'cleaning',
    serviceName: 'CLEANING',
    entryPoint: 'InAppCampaign',
    choices: { promotion: { code: 'TET' }, paymentMethod: { value: 'MOMO' } },
  });
});
