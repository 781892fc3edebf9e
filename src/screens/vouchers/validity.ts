import type { TextKey } from '@/lib/translations';

export interface Validity {
  key: TextKey;
  count?: number;
  isOver?: boolean;
}

interface Held {
  type?: string;
  expiredDate: string;
  isCancelled?: boolean;
}

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** How long a pack that is for sale will last. */
export const validityOnSale = (type: string | undefined, days: number): Validity => ({
  key: type === 'SUBSCRIPTION' ? 'DETAIL_SAVINGS_PACKAGE.EVERY' : 'DETAIL_SAVINGS_PACKAGE.SUBTITLE_VOUCHER',
  count: days,
});

/** What is left of a pack, or when it renews. A bundle's last day is counted in hours. */
export function validityOf({ type, expiredDate, isCancelled }: Held, now = Date.now()): Validity {
  const left = Date.parse(expiredDate) - now;
  if (!(left > 0)) return { key: 'SAVINGS_PACKAGE.EXPIRED_ON', isOver: true };
  if (type !== 'SUBSCRIPTION') {
    const hours = Math.trunc(left / HOUR);
    return hours <= 24
      ? { key: 'DETAIL_SAVINGS_PACKAGE.SUBTITLE_VOUCHER4', count: hours }
      : { key: 'DETAIL_SAVINGS_PACKAGE.SUBTITLE_VOUCHER', count: Math.ceil(left / DAY) };
  }
  const count = Math.trunc(left / DAY);
  if (isCancelled) {
    return count
      ? { key: 'DETAIL_SAVINGS_PACKAGE.SUBTITLE_VOUCHER', count }
      : { key: 'DETAIL_SAVINGS_PACKAGE.SUBTITLE_VOUCHER2' };
  }
  return count
    ? { key: 'DETAIL_SAVINGS_PACKAGE.SUBTITLE_SUBSCRIPTION', count }
    : { key: 'DETAIL_SAVINGS_PACKAGE.SUBTITLE_VOUCHER3' };
}
