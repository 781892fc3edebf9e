import { deleteRoomHousekeepingLocation } from '@/api/housekeeping';
import { byName, count, offeredOnly, put } from '@/components/services/counted';
import { closeScreens } from '@/lib/navigation';
import type { HousekeepingLocation } from '@/lib/records/account.ts';
import type { NamedText } from '@/lib/records/common.ts';
import type { DetailHousekeeping } from '@/lib/records/details.ts';
import type { HousekeepingHomeType } from '@/lib/records/services.ts';
import { setAddress } from '@/state/booking/booking';
import { choosePlace } from '@/state/booking/bookingPlace';
import { proposeStart } from '@/state/booking/draft';
import type { JobDetail } from '@/state/booking/services';
import { dropAllPhotos } from '@/state/booking/waitingPhotos';
import { askToDeleteLocation } from '@/state/session/locations';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

export type Room = DetailHousekeeping['roomTypes'][number];

/** Of one kind of room. */
export interface RoomPhotos {
  name: string;
  images: readonly string[];
}

interface HousekeepingState {
  /** Where the guests stay, among the customer's places. */
  chooseHostelData: HousekeepingLocation | null;
  homeType: HousekeepingHomeType | null;
  rooms: readonly Room[];
  options: readonly NamedText[];
  /** How many rooms are set up as in the photos. */
  totalRoomNeedToSetUp: number;
  /** In place of those that the place has kept from earlier bookings. */
  listRoomsImages: readonly RoomPhotos[];
  /** In the customer's words. */
  roomNumber: string;
}

const first: HousekeepingState = {
  chooseHostelData: null,
  homeType: null,
  rooms: [],
  options: [],
  totalRoomNeedToSetUp: 0,
  listRoomsImages: [],
  roomNumber: '',
};

declare module '@/state/slice' {
  interface RootState {
    postTaskHouseKeeping?: HousekeepingState;
  }
}

/** What is particular to the cleaning of guest rooms. */
export const postTaskHouseKeeping = slice('postTaskHouseKeeping', { of: 'booking', saved: true }, first, {
  setChooseHostel: 'chooseHostelData',
  _setRooms: 'rooms',
  _setOptions: 'options',
  setHomeType: 'homeType',
  setNumberRoomNeedToSetUp: 'totalRoomNeedToSetUp',
  _setListRoomsImages: 'listRoomsImages',
  setRoomNumber: 'roomNumber',
});
const { setChooseHostel, _setRooms, _setOptions, setHomeType, _setListRoomsImages } = postTaskHouseKeeping.actions;
export const { setNumberRoomNeedToSetUp, setRoomNumber } = postTaskHouseKeeping.actions;

type State = Pick<RootState, 'postTask' | 'postTaskHouseKeeping'>;

// What the city offers, and what is chosen of it

const NONE: readonly HousekeepingHomeType[] = [];

export const offeredHomes = ({
  postTask: { service, address },
}: Pick<State, 'postTask'>): readonly HousekeepingHomeType[] =>
  service?.detailService?.housekeeping?.city.find(({ name }) => name === address?.city)?.homeTypes ?? NONE;

export const SETUP_ROOM = 'SETUP_ROOM';
const CLEANING_LOBBY = 'CLEANING_LOBBY';

/** The home as the city has it, and all that the customer wants there. */
export function chosenStay(state: State) {
  const chosen = postTaskHouseKeeping.read(state);
  const home = offeredHomes(state).find(({ name }) => name === chosen.homeType?.name);
  const rooms = home ? offeredOnly(chosen.rooms, byName, home.roomTypes) : [];
  const offerOf = (name: string) => home?.options.find((option) => option.name === name);
  const lobby = offerOf(CLEANING_LOBBY);
  const setUp = offerOf(SETUP_ROOM);
  // Never more rooms than there are.
  const roomsToSetUp = setUp ? Math.min(chosen.totalRoomNeedToSetUp, count(rooms)) : 0;
  return {
    home,
    rooms,
    /** Offered, with the hours that it takes for each room. */
    setUp,
    roomsToSetUp,
    lobby,
    isLobbyChosen: chosen.options.some(({ name }) => name === lobby?.name),
    /** How this kind of room is to look: as the customer says now, else as the last time. */
    photosOf: (room: string): readonly string[] =>
      (
        chosen.listRoomsImages.find(({ name }) => name === room) ??
        chosen.chooseHostelData?.images?.find(({ name, type }) => name === room && type === home?.name)
      )?.images ?? [],
  };
}

const nameOnly = ({ name, text }: NamedText): NamedText => ({ name, text });

