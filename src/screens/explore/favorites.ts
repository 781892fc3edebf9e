/*
 * Turns the stored names of favourite services into the services themselves.
 */
import type { Service } from '@/lib/records/services.ts';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

export const MOST_FAVORITES = 8;

/**
 * The result follows the order of the names, not of the offer. A name without a match yields an
 * empty list, which flatMap drops.
 */
export const servicesNamed = (names: readonly string[], offered: readonly Service[]): Service[] =>
  names.flatMap((name) => offered.find((service) => service.name === name) ?? []);

/** The customer's favourites, as far as they are still offered. */
export function useFavorites(): Service[] {
  const names = useAppSelector(AppSelector.favouriteServices);
  const offered = useAppSelector(AppSelector.services);
  return servicesNamed(names, offered);
}
