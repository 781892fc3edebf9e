import { FactDivider } from '@/components/booking/confirm/FactLine';
import type { Task } from '@/lib/records/task.ts';
import { getCurrency } from '@/lib/tools/money';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { Goods } from './Goods';

/** On the page of a booked task. */
export default function TaskGoods({ task: { goMarketDetail, originCurrency } }: { task: Task }) {
  const currency = getCurrency(useAppSelector(AppSelector.settings), 2);
  if (!goMarketDetail) return null;
  return (
    <>
      <FactDivider />
      <Goods detail={goMarketDetail} currency={originCurrency?.sign ?? currency} />
    </>
  );
}
