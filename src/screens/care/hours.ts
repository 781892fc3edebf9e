import type { IsoCode } from '@/lib/constants/countries.ts';
import { baseService, DURATIONS_FULL_TIME, SERVICES } from '@/lib/constants/services.ts';
import { byCountry } from '@/lib/globals';
import type { Service, ServiceCity } from '@/lib/records/services.ts';
import type { PlainKey } from '@/texts/types';

export interface CareHours {
  duration: number;
  /** Where the place has a price for them; elsewhere each hour costs the same. */
  cost?: number;
  type?: PlainKey;
}

export interface CarePlace {
  city?: string;
  district?: string;
}

type Rows = Exclude<keyof ServiceCity, 'name' | 'district' | 'numberOfChildInPercentage'>;

const NONE: readonly CareHours[] = [];

export const cityOf = (service: Service | null | undefined, place: CarePlace | null | undefined) =>
  service?.city.find(({ name }) => name === place?.city);

/** What is offered at a place: the word of its district wins. */
export function hoursAt(
  service: Service | null | undefined,
  place: CarePlace | null | undefined,
  rows: Rows,
): readonly CareHours[] {
  const city = cityOf(service, place);
  const district = city?.district?.find(({ name }) => name === place?.district);
  return (district?.[rows] ?? city?.[rows] ?? NONE).filter(({ cost }) => cost);
}

/** Whether each city or district has hours of its own for older people. */
const HAS_OWN_HOURS: Record<IsoCode, boolean> = { VN: false, TH: true, ID: false, MY: false };

/** Half a day or a whole one, where there are no others. */
export const hoursOfCompany = (
  service: Service | null | undefined,
  place: CarePlace | null | undefined,
  isoCode?: IsoCode,
): readonly CareHours[] =>
  byCountry(HAS_OWN_HOURS, isoCode) && service && baseService(service.name) === SERVICES.ELDERLY_CARE
    ? hoursAt(service, place, 'elderlyCareBaseCost')
    : DURATIONS_FULL_TIME;
