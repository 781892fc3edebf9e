/*
 * Runs goOn for a few registered services and checks which screen it asks the navigation for. The
 * navigation functions are spies that do nothing, so the step to leave is passed in by hand and
 * each result is read from the calls. The services share one mocked loader, which a test can make
 * fail once.
 */
import { getDialogs } from '@/lib/dialogs/dialogs';
import * as navigation from '@/lib/navigation';
import type { Location, User } from '@/lib/records/account.ts';
import type { Service } from '@/lib/records/services.ts';
import { app } from '@/state/app/app';
import { createStore } from '@/state/store';
import { setService } from './booking';
import { registerServices, type ServiceRow, USUAL_WAY } from './services';
import { goOn } from './way';

const go = jest.spyOn(navigation, 'go').mockImplementation(() => {});
const replaceWith = jest.spyOn(navigation, 'replaceWith').mockImplementation(() => {});
const goBack = jest.spyOn(navigation, 'goBack').mockImplementation(() => {});

const kind = 'more';
const code = jest.fn(async (): Promise<{ default: ServiceRow }> => ({ default: { complaint: {}, change: null } }));
registerServices([
  { name: 'CLEANING', kind, way: USUAL_WAY, load: code },
  { name: 'NAIL', kind, way: ['PostTaskStep2', 'ChooseAddress', 'PostTaskStep3', 'Note', 'PostTaskStep4'], load: code },
]);

function booking(name: Service['name'], locations: Partial<Location>[] = [{ address: '1 Lê Lợi' }]) {
  const store = createStore();
  // The saved locations decide whether ChooseAddress is opened or the map takes its place, so a
  // test passes an empty list for a customer without a place.
  store.dispatch(app.actions.updateUser({ locations } as User));
  store.dispatch(setService({ _id: 's', name } as Service));
  return store;
}

// Clears the recorded calls but keeps the implementations, so the spies still don't navigate.
beforeEach(() => jest.clearAllMocks());

it('leads each service along its own way', async () => {
  const home = booking('CLEANING');
  // Without a step to start from, goOn takes the way from its beginning and replaces the current
  // screen instead of opening one on top.
  await home.dispatch(goOn(undefined, 'ServiceIntroduction'));
  expect(replaceWith).toHaveBeenCalledWith('ChooseAddress', { entryPoint: 'ServiceIntroduction' });
  await home.dispatch(goOn('PostTaskStep3'));
  expect(go).toHaveBeenLastCalledWith('PostTaskStep4', undefined);
  const nails = booking('NAIL');
  await nails.dispatch(goOn());
  expect(replaceWith).toHaveBeenLastCalledWith('PostTaskStep2', undefined);
  await nails.dispatch(goOn('PostTaskStep3'));
  expect(go).toHaveBeenLastCalledWith('Note', undefined);
});

it('asks on the map who has no place yet, and goes on from there', async () => {
  const store = booking('NAIL', []);
  // The next step would be ChooseAddress, but with no place to choose and a row that asks for
  // nothing special, goOn opens the map instead.
  await store.dispatch(goOn('PostTaskStep2'));
  const [name, params] = go.mock.lastCall as unknown as ['Map', NonNullable<navigation.RouteParams['Map']>];
  expect(name).toBe('Map');
  params.callback?.({ address: 'from the map', homeType: 'HOME', description: '12' });
  expect(store.getState().postTask).toMatchObject({ address: { address: 'from the map' }, homeNumber: '12' });
  // Goes on as if from ChooseAddress, the second step of NAIL, so PostTaskStep3 comes next. The
  // entry point falls back to 'Map'.
  params.next?.();
  await new Promise(setImmediate);
  expect(go).toHaveBeenLastCalledWith('PostTaskStep3', { entryPoint: 'Map' });
});

it('stays where it is while the code of the service can’t be had, and tries again', async () => {
  code.mockRejectedValueOnce(new Error('offline'));
  // No earlier test has loaded this name, so the rejection set up above meets its first load.
  registerServices([{ name: 'IRONING', kind, way: USUAL_WAY, load: code }]);
  const store = booking('IRONING');
  const first = store.dispatch(goOn('PostTaskStep2'));
  await new Promise(setImmediate);
  // goOn waits for this dialog. After a failed load it returns without moving, since it was given
  // a step to stay on.
  getDialogs()[0]?.answer();
  await first;
  expect(go).not.toHaveBeenCalled();
  await store.dispatch(goOn('PostTaskStep2'));
  expect(go).toHaveBeenCalledWith('PostTaskStep3', undefined);
  expect(goBack).not.toHaveBeenCalled();
});
