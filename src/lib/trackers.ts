/*
 * A type alone, with no code that runs: the two lists can be empty but not null, the other fields
 * hold null when nothing is known, and none may be left out.
 */
import type { IsoCode, Locale } from './constants/countries.ts';

/** What the analytics services learn of the signed-in customer. */
export interface TrackingProfile {
  _id: string | null;
  name: string | null;
  phone: string | null;
  email: string | null;
  address: readonly string[];
  city: readonly string[];
  point: number | null;
  rankName: string | null;
  language: Locale | null;
  countryCode: string | null;
  avatar: string | null;
  createdAt: string | null;
  isoCode: IsoCode | null;
  taskDone: number | null;
  firstPostedTask: string | null;
  lastPostedTask: string | null;
  appVersion: string | null;
  referralCode: string | null;
  friendCode: string | null;
}
