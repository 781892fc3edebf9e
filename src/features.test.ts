import { followUpsOf } from '@/components/booking/confirm/followUps';
import { SERVICES } from '@/lib/constants/services.ts';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import type { Location } from '@/lib/records/account.ts';
import type { Settings, SupportCity } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { setSetting } from '@/state/app/app';
import {
  setAddress,
  setDateOptions,
  setDateTime,
  setDuration,
  setForceTasker,
  setNote,
  setService,
} from '@/state/booking/booking';
import { takePlace } from '@/state/booking/bookingPlace';
import { beginDraft, proposeStart } from '@/state/booking/draft';
import type { RelatedTask } from '@/state/booking/postTask';
import { isBookable, loadService } from '@/state/booking/services';
import { createStore } from '@/state/store';
import './features';

const CITY = 'Hồ Chí Minh';

afterEach(() => jest.useRealTimers());

it.each([
  ['CLEANING', '2030-03-05T08:50', '2030-03-06T09:00'],
  // Whoever fetches clothes or lifts carpets needs a day to get ready.
  ['LAUNDRY', '2030-03-05T08:50', '2030-03-07T09:00'],
  ['OFFICE_CARPET_CLEANING', '2030-03-05T08:50', '2030-03-07T09:00'],
  // A day has to lie between, and the time that booking takes.
  ['INDUSTRIAL_CLEANING', '2030-03-05T07:50', '2030-03-06T09:00'],
  ['INDUSTRIAL_CLEANING', '2030-03-05T08:50', '2030-03-07T09:00'],
])('%s, begun at %s, opens with %s', async (name, now, start) => {
  await loadService(name);
  jest.useFakeTimers({ now: new Date(`${now}:00+07:00`) });
  saveSupportCityToGlobal([{ name: CITY, key: CITY, timezone: 'Asia/Ho_Chi_Minh' } as SupportCity]);
  const store = createStore();
  store.dispatch(setAddress({ city: CITY } as Location));
  store.dispatch(setService({ _id: name, name, defaultTaskTime: 9 } as Service));
  store.dispatch(proposeStart());
  expect(store.getState().postTask.date).toBe(`${start}:00+07:00`);
});

it.each(Object.values(SERVICES).filter(isBookable))(
  '%s holds what was chosen, however often its steps are opened',
  async (name) => {
    await loadService(name);
    jest.useFakeTimers({ now: new Date('2030-03-05T08:50:00+07:00') });
    const service = { _id: name, name, defaultTaskTime: 9, city: [] } as unknown as Service;
    const store = createStore();
    const open = () => {
      store.dispatch(beginDraft(service, { entryPoint: 'Home' }));
      store.dispatch(takePlace({ address: '12 Lê Lợi', city: CITY }));
      store.dispatch(proposeStart());
    };
    open();
    const chosen = { duration: 5, date: '2030-03-22T15:00:00+07:00', forceTasker: { _id: 'ha' }, note: 'Ring twice' };
    store.dispatch(setDuration(chosen.duration));
    store.dispatch(setDateTime(chosen.date));
    store.dispatch(setForceTasker(chosen.forceTasker));
    store.dispatch(setNote(chosen.note));
    open();
    expect(store.getState().postTask).toMatchObject(chosen);
  },
);

it('a plan finds its own taskers, whoever was asked for a single visit', () => {
  const store = createStore();
  const begin = (name: string) =>
    store.dispatch(beginDraft({ _id: name, name, city: [] } as unknown as Service, { entryPoint: 'Home' }));
  begin('CLEANING');
  store.dispatch(setForceTasker({ _id: 'ha' }));
  store.dispatch(setDateOptions([{ date: '2030-03-22T15:00:00+07:00' }, { date: '2030-03-23T15:00:00+07:00' }]));
  store.dispatch(setNote('Ring twice'));
  begin('CLEANING_SUBSCRIPTION');
  const { forceTasker, dateOptions, note } = store.getState().postTask;
  expect([forceTasker, dateOptions, note]).toEqual([{}, [], 'Ring twice']);
});

const home = (city: string) => ({
  addressDetail: { address: `1 ${city}`, phone: '0900', taskPlace: { country: 'VN', city, district: '1' } },
});
const move: RelatedTask = {
  service: { name: 'HOME_MOVING' },
  oldHomeDetail: home('Huế'),
  newHomeDetail: home('Đà Nẵng'),
};

it.each<[string, RelatedTask, string[]]>([
  [
    'after machines, the other appliances',
    { service: { name: 'INDUSTRIAL_CLEANING' }, servicesPosted: [{ name: 'WASHING_MACHINE' }] },
    ['WATER_HEATER at 5 Hội An', 'AIR_CONDITIONER_SERVICE at 5 Hội An'],
  ],
  ['after a move, both homes', move, ['CLEANING at 1 Huế', 'CLEANING at 1 Đà Nẵng', 'DEEP_CLEANING at 1 Đà Nẵng']],
  [
    'after a move, what is left of it',
    { ...move, servicesPosted: [{ name: 'CLEANING', relatedTaskOptions: { type: 'NEW_HOME' } }] },
    ['CLEANING at 1 Huế', 'DEEP_CLEANING at 1 Đà Nẵng'],
  ],
  ['after laundry, what goes with it and can be booked', { service: { name: 'LAUNDRY' } }, ['CLEANING at 5 Hội An']],
])('suggests %s', async (_, chain, expected) => {
  const followUps = (await loadService(chain.service?.name))?.followUps;
  const store = createStore();
  const services = Object.values(SERVICES).map((name) => ({
    name,
    relatedServices: [{ name: 'CLEANING' }, { name: 'UPHOLSTERY' }],
  }));
  store.dispatch(setSetting({ services: services as Service[] } as Settings));
  store.dispatch(setAddress({ address: '5 Hội An' }));
  const offers = followUps && followUpsOf(store.getState(), followUps, chain);
  expect(offers?.map(({ service, options }) => `${service.name} at ${options.address?.address}`).sort()).toEqual(
    expected.sort(),
  );
});
