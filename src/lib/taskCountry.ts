import { getIsoCodeGlobal } from '@/lib/globals';
import type { IsoCode } from './constants/countries.ts';
import { CURRENCIES } from './constants/prices.ts';
import { DateTimeHelpers } from './dates/dateTimeHelpers';
import type { Currency } from './records/common.ts';
import type { Task } from './records/task.ts';

// A booking stays in the country where it was agreed on, also once the customer has moved the app to another one: in its
// money, on its clock, by its rules. What is asked about it goes to its own servers: `lib/backend/abroad.ts`.

type Agreed = Partial<Pick<Task, 'isoCode' | 'originCurrency' | 'costDetail'>>;

export const countryOf = ({ isoCode }: Agreed): IsoCode => isoCode || getIsoCodeGlobal() || 'VN';

/** Whether the app works in that country now: only there it can be booked once more. */
export const isHere = (task: Agreed): boolean => countryOf(task) === (getIsoCodeGlobal() || 'VN');

export const currencyOf = (task: Agreed): Currency =>
  [task.originCurrency, task.costDetail?.currency].find((currency) => currency?.sign) ?? CURRENCIES[countryOf(task)];

export const zoneOf = ({ timezone, taskPlace }: Partial<Pick<Task, 'timezone' | 'taskPlace'>>): string =>
  timezone ? DateTimeHelpers.checkTz(timezone) : DateTimeHelpers.getTimezoneByCity(taskPlace?.city);
