import type { LengthsProps } from '@/state/booking/services';
import { useSettingsOf } from '@/state/tasks/countrySettings';
import { Hours } from './Hours';

/** The hours of a cleaning that is booked already. */
export default function CleaningLengths({ task, ...choice }: LengthsProps) {
  const service = useSettingsOf(task)?.services.find(({ name }) => name === 'CLEANING');
  // A booked extra may say no more than which one it is.
  const extras = (task.requirements ?? []).map((extra) => ({
    ...service?.requirements?.find(({ type }) => type === extra.type),
    ...extra,
  }));
  return <Hours {...choice} extras={extras} />;
}
