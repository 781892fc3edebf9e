import type { IsoCode } from '../../src/lib/records/common.ts';
import { cities } from './cities.ts';
import { countryOf } from './countries.ts';
import { customerOf } from './customers.ts';
import { neighboursOf } from './neighbours.ts';
import { catalogueOf, startableServices } from './services.ts';
import { type SettingsInput, settingsOf } from './settings.ts';
import { taskersOf } from './taskers.ts';

export interface SeedInput extends Omit<SettingsInput, 'services'> {
  /** Where pictures are served, without a slash at its end. */
  origin: string;
}

/** The first state of one country, a copy of its own each time, so that a reset forgets all changes. */
export function seedOf(isoCode: IsoCode, { origin, ...input }: SeedInput) {
  const country = countryOf(isoCode, origin);
  const catalogue = catalogueOf(country);
  const settings = settingsOf(country, { ...input, services: startableServices(isoCode, catalogue) });
  const customer = customerOf(country, settings.settingSystem.rankSetting ?? []);
  return structuredClone({
    cities: cities[isoCode],
    /** Every service, also those that cannot be booked here. */
    catalogue,
    settings,
    customer,
    neighbours: neighboursOf(isoCode, customer.user.referralCode),
    taskers: taskersOf(isoCode),
  });
}
