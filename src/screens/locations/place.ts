import type { Place } from '@/lib/places/place';
import type { Location, User } from '@/lib/records/account.ts';
import { getPhoneNumber } from '@/lib/tools/phones';

/** What the map knows of a place; who is met there is the customer's to say. */
const FROM_MAP = [
  'address',
  'shortAddress',
  'description',
  'lat',
  'lng',
  'country',
  'city',
  'district',
  'subDistrict',
  'homeType',
] as const satisfies readonly (keyof Location)[];

export const withMapPlace = (place: Place, chosen: Place): Place => ({
  ...place,
  ...Object.fromEntries(FROM_MAP.map((field) => [field, chosen[field]])),
  isAddressMaybeWrong: Boolean(chosen.isAddressMaybeWrong),
});

/** Fills the blanks with the customer's own details and tidies what was typed. */
export function completePlace(place: Place, user: Pick<User, 'name' | 'phone' | 'countryCode'>): Place {
  const { phoneNumber, countryCode = user.countryCode } = place.phoneNumber
    ? place
    : { phoneNumber: user.phone, countryCode: user.countryCode };
  const phone = phoneNumber?.trim();
  return {
    ...place,
    countryCode,
    phoneNumber: phone && getPhoneNumber(phone, countryCode),
    contact: (place.contact || user.name).trim(),
    description: place.description?.trim(),
    shortAddress: place.shortAddress?.trim(),
  };
}

const REQUIRED = ['country', 'city', 'district', 'phoneNumber'] as const;

export const isComplete = (place: Place): place is Location => REQUIRED.every((field) => place[field]?.trim());

/** The fields that differ. */
export const changesOf = (before: Place, after: Place): Place =>
  Object.fromEntries(Object.entries(after).filter(([field, value]) => value !== before[field as keyof Place]));
