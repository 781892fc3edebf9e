import type { IsoCode } from './countries.ts';

export const CURRENCIES = {
  VN: { code: 'VND', sign: '₫' },
  TH: { code: 'THB', sign: '฿' },
  ID: { code: 'IDR', sign: 'Rp' },
  MY: { code: 'MYR', sign: 'RM' },
} as const satisfies Record<IsoCode, { code: string; sign: string }>;

/** Where an amount is due that only names its currency, by code or sign. */
export const countryOfMoney = (currency: string): IsoCode | undefined =>
  (Object.keys(CURRENCIES) as IsoCode[]).find((isoCode) =>
    Object.values<string>(CURRENCIES[isoCode]).includes(currency),
  );

/** Every price is a multiple of its country's step. */
export const PRICE_STEP: Record<IsoCode, number> = { VN: 100, TH: 10, ID: 1000, MY: 1 };

/** An amount of the country's money as people pay it. */
export const roundMoney = (isoCode: IsoCode, amount: number): number =>
  Math.round(amount / PRICE_STEP[isoCode]) * PRICE_STEP[isoCode];
