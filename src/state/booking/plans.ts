import type { Service } from '@/lib/records/services.ts';
import type { BookingStep } from '@/lib/rules/serviceRules';
import type { RootState } from '@/state/slice';
import { isBookable, jobEntry } from './services';

// Some jobs can be done once or, as a plan for months, on the same days of every week. Either of them may be what the
// booking in the making is for.

const find = ({ app }: RootState, name?: string): Service | undefined =>
  app.settings?.services.find((service) => service.name === name);

export const singleOf = (state: RootState): Service | undefined =>
  find(state, jobEntry(state.postTask.service?.name)?.name);

/** Nothing while no plan can be booked, or the customer asks one tasker: a plan finds its own. */
export const planOf = (state: RootState): Service | undefined => {
  const { service, forceTasker } = state.postTask;
  const plans = jobEntry(service?.name)?.covers ?? [];
  return forceTasker._id ? undefined : find(state, plans.find(isBookable));
};

/** For the way of a service: the step that asks which of both, skipped where there is no choice. */
export const unlessPlanned =
  (step: BookingStep) =>
  (state: RootState): readonly BookingStep[] =>
    planOf(state) ? [] : [step];
