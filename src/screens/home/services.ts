import { HOME_SERVICES } from '@/lib/constants/services.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';

interface Offer {
  services: readonly Service[];
  favouriteServices: Settings['favouriteServices'] | undefined;
}

/** Everything that the country offers, without what renews itself by the month. */
export const singleServices = (services: readonly Service[]): Service[] =>
  services.filter(({ isSubscription }) => !isSubscription);

/** The customer's favourites, then the others in the country's order. */
export function homeServices({ services, favouriteServices }: Offer): Service[] {
  const favourites = (favouriteServices ?? []).flatMap(
    (name) => services.find((service) => service.name === name) ?? [],
  );
  return [...new Set([...favourites, ...singleServices(services)])].slice(0, HOME_SERVICES);
}
