import type { Currency, IsoCode } from '../../src/lib/records/common.ts';

interface CountryRow {
  currency: Currency;
  /** What an amount in ₫ is multiplied by, and the step that it is rounded to. */
  rate: number;
  step: number;
  minTopUp: number;
  /** Offers everything, premium too. */
  main: string;
  /** Offers the same a tenth cheaper, without premium. */
  second: string;
}

const rows: Record<IsoCode, CountryRow> = {
  VN: {
    currency: { code: 'VND', sign: '₫' },
    rate: 1,
    step: 100,
    minTopUp: 200_000,
    main: 'Hồ Chí Minh',
    second: 'Hà Nội',
  },
  TH: {
    currency: { code: 'THB', sign: '฿' },
    rate: 1 / 300,
    step: 10,
    minTopUp: 200,
    main: 'Bangkok',
    second: 'Chiang Mai',
  },
  ID: {
    currency: { code: 'IDR', sign: 'Rp' },
    rate: 0.8,
    step: 1000,
    minTopUp: 200_000,
    main: 'Jakarta',
    second: 'Bali',
  },
  MY: {
    currency: { code: 'MYR', sign: 'RM' },
    rate: 1 / 2500,
    step: 1,
    minTopUp: 100,
    main: 'Kuala Lumpur',
    second: 'Selangor',
  },
};

/** In the country's money, from an amount in ₫: all prices are thought of in that one currency. */
export function money(isoCode: IsoCode, dong: number): number {
  const { rate, step } = rows[isoCode];
  return dong === 0 ? 0 : Math.max(step, Math.round((dong * rate) / step) * step);
}

const CITY_FACTORS = { main: 1, second: 0.9 };

export interface PricedCity {
  name: string;
  money: (dong: number) => number;
}

/** What the seeds of one country are made with. */
export interface Country extends CountryRow {
  isoCode: IsoCode;
  money: (dong: number) => number;
  /** A picture's address. */
  picture: (name: string) => string;
  /** One entry for each city with an offer of its own. */
  inCities: <Entry>(entry: (city: PricedCity) => Entry) => (Entry & { name: string })[];
}

export function countryOf(isoCode: IsoCode, origin: string): Country {
  const row = rows[isoCode];
  return {
    ...row,
    isoCode,
    money: (dong) => money(isoCode, dong),
    picture: (name) => `${origin}/pictures/${name}.svg`,
    inCities: (entry) =>
      (['main', 'second'] as const).map((which) => {
        const name = row[which];
        const city = { name, money: (dong: number) => money(isoCode, dong * CITY_FACTORS[which]) };
        return { name, ...entry(city) };
      }),
  };
}
