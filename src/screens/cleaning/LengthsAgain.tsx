import { Duration } from '@/components/booking/Duration';
import { getDurationByCountry } from '@/lib/rules/serviceRules';
import type { LengthsProps } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import { chosenExtras, hoursOf } from './slice';

/** The hours of a cleaning that is booked once more. Those of its extras come on top, as in the second step. */
export default function CleaningLengthsAgain({ duration, onChange }: LengthsProps) {
  const extraHours = useAppSelector((state) => hoursOf(chosenExtras(state)));
  const all = getDurationByCountry();
  const longest = (all.at(-1)?.duration ?? 0) - extraHours;
  return (
    <Duration
      duration={duration - extraHours}
      options={all.filter((option) => option.duration <= longest)}
      onChange={(hours) => onChange(hours + extraHours)}
    />
  );
}
