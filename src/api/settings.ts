/*
 * Fetches settings, supported cities, referral data and version news, and sends feedback and
 * favourite services. These calls go through countryFamily, and getSettingSystem chooses between
 * two of them by whether a user id is set. The maintenance check goes its own way: it takes its
 * address from the remote config, calls fetch itself and throws when it gets no usable answer.
 */
import { Platform } from 'react-native';
import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { failed } from '@/lib/backend/http';
import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { HAS_EXTRAS, type IsoCode } from '@/lib/constants/countries.ts';
import { getVersionAppName } from '@/lib/device/build';
import { getIsoCodeGlobal, getUserIdGlobal } from '@/lib/globals';
import type { Settings, SpecialPreBooking, SupportCity, VersionAnswer } from '@/lib/records/foundation.ts';
import type { ReferralSetting, ReferredFriend } from '@/lib/records/rewards.ts';
import { within } from '@/platform/network/within';

export interface Feedback {
  phoneNumber: string;
  name: string;
  feedback?: string | null;
  services: { name: string; text: Record<string, string> }[];
}

const country = () => ({ isoCode: getIsoCodeGlobal() });
const appAndCountry = () => ({ appVersion: getVersionAppName(), ...country() });

const settings = countryFamily(PATHS.apiAsker, {
  getSettingsSignedIn: operation<[], Settings>('get-all-settings', { body: appAndCountry }),
  /** Of a country that the app need not work in. */
  getSettingsOf: operation<[isoCode: IsoCode], Settings>('get-all-settings', {
    body: appAndCountry,
    country: (isoCode) => isoCode,
  }),
  getSettingsSignedOut: operation<[], Settings>('get-all-settings-without-login', { body: appAndCountry }),
  sendFeedback: operation<[Feedback], unknown>('create-feedback', {
    // A feedback text that is null, missing or empty is left out of the body; the chosen services
    // go along either way.
    body: ({ name, phoneNumber, services, feedback }) => ({
      name,
      phoneNumber,
      services,
      ...(feedback && { feedback }),
    }),
    once: 'harmless',
  }),
  getNewVersion: operation<[], VersionAnswer>('check-compare-version-app', {
    // The app version is called version in this body, while the other bodies here name it
    // appVersion.
    body: () => ({ version: getVersionAppName(), platform: Platform.OS }),
  }),
  getSupportCityAPI: list<[], SupportCity>('get-support-city', { body: country }),
  addFavoriteServiceAPI: operation<[{ services: Settings['favouriteServices'] }], unknown>('add-favourite-services', {
    body: (favourites) => ({ ...country(), ...favourites }),
  }),
  getReferralSetting: operation<[], ReferralSetting>('get-referral-setting', { body: country }),
  getReferralFriend: operation<[], { listFriends?: ReferredFriend[] }>('get-referral-friends'),
  getConfigSpecialPreBookingAPI: operation<[], SpecialPreBooking | null>('get-event-config', {
    only: HAS_EXTRAS,
    body: () => ({ appVersion: getVersionAppName() }),
  }),
});

/**
 * The calls for signed-in and signed-out settings are not exported here. Callers reach them
 * through getSettingSystem, which picks the right one at each call.
 */
export const {
  sendFeedback,
  getNewVersion,
  getSupportCityAPI,
  getReferralSetting,
  getReferralFriend,
  addFavoriteServiceAPI,
  getConfigSpecialPreBookingAPI,
  getSettingsOf,
} = settings;

/** The server settings; those of the signed-in customer know the favourite services. */
export const getSettingSystem = () =>
  getUserIdGlobal() ? settings.getSettingsSignedIn() : settings.getSettingsSignedOut();

/**
 * Covers the request and the reading of its body together, since both run inside the callback
 * given to within.
 */
const MAINTENANCE_PATIENCE = 20_000;

export interface MaintenanceAnswer {
  isAllSystem?: boolean;
}

/** The one call outside the backend's own address, so that it answers while the backend rests. Can reject. */
export async function checkSystemMaintain(): Promise<MaintenanceAnswer> {
  const { API_MAINTAIN_URL } = await getRemoteConfigSetting();
  // A missing address is tested as an empty string and refused, like one that does not begin with
  // a lower-case http or https scheme. This throws before any request is made.
  if (!/^https?:\/\//.test(API_MAINTAIN_URL ?? '')) throw failed({ code: 'INVALID_URL', message: 'Invalid URL' });
  const answer = await within(MAINTENANCE_PATIENCE, async (signal) => {
    // The signal ties the request to within, so that an abort there also ends the fetch.
    const response = await fetch(String(API_MAINTAIN_URL), {
      method: 'POST',
      headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
      body: JSON.stringify(country()),
      signal,
    });
    // The status code plays no part: what counts is the JSON that came. A body that is not JSON
    // makes this reject.
    return (await response.json()) as MaintenanceAnswer | null | false | 0 | '';
  });
  // JSON such as null, false or 0 can be read but tells nothing, so it is thrown, wrapped in an
  // object that keeps the value. An empty object passes and leaves isAllSystem undefined.
  if (!answer) throw { error: answer };
  return answer;
}
