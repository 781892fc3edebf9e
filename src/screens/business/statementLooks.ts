import type { IconName } from '@/lib/built/icons';
import type { BusinessTransactionGroup } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';

interface Look {
  icon: IconName;
  color: string;
}

const LOOKS: Partial<Record<string, Look>> = {
  TOP_UP_ZUPAY: { icon: 'topupByBusiness', color: THEME.COLOR.green },
  TOP_UP_MEMBER: { icon: 'user', color: THEME.COLOR.blue },
  USED_ZUPAY_MEMBER: { icon: 'component', color: THEME.PRIMARY_COLOR },
  REVOKE_ZUPAY_MEMBER: { icon: 'withdrawal', color: THEME.COLOR.red },
} satisfies Record<BusinessTransactionGroup['key'], Look>;

/** How each kind of a company's money shows; one that we don't know yet stays plain. */
export const looksOf = (key: BusinessTransactionGroup['key']): Look =>
  LOOKS[key] ?? { icon: 'topupByBusiness', color: THEME.COLOR.black };
