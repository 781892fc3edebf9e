import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { answerDialog, readDialog } from '@/lib/dialogs/testing';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { setAddress, setDateTime, setDuration, setService } from '@/state/booking/booking';
import { createStore } from '@/state/store';
import { fitStart } from './checkStart';

const postingLimits = { from: '08:00:00', to: '20:00:00' };
const MOVED = 'Taskers work until 08:00 PM, so your booking now starts at 12:00 PM.';

it.each([
  ['stays', 6, '2030-03-04T14:00:00+08:00', '2030-03-04T14:00:00+08:00'],
  ['becomes the latest that leaves enough time', 8, '2030-03-04T14:00:00+08:00', '2030-03-04T12:00:00+08:00'],
  ['is left to the customer where no day is long enough', 13, '2030-03-04T14:00:00+08:00', '2030-03-04T14:00:00+08:00'],
])('a start %s', async (_, hours, start, then) => {
  saveSupportCityToGlobal([{ name: 'Bali', timezone: 'Asia/Makassar' } as SupportCity]);
  const store = createStore();
  store.dispatch(setService({ _id: 'care', name: 'ELDERLY_CARE', postingLimits } as Service));
  store.dispatch(setAddress({ city: 'Bali' }));
  store.dispatch(setDuration(hours));
  store.dispatch(setDateTime(start));

  const fitting = store.dispatch(fitStart());
  if (start !== then) {
    expect(readDialog()[0]).toBe(MOVED);
    await answerDialog('Got it');
  }
  await fitting;
  expect(store.getState().postTask.date).toBe(then);
  expect(readDialog()).toEqual([]);
});
