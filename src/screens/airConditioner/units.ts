/*
 * Turns machines into readable text for the booking and for stored tasks. airConditionerFacts
 * lists the facts of each kind and takes its title from capacityText, which words the range in the
 * unit of the current country.
 */
import type { IsoCode } from '@/lib/constants/countries.ts';
import { byCountry } from '@/lib/globals';
import type { Task } from '@/lib/records/task.ts';
import { formatMoney } from '@/lib/tools/money';
import { getTextWithLocale, translate } from '@/lib/translations';
import type { Fact } from '@/state/booking/services';

export type AirConditioners = NonNullable<Task['detailAirConditioner']>;

// BTU need their grouping, 1.5 HP its half.
const write = (power: number): string => (Number.isInteger(power) ? formatMoney(power) : String(power));

/** In which their power is counted. */
const UNITS: Record<IsoCode, string> = { VN: 'HP', TH: 'BTU', ID: 'PK', MY: 'HP' };

/** "1 – 2 HP"; nothing for one whose power was not asked. */
export function capacityText(hp: AirConditioners[number]['hp']): string {
  // A missing hp, a missing end and null all become 0, so 0 stands for an open end from here on.
  const [from, to] = [hp?.from ?? 0, hp?.to ?? 0];
  const unit = byCountry(UNITS);
  if (!from && !to) return '';
  // BTU ranges without a lower end are written out from 0, where other units say "Below". A range
  // without an upper end never comes here.
  if (to && (from || unit === 'BTU')) {
    return translate('POST_TASK_STEP_2.AIR_CONDITION_TITLE', { from: write(from), to: write(to), unit });
  }
  // One end is 0 by now, so the comparison tells which: { from: null, to: 2 } gives 0 < 2 and
  // "Below 2 HP", while { from: 2, to: null } gives "2 HP and more".
  return from < to
    ? translate('CAPACITY_LESS_THAN', { t1: write(to), t2: unit })
    : translate('CAPACITY_GREATER_THAN', { t1: write(from), t2: unit });
}

/** Each kind of machine, and what is done to it. */
export const airConditionerFacts = (units: AirConditioners): Fact[] =>
  units.flatMap(({ type, hp, quantity, services, options }) => [
    { label: getTextWithLocale(type.text), value: capacityText(hp), isTitle: true },
    { label: translate('QUANTITY'), value: String(quantity), testID: `quantityAC_${type.name}` },
    ...(services?.length
      ? [
          {
            label: translate('TASK_DETAIL_TASK_DONE'),
            value: services.map(({ text }) => getTextWithLocale(text)).join(', '),
            testID: `servicesAC_${type.name}`,
          },
        ]
      : []),
    ...(options?.[0]
      ? [
          {
            label: translate('AIR_CONDITIONER.GAS_REFILL'),
            value: String(options[0].quantity),
            testID: `servicesAC_${type.name}`,
          },
        ]
      : []),
  ]);
