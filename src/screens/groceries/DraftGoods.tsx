/*
 * Reads the goods from the booking draft and shows them, or nothing while there are none.
 */
import { getCurrency } from '@/lib/tools/money';
import { isSameText } from '@/lib/tools/objects';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { Goods } from './Goods';
import { detailOf } from './slice';

/** Before booking: what will be bought. */
export default function DraftGoods() {
  // Compared by content, so an equal detail in a new object causes no new drawing.
  const detail = useAppSelector(detailOf, isSameText);
  const currency = getCurrency(useAppSelector(AppSelector.settings), 2);
  return detail && <Goods detail={detail} currency={currency} />;
}
