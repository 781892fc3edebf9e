import type { Location } from '../records/account.ts';
import type { HomeType, TaskPlace } from '../records/common.ts';
import { getPhoneNumber } from '../tools/phones';
import { addressBelow } from '../tools/textHelpers';

/** Where a job is done, as customers save it. While it is chosen, any field may still be missing. */
export type Place = Partial<Location>;

/** What leads to the door. Most houses have the number that their street is written with, before it or as "No. 24". */
export function doorOf({ description = '', address = '' }: Place): string {
  const [street = ''] = address.split(',');
  const isNamed = street.startsWith(`${description} `) || street.split(/ No\.? ?/)[1] === description;
  return isNamed ? '' : description;
}

/** In one line. Flats of a house differ in nothing but the door. */
export const writePlace = (place: Place): string => [doorOf(place), place.address].filter(Boolean).join(', ');

/** What a place adds to its street, which is displayed above. */
export const writeBelowStreet = (place: Place): string =>
  [doorOf(place), addressBelow(place.address, place.shortAddress)].filter(Boolean).join(', ');

/** The street alone where it is known, for where several places stand together. */
export const writeStreet = ({ shortAddress, ...place }: Place): string =>
  writePlace({ ...place, address: shortAddress || place.address });

/** The same in bookings, their tasks and plans, and the homes of a move. */
export interface BookedPlace {
  address?: string;
  shortAddress?: string;
  lat?: number;
  lng?: number;
  taskPlace?: TaskPlace;
  homeType?: HomeType;
  /** Both lead to the door. */
  description?: string;
  houseNumber?: string;
  contactName?: string;
  phone?: string;
  countryCode?: string;
}

export const placeOf = ({ taskPlace, houseNumber, contactName, phone, ...place }: BookedPlace): Place => ({
  ...taskPlace,
  address: place.address,
  shortAddress: place.shortAddress,
  lat: place.lat,
  lng: place.lng,
  homeType: place.homeType,
  description: houseNumber ?? place.description,
  contact: contactName,
  phoneNumber: phone,
  countryCode: place.countryCode,
});

export const taskPlaceOf = ({ country = '', city = '', district = '' }: Place): TaskPlace => ({
  country,
  city,
  district,
});

export const bookedPlace = (place: Place) => ({
  address: place.address ?? '',
  shortAddress: place.shortAddress,
  lat: place.lat,
  lng: place.lng,
  taskPlace: taskPlaceOf(place),
  description: place.description,
  contactName: place.contact,
  phone: getPhoneNumber(place.phoneNumber ?? '', place.countryCode),
  countryCode: place.countryCode ?? '',
});
