/*
 * Shows the terms that go with a booking, in countries whose row has `hasTerms`.
 * `TermsAndConditions` lists its lines on a card by the service; `TermsOfUseServices` joins its
 * lines into one text for `SeeMore`, by the payment method in the store. Both hand their result to
 * `ByLaw`, which draws it or nothing. Their hooks run before that, so `TermsOfUseServices` needs
 * the store even where no terms are shown.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { PAYMENT_METHOD, type PaymentMethod } from '@/lib/constants/payments.ts';
import { isAirConditionerService } from '@/lib/rules/serviceRules';
import { type TextKey, useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { countryRow } from '@/state/booking/countries.ts';
import { Card } from '../layout/boxes';
import { CText } from '../text/CText';
import { SeeMore } from './Clipped';

// What the law of Thailand wants to be read before a booking.

const ByLaw = ({ children }: { children: ReactNode }) => (countryRow().hasTerms ? children : null);

export function TermsAndConditions({ serviceName, style }: { serviceName?: string; style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslations();
  // Built anew in each render, as `push` would otherwise add the third line to a shared list again
  // and again.
  const lines: TextKey[] = ['TERMS_AND_CONDITIONS_1_TH', 'TERMS_AND_CONDITIONS_2_TH'];
  if (isAirConditionerService(serviceName)) lines.push('TERMS_AND_CONDITIONS_3_TH');
  return (
    <ByLaw>
      <Card style={style}>
        <CText bold h5>
          {t('TERMS_AND_CONDITIONS_TH')}
        </CText>
        {lines.map((key) => (
          <CText key={key} lineHeight={20} margin={{ top: 6 }}>
            {t(key)}
          </CText>
        ))}
      </Card>
    </ByLaw>
  );
}

const INDENT = '   ';
/**
 * A plain key, or a pair whose key is set in by three spaces. The indent stays outside the key
 * because `t` looks texts up by the exact key.
 */
type Line = TextKey | readonly [typeof INDENT, TextKey];

const WALLET: readonly Line[] = [
  'TERM_OF_PAYMENT_METHOD_E_WALL.TERM_1',
  'TERM_OF_PAYMENT_METHOD_E_WALL.TERM_2',
  'TERM_OF_PAYMENT_METHOD_E_WALL.TERM_3',
  'TERM_OF_PAYMENT_METHOD_E_WALL.TERM_4',
];
/**
 * Payment methods without a row here get `GENERAL_TERMS`. Both wallets share one list, so a change
 * to `WALLET` reaches both.
 */
const TERMS: Partial<Record<PaymentMethod, readonly Line[]>> = {
  [PAYMENT_METHOD.shopeePay]: WALLET,
  [PAYMENT_METHOD.trueMoney]: WALLET,
  [PAYMENT_METHOD.card]: [
    'TERM_OF_PAYMENT_METHOD_CARD.TERM_1',
    'TERM_OF_PAYMENT_METHOD_CARD.TERM_2',
    [INDENT, 'TERM_OF_PAYMENT_METHOD_CARD.TERM_2_1'],
    [INDENT, 'TERM_OF_PAYMENT_METHOD_CARD.TERM_2_2'],
    [INDENT, 'TERM_OF_PAYMENT_METHOD_CARD.TERM_2_3'],
    'TERM_OF_PAYMENT_METHOD_CARD.TERM_3',
  ],
};
const GENERAL_TERMS: readonly Line[] = [
  'TERMS_OF_USED_SERVICES_1_TH',
  'TERMS_OF_USED_SERVICES_2_TH',
  'TERMS_OF_USED_SERVICES_3_TH',
  [INDENT, 'TERMS_OF_USED_SERVICES_3_1_TH'],
  [INDENT, 'TERMS_OF_USED_SERVICES_3_2_TH'],
  'TERMS_OF_USED_SERVICES_4_TH',
  'TERMS_OF_USED_SERVICES_5_TH',
];

/** Worded by the payment method that the booking has. */
export function TermsOfUseServices() {
  const paymentMethod = useSelector(PostTaskSelector.paymentMethod).value;
  const { t } = useTranslations();
  const lines = TERMS[paymentMethod] ?? GENERAL_TERMS;
  // One string with a line break between the terms, since `SeeMore` takes its content as a text.
  // The pair for `TERM_2_1` becomes three spaces and then its translation.
  const content = lines.map((line) => (typeof line === 'string' ? t(line) : line[0] + t(line[1]))).join('\n');
  return (
    <ByLaw>
      <SeeMore title={t('TERMS_OF_USED_SERVICES_TH')} content={content} />
    </ByLaw>
  );
}
