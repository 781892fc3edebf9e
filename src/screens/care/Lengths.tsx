/*
 * Offers other lengths for a task that is booked already, priced by the services and the currency
 * of the task's own country and not by the draft.
 */
import { countryOf, currencyOf } from '@/lib/taskCountry';
import type { LengthsProps } from '@/state/booking/services';
import { useSettingsOf } from '@/state/tasks/countrySettings';
import { Hours } from './Hours';
import { hoursOfCompany } from './hours';
import { hoursWithChildren } from './slice';

/** How long somebody can stay who is booked already. */
export default function CareLengths({ task, ...choice }: LengthsProps) {
  const { service: booked, taskPlace, detailChildCare } = task;
  const service = useSettingsOf(task)?.services.find(({ name }) => name === booked?.name);
  // Details about children mark the task as child care; without them it counts as company, whose
  // hours also depend on the country.
  const offered = detailChildCare
    ? hoursWithChildren(service, taskPlace, detailChildCare)
    : hoursOfCompany(service, taskPlace, countryOf(task));
  return <Hours {...choice} offered={offered} currency={currencyOf(task).code} />;
}
