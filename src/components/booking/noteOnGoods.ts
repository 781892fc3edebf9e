import { isFromWallet, isPaidAhead } from '@/lib/constants/payments.ts';
import { translate } from '@/lib/translations';

/** Under a total with goods that the tasker pays for first: what is taken at once, and what the tasker gets. */
export const noteOnGoods = (method: string | undefined, fee: string, goods: string): string =>
  isPaidAhead(method) || isFromWallet(method)
    ? translate('PRICE.NOW_AND_GOODS', { now: fee, goods })
    : translate('PRICE.GOODS_BY_RECEIPT');
