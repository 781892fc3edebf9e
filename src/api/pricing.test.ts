/*
 * Runs askPrice against a faked fetchAPI and checks the path built for a country, then what
 * becomes of a response with or without an amount. The country is global state, so it is set
 * before asking.
 */
import { answered, fetchAPI } from '@/lib/backend/http';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { PriceRequest } from '@/lib/records/booking.ts';
import { askPrice } from './pricing';

// Only fetchAPI is replaced. The other exports stay real, so answered still builds the results
// that checkPrice reads.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

it('asks for the price of housekeeping where the country has it', async () => {
  jest.mocked(fetchAPI).mockResolvedValue(answered({}));
  for (const country of ['ID', 'TH'] as const) {
    setCountryCodeToGlobal(country);
    await askPrice('housekeeping-v2', {} as PriceRequest);
  }
  expect(jest.mocked(fetchAPI).mock.calls.map(([path]) => path)).toEqual([
    'v5/pricing-indo/housekeeping-v2',
    'v5/pricing-th/housekeeping',
  ]);
});

// A finalCost of 0 is a real price and stays 0; the fallback to cost is for a missing one.
it.each([
  ['both amounts', { cost: 300, finalCost: 0 }, 0],
  ['none after discounts', { cost: 300 }, 300],
  ['no amount', {}, undefined],
  ['nothing', null, undefined],
])('takes no missing amount for 0: %s', async (_what, sent, finalCost) => {
  setCountryCodeToGlobal('VN');
  jest.mocked(fetchAPI).mockResolvedValue(answered(sent));
  const result = await askPrice('sofa', {} as PriceRequest);
  expect(result.data?.finalCost).toBe(finalCost);
  expect(result.isSuccess).toBe(finalCost !== undefined);
});
