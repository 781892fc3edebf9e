/*
 * Keeps the customer's record at the analytics services up to date, in production builds only.
 * `updateUserCleverTap` builds the whole record, cleans it with `truthy`, logs in or updates at
 * the first service, and then gives the second a short extract if that has been started. The small
 * updates at the end each send one field and go without that cleaning. Countries and languages go
 * out under their English names.
 */
import { Platform } from 'react-native';
import { getVersionAppName, isProduction } from '@/lib/device/build';
import { appMetrica, engagement } from '@/platform/analytics';
import { keyValue } from '@/platform/keyValue';
import { randomId } from '@/platform/random/id';
import type { IsoCode, Locale } from '../constants/countries.ts';
import { engagementDate, type Fields, isAppMetricaReady, truthy } from './events';

const COUNTRY_NAMES: Readonly<Record<IsoCode, string>> = {
  VN: 'Vietnam',
  TH: 'Thailand',
  ID: 'Indonesia',
  MY: 'Malaysia',
};
/**
 * An unknown or missing code finds no entry and gives undefined.
 */
export const countryName = (isoCode: string | null | undefined): string | undefined =>
  COUNTRY_NAMES[isoCode as IsoCode];

const LANGUAGE_NAMES: Readonly<Record<Locale, string>> = {
  vi: 'Vietnamese',
  en: 'English',
  th: 'Thai',
  ko: 'Korean',
  id: 'Indonesian',
  ms: 'Malay',
};
const languageName = (locale: string | null | undefined): string | undefined => LANGUAGE_NAMES[locale as Locale];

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

const INSTALLATION = 'installationId';

/** Tells installations apart, not people: made here, gone with the app. */
async function installationId(): Promise<string> {
  // Read before anything is made, so the id stays the same from one start to the next; an empty
  // stored text counts as none.
  const known = await keyValue.read(INSTALLATION);
  if (known) return known;
  const id = randomId();
  await keyValue.write(INSTALLATION, id);
  return id;
}

/**
 * One leading zero gives way to the country code: '+84' and '0912' become '+84912'. Lists lose
 * their duplicates. Later `truthy` drops what is null, zero or empty text, so a customer with no
 * tasks has no order count, but an empty list stays.
 */
const engagementProfile = (profile: TrackingProfile, deviceId: string): Fields => ({
  Identity: profile._id,
  UUID: deviceId,
  UserId: profile._id,
  Name: profile.name,
  Phone: `${profile.countryCode ?? ''}${(profile.phone ?? '').replace(/^0/, '')}`,
  Email: profile.email,
  Photo: profile.avatar,
  Address: [...new Set(profile.address)],
  City: [...new Set(profile.city)],
  Platform: Platform.OS,
  AppVersion: getVersionAppName(),
  'Referral code': profile.referralCode,
  'Friend code': profile.friendCode,
  'Number of orders till date': profile.taskDone,
  'Preferred language': languageName(profile.language),
  'Loyalty Status': profile.rankName,
  'Loyalty points': profile.point,
  'Registration start date': engagementDate(profile.createdAt),
  'First order date': engagementDate(profile.firstPostedTask),
  'Recent order date': engagementDate(profile.lastPostedTask),
  'MSG-email': true,
  'MSG-push': true,
  'MSG-sms': true,
  Country: countryName(profile.isoCode),
  'Acquistion type': 'Mobile app',
});

export async function updateUserCleverTap(profile: TrackingProfile): Promise<void> {
  if (!isProduction() || !profile._id) return;
  try {
    // The spaced names 'Referral code' and 'Friend code' match what `redact` lets through, so such
    // codes survive even as digits alone.
    const kept = truthy(engagementProfile(profile, await installationId()));
    engagement.enablePersonalization();
    // Only a device already known under this id gets an update; with another identity or none, the
    // customer is logged in first.
    if ((await engagement.getIdentity()) === profile._id) engagement.updateProfile(kept);
    else engagement.login({ ...kept, Identity: profile._id });
    // Stands after the first service's part, which must not depend on the second one's key.
    if (!isAppMetricaReady()) return;
    appMetrica.reportUserProfile({
      userName: kept.Name ?? '',
      service_country: kept.Country,
      preferred_language: kept['Preferred language'],
      userId: kept.UserId,
    });
  } catch {
    // Nobody's concern.
  }
}

const updateProfile = (fields: Fields): void => {
  if (isProduction()) engagement.updateProfile(fields);
};
/**
 * Without a locale nothing is sent, and the language recorded earlier stays.
 */
export const updateLanguageTracking = (locale?: Locale | null): void => {
  if (locale) updateProfile({ 'Preferred language': languageName(locale) });
};
export const updateCountryTracking = (isoCode: IsoCode): void => updateProfile({ Country: countryName(isoCode) });
/**
 * Sent as text, so having no plan is told as 'false'.
 */
export const updatePlansTracking = (hasPlan: boolean): void => updateProfile({ usingSubscription: String(hasPlan) });
