import { Duration } from '@/components/booking/Duration';
import { getMinDurationOfPostTask } from '@/lib/rules/serviceRules';
import type { LengthsProps } from '@/state/booking/services';

/** The hours of a cleaning that is booked already: those of its extras are among them. */
export default function CleaningLengths({ task, ...choice }: LengthsProps) {
  return <Duration {...choice} minDuration={getMinDurationOfPostTask(task.requirements ?? [])} />;
}
