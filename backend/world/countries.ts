import { CURRENCIES } from '../../src/lib/constants/prices.ts';
import type { Currency, IsoCode } from '../../src/lib/records/common.ts';
import { money } from './prices.ts';

/** `main` offers everything, premium too; `second` the same a tenth cheaper, without premium. */
const offers: Record<IsoCode, { main: string; second: string }> = {
  VN: { main: 'Hồ Chí Minh', second: 'Hà Nội' },
  TH: { main: 'Bangkok', second: 'Chiang Mai' },
  ID: { main: 'Jakarta', second: 'Bali' },
  MY: { main: 'Kuala Lumpur', second: 'Selangor' },
};

const priceFactors = { main: 1, second: 0.9 };

/** What a price in the country's main city is multiplied by elsewhere. */
export const cityFactor = (isoCode: IsoCode, city: string) =>
  offers[isoCode].second === city ? priceFactors.second : 1;

export interface PricedCity {
  name: string;
  /** From ₫, at this city's level. */
  money: (dong: number) => number;
}

/** What the seeds of one country are made with. */
export interface Country {
  isoCode: IsoCode;
  currency: Currency;
  mainCity: string;
  secondCity: string;
  money: (dong: number) => number;
  picture: (name: string) => string;
  /** One entry for each city with an offer of its own. */
  inCities: <Entry>(entry: (city: PricedCity) => Entry) => (Entry & { name: string })[];
}

export function countryOf(isoCode: IsoCode, origin: string): Country {
  const { main, second } = offers[isoCode];
  return {
    isoCode,
    currency: CURRENCIES[isoCode],
    mainCity: main,
    secondCity: second,
    money: (dong) => money(isoCode, dong),
    picture: (name) => `${origin}/pictures/${name}.svg`,
    inCities: (entry) =>
      [main, second].map((name) => {
        const factor = cityFactor(isoCode, name);
        return { ...entry({ name, money: (dong) => money(isoCode, dong * factor) }), name };
      }),
  };
}
