/*
 * Gathers the operator's contacts into constants that are filled once, when the module is first
 * loaded. Each value passes through one lookup, which asks the build's keys before the names' own
 * defaults and turns what is not set into an empty text. Callers can therefore test any entry for
 * truth before they show it.
 */
import { buildKey } from '@/platform/keys';
import { CONTACTS, isOn } from '@/platform/keys/names';
import type { IsoCode } from './constants/countries.ts';

// The operator's accounts, addresses and store pages. Each deployment sets its own; empty where there is none.

const contact = (name: keyof typeof CONTACTS): string => {
  // `||` rather than `??`: an empty build key, too, falls back to the entry in `CONTACTS`.
  const value = buildKey(name) || CONTACTS[name];
  return isOn(value) ? value : '';
};

/**
 * Only countries with an entry have a key here, so the type refuses, for example, `LINE.VN`.
 */
export const SOCIAL_VINDARO_LINK = {
  FACEBOOK: { VN: contact('FACEBOOK_VN'), TH: contact('FACEBOOK_TH'), MY: contact('FACEBOOK_MY') },
  YOUTUBE: { VN: contact('YOUTUBE_VN'), TH: contact('YOUTUBE_TH') },
  INSTAGRAM: { TH: contact('INSTAGRAM_TH'), MY: contact('INSTAGRAM_MY') },
  ZALO: { VN: contact('ZALO_VN') },
  LINE: { TH: contact('LINE_TH') },
  WHATSAPP: { ID: contact('WHATSAPP_ID'), MY: contact('WHATSAPP_MY') },
} as const;

/**
 * `Record<IsoCode, …>` demands a line for each country: a new code does not compile until it is
 * added here.
 */
export const CUSTOMER_SUPPORT_PHONE: Record<IsoCode, string> = {
  VN: contact('SUPPORT_PHONE_VN'),
  TH: contact('SUPPORT_PHONE_TH'),
  ID: contact('SUPPORT_PHONE_ID'),
  MY: contact('SUPPORT_PHONE_MY'),
};

export const CUSTOMER_SUPPORT_EMAIL: Record<IsoCode, string> = {
  VN: contact('SUPPORT_EMAIL_VN'),
  TH: contact('SUPPORT_EMAIL_TH'),
  ID: contact('SUPPORT_EMAIL_ID'),
  MY: contact('SUPPORT_EMAIL_MY'),
};

export const CUSTOMER_SUPPORT_LINE = SOCIAL_VINDARO_LINK.LINE;

export const WEBSITE_VINDARO_URL: Record<IsoCode, string> = {
  VN: contact('WEBSITE_VN'),
  TH: contact('WEBSITE_TH'),
  ID: contact('WEBSITE_ID'),
  MY: contact('WEBSITE_MY'),
};

const STORE_PAGE_IOS = `https://apps.apple.com/app/id${contact('APP_STORE_ID')}`;
const STORE_PAGE_ANDROID = 'https://play.google.com/store/apps/details?id=com.vindaro.customer';

/** By platform name; nothing opens for an empty entry. */
export const LINK_UPDATE_APP = {
  ios: STORE_PAGE_IOS,
  android: STORE_PAGE_ANDROID,
  web: '',
  macos: '',
  windows: '',
  native: '',
} as const;

/**
 * The query can be appended with `?` because the store page has none of its own.
 */
export const URL_RATE_APP_IOS = `${STORE_PAGE_IOS}?action=write-review`;
export const URL_RATE_APP_ANDROID = STORE_PAGE_ANDROID;
