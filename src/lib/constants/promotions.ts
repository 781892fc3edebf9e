import { mirror, type ValueOf } from './mirror.ts';

export const PromotionType = mirror('MONEY', 'PERCENTAGE');
export type PromotionType = ValueOf<typeof PromotionType>;

export const PromotionTypeCampaign = { Promotion: 'PROMOTION', Info: 'INFO', Link: 'LINK' } as const;
export type PromotionTypeCampaign = ValueOf<typeof PromotionTypeCampaign>;

export const TypeSavingsPackage = mirror('SUBSCRIPTION', 'COMBO_VOUCHER');
export type TypeSavingsPackage = ValueOf<typeof TypeSavingsPackage>;

export const TypeDetailScreenSavingsPackage = mirror(
  'MyComboAndSubscription',
  'ComboAndSubscription',
  'ExpiredComboAndSubscription',
);
export type TypeDetailScreenSavingsPackage = ValueOf<typeof TypeDetailScreenSavingsPackage>;

export const TypeScreenSavingsPackage = mirror('ListMyComboAndSubscription', 'ListComboAndSubscription');
export type TypeScreenSavingsPackage = ValueOf<typeof TypeScreenSavingsPackage>;

export const TypeScreenHistorySavingsPackage = mirror('Transaction', 'Expired');
export type TypeScreenHistorySavingsPackage = ValueOf<typeof TypeScreenHistorySavingsPackage>;

export const ComboVoucherStatus = mirror('ACTIVE', 'EXPIRED');
export type ComboVoucherStatus = ValueOf<typeof ComboVoucherStatus>;

export const StatusTransactionSavingsPackage = mirror('WAITING', 'PAID', 'FAILED');
export type StatusTransactionSavingsPackage = ValueOf<typeof StatusTransactionSavingsPackage>;

export const SurveyQuestionType = mirror('SINGLE', 'MULTIPLE', 'RATING', 'INPUT');
export type SurveyQuestionType = ValueOf<typeof SurveyQuestionType>;
