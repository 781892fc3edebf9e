/*
 * Shows a booked task's groceries below a divider, in the task's own currency; without
 * `goMarketDetail` even the divider is left out.
 */
import { FactDivider } from '@/components/booking/confirm/FactLine';
import type { Task } from '@/lib/records/task.ts';
import { currencyOf } from '@/lib/taskCountry';
import { Goods } from './Goods';

/** On the page of a booked task. */
export default function TaskGoods({ task }: { task: Task }) {
  if (!task.goMarketDetail) return null;
  return (
    <>
      <FactDivider />
      <Goods detail={task.goMarketDetail} currency={currencyOf(task).sign} />
    </>
  );
}
