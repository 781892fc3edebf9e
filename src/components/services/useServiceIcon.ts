import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/** The object of a service. Those that belong to a group are not in the catalogue, and bring their own. */
export const useServiceIcon = (name?: string, ownIcon?: string): string | undefined =>
  useAppSelector(AppSelector.services).find((service) => service.name === name)?.icon ?? ownIcon;
