import type { LengthsProps } from '@/state/booking/services';
import { useSettingsOf } from '@/state/tasks/countrySettings';
import { hoursIn } from './hours';
import { IroningHours } from './IroningHours';

/** The hours that the city of a booked job offers. */
export default function IroningLengths({ task, ...choice }: LengthsProps) {
  const service = useSettingsOf(task)?.services.find(({ name }) => name === 'IRONING');
  return <IroningHours {...choice} options={hoursIn(service, task.taskPlace?.city)} />;
}
