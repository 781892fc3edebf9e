import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceCard, type ServiceDetail, useTaskRow } from '@/state/booking/services';
import { USUAL_LINES } from './lines';

/** Of services that say nothing else. */
const usualCard: ServiceCard = { lines: USUAL_LINES, marksOrigin: true };
const usualDetail: ServiceDetail = {
  lines: ['time', 'duration', 'premium', 'extras', 'pets', 'gender'],
  folds: true,
};

/** Booked by other means than this app, or no longer: there is nothing to show of them. */
const WITHOUT_CARD: readonly string[] = [SERVICES.UPHOLSTERY, SERVICES.GROCERY_ASSISTANT_OLD, SERVICES.BEAUTY_CARE];

export const hasCard = ({ service }: { service?: { name?: string } }): boolean =>
  !WITHOUT_CARD.includes(service?.name ?? '');

type Booked = Parameters<typeof useTaskRow>[0];

// Both suspend until the service's code is there.
export const useCard = (task: Booked): ServiceCard => useTaskRow(task)?.card ?? usualCard;
/** What the page of a task tells about the job. */
export const useDetail = (task: Booked): ServiceDetail => useTaskRow(task)?.detail ?? usualDetail;
