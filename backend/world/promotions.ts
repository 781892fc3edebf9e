import type { IsoCode, ServiceName } from '../../src/lib/records/common.ts';
import type { PaymentMethodPromotion } from '../../src/lib/records/money.ts';
import { cities } from './cities.ts';
import type { Country } from './countries.ts';

/** A code with what it takes off, and the bookings that it is for. */
export interface PromotionRule {
  code: string;
  /** A percentage is a fraction. */
  value: { type: 'MONEY' | 'PERCENTAGE'; value: number };
  services?: ServiceName[];
  /** The price that it needs. */
  minimum?: number;
  city?: string;
  district?: string;
  /** Hours of the day. */
  between?: { from: number; to: number };
  /** Tasks of the next days only. */
  days?: number;
}

const share = (value: number) => ({ type: 'PERCENTAGE', value }) as const;

export const promotionsOf = ({ isoCode, money, mainCity, secondCity }: Country): PromotionRule[] => [
  { code: 'HELLO10', value: share(0.1) },
  {
    code: 'CLEAN30',
    value: { type: 'MONEY', value: money(30_000) },
    services: ['CLEANING', 'DEEP_CLEANING', 'CLEANING_SUBSCRIPTION'],
    minimum: money(200_000),
  },
  { code: 'MORNING15', value: share(0.15), between: { from: 7, to: 12 } },
  { code: 'SOON20', value: share(0.2), days: 7 },
  { code: 'CITY20', value: share(0.2), city: secondCity },
  {
    code: 'NEARBY20',
    value: share(0.2),
    city: mainCity,
    district: cities[isoCode].find(({ name }) => name === mainCity)?.district[0]?.name,
  },
];

/** What a method of payment takes off by itself. */
export const methodPromotionsOf = ({ isoCode, money }: Country): PaymentMethodPromotion[] => {
  const methods: Record<IsoCode, PaymentMethodPromotion['applyFor'][]> = {
    VN: ['SHOPEE_PAY'],
    TH: ['TRUE_MONEY', 'SHOPEE_PAY'],
    ID: [],
    MY: [],
  };
  return methods[isoCode].map((applyFor) => ({
    applyFor,
    code: `${applyFor.replace('_', '')}20`,
    value: { type: 'MONEY', value: money(20_000) },
  }));
};
