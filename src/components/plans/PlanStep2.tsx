import { eventTime } from '@/lib/dates/eventTime';
import type { Choices } from '@/lib/reports/table';
import { isSameText } from '@/lib/tools/objects';
import { PostTaskSelector } from '@/state/booking/booking';
import { fewestVisits, refuseLateProposal } from '@/state/booking/bookPlan';
import { describePlan } from '@/state/booking/planDraft';
import { type Step2Props, serviceEntry, serviceRow } from '@/state/booking/services';
import { type AppThunk, type RootState, useAppDispatch, useAppSelector } from '@/state/store';
import { refuseStart } from '../booking/confirm/checkStart';
import { Step2Frame } from '../booking/Step2Frame';
import { useServiceStep2 } from '../booking/useServiceStep2';
import { BusyDays } from './BusyDays';
import { PlanEditor } from './PlanEditor';

/** Whether it can't be booked like this. A start that doesn't fit is told here, what is missing where it is chosen. */
export const refusePlan = (): AppThunk<boolean> => (dispatch, getState) => {
  const { schedule = [] } = describePlan(getState()) ?? {};
  return (
    schedule.length < fewestVisits(getState()) || dispatch(refuseLateProposal()) || dispatch(refuseStart(schedule[0]))
  );
};

function toldOfPlan(state: RootState): Choices['PLAN'] {
  const { service, date, duration } = state.postTask;
  const { weekday: weekdays = [], month } = describePlan(state) ?? {};
  // Analysts get the hour of care in English, whatever language the app speaks.
  const locale = serviceEntry(service?.name)?.kind === 'care' ? 'en' : undefined;
  const { time: startTime } = eventTime(date, PostTaskSelector.timezone(state), locale);
  return { weekdays, month, startTime, duration, ...serviceRow(service?.name)?.toldChoices?.(state) };
}

/** On which days somebody comes, for how long, and what is done then. */
export default function PlanStep2({ onNext }: Step2Props) {
  const dispatch = useAppDispatch();
  const told = useAppSelector(toldOfPlan, isSameText);
  const step = useServiceStep2<'PLAN'>(told, () => {
    if (!dispatch(refusePlan())) onNext();
  });
  return (
    <Step2Frame step={step} HeaderComponent={<BusyDays />}>
      <PlanEditor change={step.change} />
    </Step2Frame>
  );
}
