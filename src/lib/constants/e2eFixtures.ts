/*
 * Gathers one object of test data from the app's own constants, so that codes, currencies and
 * statuses follow the app when they change. Accounts are built in layers by spreading, where a
 * later field replaces an earlier one.
 */
import { CountryCode, ISO_CODE } from './countries.ts';
import { CURRENCIES } from './prices.ts';
import { SERVICES, TASK_STATUS } from './services.ts';

/**
 * Takes two services out by name; whatever else is in `SERVICES`, later additions too, lands in
 * `SERVICE_NAME`.
 */
const { BEAUTY_CARE: _beautyCare, IRONING: _ironing, ...SERVICE_NAME } = SERVICES;
/**
 * Here the statuses are picked one by one, so a new one stays out until it is named.
 */
const { POSTED, CANCELED, DONE, EXPIRED, WAITING_ASKER_CONFIRMATION, CONFIRMED } = TASK_STATUS;

const account = { status: 'ACTIVE', FMainAccount: 1000000, oldUser: true } as const;
const customer = { ...account, name: 'Deder', type: 'ASKER', email: 'tester@vindaro.example' } as const;
/**
 * `name` is a default: `TASKER_MALAYSIA_02` sets its own after the spread.
 */
const tasker = { ...account, name: 'Tasker', type: 'TASKER' } as const;
const malaysia = { isoCode: ISO_CODE.MY, countryCode: CountryCode.my } as const;

/** What the automation suite types, expects and signs in with; `FMainAccount` is the balance of the main wallet. */
export const E2E_FIXTURES = {
  ISO_CODE,
  SERVICE_NAME,
  STATUS_TASK: { POSTED, CANCELED, DONE, EXPIRED, WAITING_ASKER_CONFIRMATION, CONFIRMED },
  DEFAULT_DESCRIPTION: 'My Task',
  CURRENCY: CURRENCIES,
  COUNTRY_CODE: { VN: CountryCode.vn, TH: CountryCode.th, ID: CountryCode.id, MY: CountryCode.my },
  ASKER_INDO: { ...customer, isoCode: ISO_CODE.ID, phone: '0834567890' },
  ASKER_MALAYSIA: { ...customer, ...malaysia, phone: '0123456789' },
  ASKER_MALAYSIA_02: { ...customer, ...malaysia, phone: '0123456999' },
  TASKER_MALAYSIA: { ...tasker, ...malaysia, phone: '0123456781' },
  TASKER_MALAYSIA_02: { ...tasker, ...malaysia, phone: '0123456782', name: 'Tasker 02' },
} as const;
