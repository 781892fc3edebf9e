/*
 * Checks the draft of a stay through a real store: actions go in, and the derived stay, the job's
 * description and the price request are compared. Each test of the draft starts from its own store
 * with a place in Hà Nội and a hotel chosen but no rooms. The last test needs no store, since it
 * only turns finished tasks into facts.
 */
import { setCitiesGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import type { HousekeepingLocation, User } from '@/lib/records/account.ts';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { HousekeepingHomeType, Service } from '@/lib/records/services.ts';
import type { Task } from '@/lib/records/task.ts';
import { app } from '@/state/app/app';
import { setService } from '@/state/booking/booking';
import { buildPriceRequest } from '@/state/booking/jobRequest';
import { putServices } from '@/state/booking/testing';
import { type WaitingPhoto, waitingPhotos } from '@/state/booking/waitingPhotos';
import { createStore } from '@/state/store';
import { stayFacts } from './facts';
import row from './service';
import {
  changeRoomPhotos,
  chooseHome,
  choosePlaceOfGuests,
  chosenStay,
  describeHousekeeping,
  followPlace,
  setLobby,
  setNumberRoomNeedToSetUp,
  setRoomNumber,
  setRooms,
} from './slice';

/**
 * One name serves as both key and text, so the expectations can compare either with the same word.
 */
const named = (name: string) => ({ name, text: { en: name } }) as never;
const home = (name: string, rooms: string[], ...options: string[]) =>
  ({
    ...(named(name) as object),
    roomTypes: rooms.map(named),
    options: options.map(named),
  }) as unknown as HousekeepingHomeType;

const hotel = home('HOTEL', ['single', 'double'], 'SETUP_ROOM', 'CLEANING_LOBBY');
/**
 * The cities differ by design: Huế offers the same type of home with fewer rooms and no options,
 * Vinh offers another type only. Moving a stay to them shows what is kept in part and what is
 * dropped.
 */
const city = [
  { name: 'Hà Nội', homeTypes: [hotel] },
  { name: 'Huế', homeTypes: [home('HOTEL', ['double'])] },
  { name: 'Vinh', homeTypes: [home('VILLA', ['double'])] },
];
/**
 * The name doubles as id and city, so two places made from different names are different places in
 * different cities.
 */
const place = (name: string, more: object = {}) =>
  ({
    _id: name,
    city: name,
    address: name,
    locationName: name,
    contact: `Host of ${name}`,
    ...more,
  }) as HousekeepingLocation;
/**
 * Photos from the last time belong to a kind of room within a type of home, here the single room
 * of a hotel. The double room has none.
 */
const hanoi = place('Hà Nội', { images: [{ name: 'single', type: 'HOTEL', images: ['kept'] }] });

beforeAll(() => {
  setCountryCodeToGlobal('VN');
  setCitiesGlobal(city.map(({ name }) => ({ name, key: name, status: 'ACTIVE' }) as SupportCity));
});

/**
 * The order matters: the service brings the cities, the place picks one of them, and the home is
 * chosen for that place.
 */
async function draft() {
  await putServices({ HOUSE_KEEPING: row });
  const store = createStore();
  store.dispatch(app.actions.updateUser({ _id: 'mai', name: 'Mai', phone: '0912345678' } as User));
  store.dispatch(
    setService({ name: 'HOUSE_KEEPING', detailService: { housekeeping: { city } } } as unknown as Service),
  );
  const room = (name: string, quantity: number) =>
    store.dispatch(setRooms({ ...(named(name) as object), quantity } as never));
  store.dispatch(choosePlaceOfGuests(hanoi));
  store.dispatch(chooseHome(hotel));
  // Read afresh at each call, so it shows the draft after the latest action.
  const detail = () => describeHousekeeping(store.getState())?.detailHousekeeping;
  return { store, room, detail };
}

it('never sets up more rooms than are cleaned', async () => {
  const { store, room } = await draft();
  const toSetUp = () => chosenStay(store.getState()).roomsToSetUp;
  room('single', 2);
  room('double', 1);
  store.dispatch(setNumberRoomNeedToSetUp(3));
  // Of 2 + 1 = 3 rooms, all to be set up, 2 remain.
  room('double', 0);
  expect(toSetUp()).toBe(2);
  // The third room returns, yet the number stays 2. It was lowered when the room went, not merely
  // capped while being read.
  room('double', 1);
  expect(toSetUp()).toBe(2);
});

it('sends photos of now in place of those from the last time; neither they nor numbers are priced', async () => {
  const { store, room, detail } = await draft();
  // A place and a home alone don't make a stay; it takes a counted room.
  expect(detail()).toBeUndefined();
  room('single', 1);
  room('double', 2);
  // Also where nothing is set up: they show how the rooms should look.
  expect(detail()?.roomTypes.map(({ setupImages }) => setupImages)).toEqual([['kept'], undefined]);
  // Set before the request is recorded, so that the set-up is part of both requests and only
  // photos and numbers differ between them.
  store.dispatch(setNumberRoomNeedToSetUp(1));
  const asked = JSON.stringify(buildPriceRequest(store.getState()));
  store.dispatch(changeRoomPhotos('single', () => ['new']));
  store.dispatch(changeRoomPhotos('double', () => ['second']));
  // The spaces around the numbers are there to be trimmed, while the one after the comma must
  // stay.
  store.dispatch(setRoomNumber(' 12, 14 '));
  expect(detail()).toMatchObject({
    name: 'HOTEL',
    roomTypes: [
      { name: 'single', quantity: 1, setupImages: ['new'] },
      { name: 'double', quantity: 2, setupImages: ['second'] },
    ],
    roomNumber: '12, 14',
  });
  // Compared as text, so even one added field would show. Photos and numbers must therefore stay
  // out of the request, or typing them would alter what is asked.
  expect(JSON.stringify(buildPriceRequest(store.getState()))).toBe(asked);
  store.dispatch(setLobby(true));
  // The set-up was chosen first and is also offered first, yet it is listed last.
  expect(detail()?.options?.map(({ name }) => name)).toEqual(['CLEANING_LOBBY', 'SETUP_ROOM']);
});

it.each([
  ['Huế', [['double', 2]]],
  ['Vinh', undefined],
])('takes to a place in %s what is cleaned there, and leaves numbers and photos behind', async (name, rooms) => {
  const { store, room, detail } = await draft();
  room('single', 1);
  room('double', 2);
  store.dispatch(setLobby(true));
  store.dispatch(setRoomNumber('12'));
  store.dispatch(changeRoomPhotos('double', () => ['here']));
  // Stands for a photo that still waits when the place changes. It must go too, or it could end up
  // with the rooms of the next place.
  store.dispatch(waitingPhotos.actions.setAll([{ uri: 'late' } as WaitingPhoto]));
  store.dispatch(choosePlaceOfGuests(place(name)));
  expect(store.getState().postTask.address?.contact).toBe(`Host of ${name}`);
  // In Huế the 2 double rooms remain and the single one goes, as it isn't offered there. In Vinh
  // no hotel is offered, so no stay is left.
  expect(detail()?.roomTypes.map((one) => [one.name, one.quantity])).toEqual(rooms);
  expect(waitingPhotos.read(store.getState()).all).toEqual([]);
  const { roomNumber, options, roomTypes = [] } = detail() ?? {};
  // Missing values are filtered out first, so the empty list proves that numbers, options and
  // photos are all gone, also where there is no stay at all.
  expect([roomNumber, options, ...roomTypes.map(({ setupImages }) => setupImages)].filter(Boolean)).toEqual([]);
});

it('follows what the customer corrects about its place, and about no other', async () => {
  const { store, room, detail } = await draft();
  room('single', 1);
  store.dispatch(setRoomNumber('12'));
  // This place isn't the one in the draft, so it must change nothing; the address expected below
  // would otherwise be Huế.
  store.dispatch(followPlace(place('Huế')));
  store.dispatch(followPlace({ ...hanoi, contact: 'Lan' }));
  expect(store.getState().postTask.address).toMatchObject({ address: 'Hà Nội', contact: 'Lan' });
  // A correction keeps the choices, whereas choosing a place clears the numbers.
  expect(detail()?.roomNumber).toBe('12');
});

it('tells of a booked stay what it holds, and of an older one its rooms', () => {
  // Drops the null facts and keeps just the values, in order.
  const told = (task: object) => stayFacts(task as Task).flatMap((fact) => (fact ? [fact.value] : []));
  const option = (name: string, quantity?: number) => ({ ...(named(name) as object), quantity });
  // Both quantities are 0, but only the set-up disappears, since the lobby isn't counted in rooms.
  const options = [option('SETUP_ROOM', 0), option('CLEANING_LOBBY', 0)];
  expect(told({ detailHousekeeping: { text: { en: 'Hotel' }, options } })).toEqual(['Hotel', 'CLEANING_LOBBY']);
  expect(told({ detailHousekeeping: {}, detailHostel: { hostelName: 'Sea', rooms: [] } })).toEqual(['Sea']);
});
