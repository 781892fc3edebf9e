import { fewestVisits } from '@/state/booking/bookPlan';
import { describePlan } from '@/state/booking/planDraft';
import type { Step2Props } from '@/state/booking/services';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { refuseStart } from '../booking/confirm/checkStart';
import { Step2Frame } from '../booking/Step2Frame';
import { useServiceStep2 } from '../booking/useServiceStep2';
import { BusyDays } from './BusyDays';
import { PlanEditor } from './PlanEditor';

/** Whether it can't be booked like this. A start that doesn't fit is told here, what is missing where it is chosen. */
export const refusePlan = (): AppThunk<boolean> => (dispatch, getState) => {
  const { schedule = [] } = describePlan(getState()) ?? {};
  return schedule.length < fewestVisits(getState()) || dispatch(refuseStart(schedule[0]));
};

/** On which days somebody comes, for how long, and what is done then. */
export default function PlanStep2({ onNext }: Step2Props) {
  const dispatch = useAppDispatch();
  const plan = useAppSelector(describePlan);
  const duration = useAppSelector((state) => state.postTask.duration);
  const { weekday: weekdays, month, startDate: startTime } = plan ?? {};
  const step = useServiceStep2({ weekdays, month, startTime, duration }, () => {
    if (!dispatch(refusePlan())) onNext();
  });
  return (
    <Step2Frame step={step} HeaderComponent={<BusyDays />}>
      <PlanEditor change={step.change} />
    </Step2Frame>
  );
}
