/*
 * Holds the tables that tell countries, phone prefixes and languages apart. `ISO_CODE` may hold
 * just the codes found in both `COUNTRIES` and `PHONE_NUMBERS`, and `IsoCode` comes from it. That
 * type keys the records for extras, prefixes, topics and suppliers, so a new country fails to
 * compile until each of them has an entry. Languages run beside this by `Locale`, and not each of
 * them belongs to a country.
 */
import { mirror, type ValueOf } from './mirror.ts';

export const VN = 'VN';
export const TH = 'TH';
export const ID = 'ID';
export const MY = 'MY';

/** Each can be chosen, and has a row among the phone numbers. */
export const ISO_CODE = { VN, TH, ID, MY } as const satisfies Record<
  Extract<Country['isoCode'], PhoneCountry['isoCode']>,
  string
>;
export type IsoCode = ValueOf<typeof ISO_CODE>;

/**
 * `as const` keeps each `isoCode` a literal; as plain strings they could no longer check the keys
 * of `ISO_CODE`.
 */
export const COUNTRIES = [
  { name: 'vietnam', key: 'CT_VIET_NAM', isoCode: 'VN', flag: 'flagVietnam' },
  { name: 'thailand', key: 'CT_THAI_LAND', isoCode: 'TH', flag: 'flagThailand' },
  { name: 'indonesia', key: 'CT_INDONESIA', isoCode: 'ID', flag: 'flagIndonesia' },
  { name: 'malaysia', key: 'CT_MALAYSIA', isoCode: 'MY', flag: 'flagMalaysia' },
] as const;
export type Country = (typeof COUNTRIES)[number];

/**
 * Whether a country has more than bookings, the wallet and rewards: companies, savings packages, games, the community,
 * groceries, calls, lucky money and the like.
 */
export const HAS_EXTRAS: Record<IsoCode, boolean> = { VN: true, TH: true, ID: true, MY: false };

export const COUNTRY_CODE_VN = '+84';
export const COUNTRY_CODE_TH = '+66';
export const COUNTRY_CODE_ID = '+62';
export const COUNTRY_CODE_MY = '+60';

/**
 * Keys are in lower case, so an `IsoCode` must be lowered before the lookup: `VN` becomes `vn`,
 * which gives `+84`.
 */
export const CountryCode = {
  vn: COUNTRY_CODE_VN,
  th: COUNTRY_CODE_TH,
  id: COUNTRY_CODE_ID,
  my: COUNTRY_CODE_MY,
} as const satisfies Record<Lowercase<IsoCode>, string>;
export type CountryCode = ValueOf<typeof CountryCode>;

/**
 * Repeats the countries in the same order with their prefix. A code added here but not to
 * `COUNTRIES` is refused in `ISO_CODE`.
 */
export const PHONE_NUMBERS = [
  { name: 'vietnam', isoCode: 'VN', countryCode: COUNTRY_CODE_VN, flag: 'flagVietnam' },
  { name: 'thailand', isoCode: 'TH', countryCode: COUNTRY_CODE_TH, flag: 'flagThailand' },
  { name: 'indonesia', isoCode: 'ID', countryCode: COUNTRY_CODE_ID, flag: 'flagIndonesia' },
  { name: 'malaysia', isoCode: 'MY', countryCode: COUNTRY_CODE_MY, flag: 'flagMalaysia' },
] as const;
export type PhoneCountry = (typeof PHONE_NUMBERS)[number];

export const LOCALES = mirror('vi', 'en', 'th', 'ko', 'id', 'ms');
export type Locale = ValueOf<typeof LOCALES>;
/**
 * Taken from `LOCALES`, so a new locale gets into the list by itself.
 */
export const LOCALE_CODES: readonly Locale[] = Object.values(LOCALES);
export const DEFAULT_LOCALE = LOCALES.en;

export interface Language {
  name: string;
  /** Only a language of a served country has one. */
  isoCode?: IsoCode;
  key: string;
  locale: Locale;
  flag: string;
  circleFlag: string;
}

/**
 * The compiler doesn't check that each locale has a row here; one added to `LOCALES` needs its row
 * by hand. English and Korean carry no `isoCode`, so a search by country never finds them: `MY`
 * leads to `ms`, nothing leads to `en`.
 */
export const LANGUAGES: readonly Language[] = [
  {
    name: 'vietnam',
    isoCode: 'VN',
    key: 'LC_VIET_NAM',
    locale: 'vi',
    flag: 'flagVietnam',
    circleFlag: 'circleFlagVietnam',
  },
  { name: 'english', key: 'LC_ENGLISH', locale: 'en', flag: 'flagEnglish', circleFlag: 'circleFlagEnglish' },
  { name: 'korean', key: 'LC_KOREAN', locale: 'ko', flag: 'flagKorea', circleFlag: 'circleFlagKorea' },
  {
    name: 'thailand',
    isoCode: 'TH',
    key: 'LC_THAI_LAND',
    locale: 'th',
    flag: 'flagThailand',
    circleFlag: 'circleFlagThailand',
  },
  {
    name: 'indonesia',
    isoCode: 'ID',
    key: 'LC_INDONESIA',
    locale: 'id',
    flag: 'flagIndonesia',
    circleFlag: 'circleFlagIndonesia',
  },
  {
    name: 'malaysia',
    isoCode: 'MY',
    key: 'LC_MALAYSIA',
    locale: 'ms',
    flag: 'flagMalaysia',
    circleFlag: 'circleFlagMalaysia',
  },
];

export const TOPIC_NOTIFICATION = {
  VN: 'vn_all_user',
  TH: 'th_all_user',
  ID: 'id_all_user',
  MY: 'my_all_user',
} as const satisfies Record<IsoCode, string>;

/** Channels over which a one-time code or a support chat can go. */
export const SupplierType = mirror('SMS', 'ZALO', 'WHATSAPP', 'LINE');
export type SupplierType = ValueOf<typeof SupplierType>;

/**
 * Can't be read backwards: `WHATSAPP` stands for both `ID` and `MY`. `SMS` belongs to no country
 * here.
 */
export const SUPPLIER_BY_COUNTRY = {
  VN: { name: SupplierType.ZALO, icon: 'icZalo' },
  TH: { name: SupplierType.LINE, icon: 'icLine' },
  ID: { name: SupplierType.WHATSAPP, icon: 'icWhatsapp' },
  MY: { name: SupplierType.WHATSAPP, icon: 'icWhatsapp' },
} as const satisfies Record<IsoCode, { name: SupplierType; icon: string }>;

/** Every pattern matches the whole text. */
export const REGEX = {
  PHONE_NUMBER_VN: /^(?:09\d{8}|08[1-9]\d{7}|01[2689]\d{8}|05[2689]\d{7}|03[2-9]\d{7}|07[06789]\d{7})$/,
  PHONE_NUMBER_TH: /^0[689]\d{8}$/,
  PHONE_NUMBER_ID: /^(?:\+628|628|08|8)?[1-9]\d{6,10}$/,
} as const;
