import type { UserComboVoucher } from '@/lib/records/rewards.ts';
import type { TextKey } from '@/lib/translations';

export interface Validity {
  key: TextKey;
  count?: number;
  isOver?: boolean;
}

const HOUR = 3_600_000;

/** How long a pack that is for sale will last. */
export const validityOnSale = (type: string | undefined, days: number): Validity => ({
  key: type === 'SUBSCRIPTION' ? 'DETAIL_SAVINGS_PACKAGE.EVERY' : 'DETAIL_SAVINGS_PACKAGE.SUBTITLE_VOUCHER',
  count: days,
});

/** A pack that renews itself is charged for the moment its period ends. */
export const renews = ({ type, isCancelled }: Pick<UserComboVoucher, 'type' | 'isCancelled'>): boolean =>
  type === 'SUBSCRIPTION' && !isCancelled;

/** Until when the customer has a pack, or when it renews. The last day is counted in hours. */
export function validityOf(
  pack: Pick<UserComboVoucher, 'type' | 'isCancelled' | 'expiredDate'> & Partial<Pick<UserComboVoucher, 'status'>>,
  now = Date.now(),
): Validity {
  const hours = (Date.parse(pack.expiredDate) - now) / HOUR;
  // The phone's clock may differ.
  if (pack.status === 'EXPIRED' || !(hours > 0)) return { key: 'SAVINGS_PACKAGE.EXPIRED_ON', isOver: true };
  if (renews(pack)) return { key: 'SAVINGS_PACKAGE.DATE_EXPIRE_NEXT' };
  return hours < 24
    ? { key: 'DETAIL_SAVINGS_PACKAGE.SUBTITLE_VOUCHER4', count: Math.trunc(hours) }
    : { key: 'SAVINGS_PACKAGE.DATE_EXPIRE' };
}
