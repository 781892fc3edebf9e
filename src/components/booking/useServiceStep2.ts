import type { UnknownAction } from 'redux';
import { useWayBack } from '@/lib/navigation';
import type { Choices } from '@/lib/reports/table';
import { reportClick } from '@/state/booking/serviceClicks';
import { type AppThunk, useAppDispatch } from '@/state/store';

type Change = UnknownAction | AppThunk<unknown>;

export interface ServiceStep2 {
  /** Tells of the choice and stores it. */
  change: (told: AppThunk, ...changes: Change[]) => void;
  next: () => void;
}

interface Part {
  /** Of a service that has several. */
  screenName?: 'ChooseServiceType' | 'AdditionalOptions';
  serviceType?: string;
}

/**
 * What the second steps of all services do alike. `choices` is what the customer has chosen so far, told with every
 * step on or back: `useServiceStep2<'IRONING'>({ duration }, onNext)`; null where nothing of this is told.
 */
export function useServiceStep2<Service extends keyof Choices = never>(
  choices: Choices[Service] | null,
  onNext: () => void,
  { screenName, serviceType }: Part = {},
): ServiceStep2 {
  const dispatch = useAppDispatch();
  const report = (action: 'Next' | 'Back') => {
    if (choices) dispatch(reportClick(screenName ?? 'DetailInformation', action, choices, { serviceType }));
  };
  useWayBack(() => report('Back'));

  return {
    change: (told, ...changes) => {
      for (const change of choices ? [told, ...changes] : changes) dispatch(change as AppThunk<unknown>);
    },
    next: () => {
      report('Next');
      onNext();
    },
  };
}
