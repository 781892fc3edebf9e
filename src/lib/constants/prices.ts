import type { IsoCode } from './countries.ts';

/** Every price is a multiple of its country's step. */
export const PRICE_STEP: Record<IsoCode, number> = { VN: 100, TH: 10, ID: 1000, MY: 1 };

/** An amount of the country's money as people pay it. */
export const roundMoney = (isoCode: IsoCode, amount: number): number =>
  Math.round(amount / PRICE_STEP[isoCode]) * PRICE_STEP[isoCode];
