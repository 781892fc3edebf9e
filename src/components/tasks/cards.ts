import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceCard, serviceDefinition } from '@/state/booking/serviceDefinitions';

/** Of services that say nothing else. */
const usual: ServiceCard = {
  lines: ['premium', 'date', 'duration', 'price', 'weekdays', 'payment', 'address', 'pet'],
  marksOrigin: true,
};

/** Booked by other means than this app, or no longer: there is nothing to show of them. */
const WITHOUT_CARD: readonly string[] = [SERVICES.UPHOLSTERY, SERVICES.GROCERY_ASSISTANT_OLD, SERVICES.BEAUTY_CARE];

export const hasCard = ({ service }: { service?: { name?: string } }): boolean =>
  Boolean(service?.name) && !WITHOUT_CARD.includes(service?.name ?? '');

export const cardOf = (serviceName: string): ServiceCard => serviceDefinition(serviceName)?.card ?? usual;
