import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import { type ApiResult, answered, failed } from '@/lib/backend/http';
import type { PriceRequest, PriceResult } from '@/lib/records/booking.ts';

/** Thailand still prices housekeeping at the older end. */
const ELSEWHERE: Record<string, { TH: string }> = { 'housekeeping-v2': { TH: 'housekeeping' } };

/** A response without an amount is no price, and above all not 0. Some name the price before discounts alone. */
export function checkPrice<Price extends PriceResult>(result: ApiResult<Price>): ApiResult<Price> {
  if (!result.isSuccess) return result;
  const { cost, finalCost = cost || undefined } = result.data;
  return finalCost === undefined ? failed(null) : answered({ ...result.data, finalCost });
}

const pricing = (name: string) => {
  const { ask } = countryFamily(PATHS.pricing, {
    ask: operation<[PriceRequest], PriceResult>(name, { path: ELSEWHERE[name] }),
  });
  return async (request: PriceRequest) => checkPrice(await ask(request));
};

/** What a job costs. Every service has its own end of the path. */
export const askPrice = (name: string, request: PriceRequest) => pricing(name)(request);

/** A job with several starts to choose from, whatever the service: a price for each. */
export const pricingTaskDateOptions = pricing('task-date-options');
