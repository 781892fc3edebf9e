/*
 * Switches a cleaning to a deep cleaning in a real store, with a registered entry whose loader
 * answers at once. A subscriber watches for the moment the new service appears in the state.
 */
import type { Settings } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { setSetting } from '@/state/app/app';
import { setForceTasker, setService } from '@/state/booking/booking';
import { registerServices, serviceRow, USUAL_WAY } from '@/state/booking/services';
import { createStore } from '@/state/store';
import { switchToDeepCleaning } from './switchToDeepCleaning';

it('opens the deep cleaning once its code is loaded, for the same tasker and season', async () => {
  const load = async () => ({ default: { complaint: {}, change: null } });
  registerServices([{ name: 'DEEP_CLEANING', kind: 'cleaning', way: USUAL_WAY, load }]);
  const store = createStore();
  // Both are marked for Tet, as the season is kept only when old and new service have it.
  const [cleaning, deep] = ['CLEANING', 'DEEP_CLEANING'].map((name) => ({ _id: name, name, isTet: true }) as Service);
  store.dispatch(setSetting({ services: [cleaning, deep] } as Settings));
  store.dispatch(setService(cleaning as Service));
  store.dispatch(setForceTasker({ _id: 'lan' }));
  const rows: unknown[] = [];
  store.subscribe(() => {
    const { name } = store.getState().postTask.service ?? {};
    // Looks the row up at the moment of the change; after the switch has ended it would be there
    // in either order.
    if (name === 'DEEP_CLEANING') rows.push(serviceRow(name));
  });
  await store.dispatch(switchToDeepCleaning());
  // Had the draft begun before the load was done, the first row would be undefined.
  expect(rows[0]).toBeDefined();
  expect(store.getState().postTask).toMatchObject({ forceTasker: { _id: 'lan' }, service: { isTet: true } });
});
