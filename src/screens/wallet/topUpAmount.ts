/*
 * Gives the smallest top-up: the settings' value, even 0, else the country's default, with VN for
 * none.
 */
import type { IsoCode } from '@/lib/constants/countries.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import { minTopUpValueDefault } from '@/lib/tools/money';

export const minTopUpOf = (settings: Settings | null, country: IsoCode | null): number =>
  settings?.settingSystem?.minTopUp ?? minTopUpValueDefault[country ?? 'VN'];
