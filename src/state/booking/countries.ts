import type { IsoCode } from '@/lib/constants/countries.ts';
import type { PaymentMethod } from '@/lib/constants/payments.ts';
import { byCountry } from '@/lib/globals';
import type { PlainKey } from '@/texts/types';

/** How a booking differs from country to country. */
export interface CountryRow {
  /** How it is paid, where the settings name nothing. */
  method: PaymentMethod;
  /** Asked before anything is booked: whether it may be paid like that, or for a last look at all of it. */
  lastQuestion?: 'payment' | 'look';
  /** All of `HOLIDAYS`, which are those of Vietnam, are marked among the days on which many people book. */
  marksHolidays?: boolean;
  /** Taskers have a set of tools of their own. */
  hasTools?: boolean;
  /** Its law wants terms to be read before anybody books, or pays into the wallet. */
  hasTerms?: boolean;
  /** What becomes of a booking whose tasker nobody chooses in time. */
  unchosen: PlainKey;
  /** What an invoice needs. */
  invoice: PlainKey;
}

const USUAL: CountryRow = {
  method: 'CASH',
  unchosen: 'PT1_DETAIL_CHOOSE_TASKER_EXPLAIN_3',
  invoice: 'DESCRIPTION_VAT_2',
};

const ROWS: Record<IsoCode, CountryRow> = {
  VN: { ...USUAL, marksHolidays: true, hasTools: true },
  TH: {
    method: 'CREDIT',
    lastQuestion: 'payment',
    hasTerms: true,
    unchosen: 'PT1_DETAIL_CHOOSE_TASKER_EXPLAIN_3_TH',
    invoice: 'DESCRIPTION_VAT_2_TH',
  },
  ID: { ...USUAL, method: 'GO_PAY', lastQuestion: 'look' },
  MY: USUAL,
};

export const countryRow = (): CountryRow => byCountry(ROWS);
