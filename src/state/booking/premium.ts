import type { Service } from '@/lib/records/services.ts';

/** Some services have a better tier in some cities. */
export const isPremiumOffered = (
  service: Pick<Partial<Service>, 'premiumOptions'> | null | undefined,
  place: { city?: string } | null | undefined,
): boolean => Boolean(place?.city && service?.premiumOptions?.applyForCities.includes(place.city));
