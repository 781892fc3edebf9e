import { AppSelector } from '@/state/app/app';
import type { LengthsProps } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import { hoursIn } from './hours';
import { IroningHours } from './IroningHours';

/** The hours that the city of a booked job offers. */
export default function IroningLengths({ task, ...choice }: LengthsProps) {
  const service = useAppSelector(AppSelector.services).find(({ name }) => name === 'IRONING');
  return <IroningHours {...choice} options={hoursIn(service, task.taskPlace?.city)} />;
}