export function describeHousekeeping(state: State): JobDetail | null {
  const { home, rooms, photosOf, setUp, roomsToSetUp, lobby, isLobbyChosen } = chosenStay(state);
  if (!home || rooms.length === 0) return null;
  const roomNumber = postTaskHouseKeeping.read(state).roomNumber.trim();
  const options = [
    ...(lobby && isLobbyChosen ? [nameOnly(lobby)] : []),
    ...(setUp && roomsToSetUp > 0 ? [{ ...nameOnly(setUp), quantity: roomsToSetUp }] : []),
  ];
  const roomTypes = rooms.map((room) => {
    const setupImages = [...photosOf(room.name)];
    return setupImages.length > 0 ? { ...room, setupImages } : room;
  });
  return {
    detailHousekeeping: {
      ...nameOnly(home),
      roomTypes,
      ...(options.length > 0 && { options }),
      ...(roomNumber && { roomNumber }),
    },
  };
}

/** Photos and numbers cost nothing. */
export function pricedRooms({ detailHousekeeping: detail }: JobDetail): JobDetail {
  if (!detail) return {};
  const { roomNumber: _, ...priced } = detail;
  const roomTypes = detail.roomTypes.map(({ setupImages: _images, ...room }) => room);
  return { detailHousekeeping: { ...priced, roomTypes } };
}

// Changes

/** Photos show the rooms of one home only, also those that are still being stored. */
const forgetPhotos = (): AppThunk => (dispatch) => {
  dispatch(_setListRoomsImages([]));
  dispatch(dropAllPhotos());
};

/**
 * False where we don't work at the moment; the customer reads that at once. Numbers and photos of rooms go with the place,
 * the kind of home and its rooms may be the same in the next one.
 */
export const choosePlaceOfGuests =
  (place: HousekeepingLocation): AppThunk<boolean> =>
  (dispatch, getState) => {
    const isFirst = !getState().postTask.address;
    const { chooseHostelData: before } = postTaskHouseKeeping.read(getState());
    if (!dispatch(choosePlace(place))) return false;
    // Only now is it known whose clock counts.
    if (isFirst) dispatch(proposeStart());
    dispatch(setChooseHostel(place));
    if (before?._id !== place._id) {
      dispatch(forgetPhotos());
      dispatch(setRoomNumber(''));
    }
    return true;
  };

/** Deletes a place once the customer has agreed. A booking for it goes back to the list of places. */
export const deletePlace =
  ({ _id = '' }: Partial<HousekeepingLocation>): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isDeleted = await dispatch(askToDeleteLocation(_id, deleteRoomHousekeepingLocation));
    if (isDeleted && postTaskHouseKeeping.read(getState()).chooseHostelData?._id === _id) {
      dispatch(setChooseHostel(null));
      dispatch(setAddress(null));
      closeScreens('PostHousekeepingRooms', 'ListHostelHouseKeeping');
    }
    return isDeleted;
  };

/** The booking in the making follows what the customer corrects about its place. */
export const followPlace =
  (place: HousekeepingLocation): AppThunk =>
  (dispatch, getState) => {
    const { chooseHostelData: chosen } = postTaskHouseKeeping.read(getState());
    if (chosen?._id === place._id) dispatch(choosePlaceOfGuests(place));
  };

/** Another kind of home has other rooms. */
export const chooseHome =
  (home: HousekeepingHomeType): AppThunk =>
  (dispatch) => {
    dispatch(setHomeType(home));
    dispatch(_setRooms([]));
    dispatch(_setOptions([]));
    dispatch(setNumberRoomNeedToSetUp(0));
    dispatch(forgetPhotos());
    dispatch(setRoomNumber(''));
  };

export const setRooms =
  (room: Room): AppThunk =>
  (dispatch, getState) => {
    const { rooms, roomsToSetUp } = chosenStay(getState());
    const changed = put(rooms, byName, room);
    dispatch(_setRooms(changed));
    // It must not rise again with the rooms.
    dispatch(setNumberRoomNeedToSetUp(Math.min(roomsToSetUp, count(changed))));
  };

export const setLobby =
  (isOn: boolean): AppThunk =>
  (dispatch, getState) => {
    const { lobby } = chosenStay(getState());
    dispatch(_setOptions(lobby && isOn ? [nameOnly(lobby)] : []));
  };

export const changeRoomPhotos =
  (name: string, edit: (photos: readonly string[]) => readonly string[]): AppThunk =>
  (dispatch, getState) => {
    const images = edit(chosenStay(getState()).photosOf(name));
    const { listRoomsImages } = postTaskHouseKeeping.read(getState());
    dispatch(_setListRoomsImages(put(listRoomsImages, byName, { name, images })));
  };
