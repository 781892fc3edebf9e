import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import type { PriceRequest, PriceResult } from '@/lib/records/booking.ts';

/** Thailand still prices housekeeping at the older end. */
const ELSEWHERE: Record<string, { TH: string }> = { 'housekeeping-v2': { TH: 'housekeeping' } };

const pricing = (name: string) =>
  countryFamily(PATHS.pricing, { ask: operation<[PriceRequest], PriceResult>(name, { path: ELSEWHERE[name] }) }).ask;

/** What a job costs. Every service has its own end of the path. */
export const askPrice = (name: string, request: PriceRequest) => pricing(name)(request);

/** A job with several starts to choose from, whatever the service: a price for each. */
export const pricingTaskDateOptions = pricing('task-date-options');
