/*
 * Tables of fixed names for savings packages and survey questions, each paired with a union type
 * of the same name, so one import serves as both value and type.
 */
import { mirror, type ValueOf } from './mirror.ts';

export const TypeSavingsPackage = mirror('SUBSCRIPTION', 'COMBO_VOUCHER');
export type TypeSavingsPackage = ValueOf<typeof TypeSavingsPackage>;

export const TypeDetailScreenSavingsPackage = mirror(
  'MyComboAndSubscription',
  'ComboAndSubscription',
  'ExpiredComboAndSubscription',
);
export type TypeDetailScreenSavingsPackage = ValueOf<typeof TypeDetailScreenSavingsPackage>;

/**
 * The type below is derived from these arguments, here `'WAITING' | 'PAID' | 'FAILED'`, so a name
 * added or removed changes both.
 */
export const StatusTransactionSavingsPackage = mirror('WAITING', 'PAID', 'FAILED');
export type StatusTransactionSavingsPackage = ValueOf<typeof StatusTransactionSavingsPackage>;

export const SurveyQuestionType = mirror('SINGLE', 'MULTIPLE', 'RATING', 'INPUT');
export type SurveyQuestionType = ValueOf<typeof SurveyQuestionType>;
