import { isSameText } from '@/lib/tools/objects';
import type { LengthsProps } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import { Hours } from './Hours';
import { chosenExtras } from './slice';

/** The hours of a cleaning that is booked once more. */
export default function CleaningLengthsAgain({ duration, onChange }: LengthsProps) {
  return <Hours extras={useAppSelector(chosenExtras, isSameText)} duration={duration} onChange={onChange} />;
}
