import { mirror } from './mirror.ts';

/** What a company can have from us; the first two give its members a wallet of their own. */
export const BUSINESS_SERVICES = {
  ZU_BENEFIT: 'zuBenefit',
  ZU_FLEXIBLE: 'zuFlexible',
  ZU_CHAIN: 'zuChain',
  ZU_OFFICE: 'zuOffice',
} as const;

export const BUSINESS_STATUS = mirror('ACTIVE', 'REGISTERED', 'VERIFYING', 'REJECTED', 'INACTIVE', 'BLOCKED');

export const BUSINESS_SECTORS = mirror(
  'E_COMMERCE',
  'INFORMATION_TECHNOLOGY',
  'SERVICE_FINANCE',
  'TRAVEL_TOURISM',
  'EDUCATION_TRAINING',
  'FOOD_BEVERAGE',
  'MANUFACTURING',
  'HEALTHCARE_SERVICE',
  'OTHER',
);

export const BUSINESS_SIZES = mirror('UNDER_50', 'UNDER_250', 'UNDER_500', 'UNDER_1000');

/** What a phone number is to the company that asks. */
export const PHONE_OWNER = mirror(
  'NOT_REGISTERED',
  'REGISTERED',
  'IS_MEMBER',
  'IS_OTHER_MEMBER',
  'IS_BUSINESS',
  'IS_OTHER_BUSINESS',
);

export const MEMBER_MONEY = mirror(
  'RATING_TIP',
  'CANCEL_TASK',
  'PAY_SUBSCRIPTION',
  'TOP_UP_ZUPAY_BY_BUSINESS',
  'REVOKE_ZUPAY_BY_BUSINESS',
  'TASK',
  'COMBO_VOUCHER',
  'REFUND_CANCEL_TASK',
  'REFUND_RATING_NOT_COMING',
  'REFUND_EXPIRED_TASK',
  'UPDATE_TASK',
);

export const BUSINESS_MONEY = mirror('TOP_UP_ZUPAY', 'TOP_UP_MEMBER', 'USED_ZUPAY_MEMBER', 'REVOKE_ZUPAY_MEMBER');
