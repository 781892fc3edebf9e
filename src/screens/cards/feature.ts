/*
 * Registers the two card screens with the navigation, each behind a dynamic import, and types
 * their route parameters.
 */
import type { Screens } from '@/lib/navigation';
import type { PaymentCard } from '@/lib/records/money.ts';

declare module '@/lib/navigation' {
  interface RouteParams {
    AddCard: undefined;
    CardDetail: { cardDetail: PaymentCard };
  }
}

export const cards: Screens = {
  AddCard: { load: () => import('./AddCard'), outside: true, isPersonal: true },
  CardDetail: () => import('./CardDetail'),
};
