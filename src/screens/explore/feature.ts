/*
 * Declares the routes of the explore screens, with their parameters and lazy loaders.
 */
import type { PaymentMethod } from '@/lib/constants/payments.ts';
import type { OutsideData, Screens } from '@/lib/navigation';

export interface ExploreParams {
  /** A code that the service chosen there gets. */
  promotionCode?: string;
  /** That the code asks for. */
  paymentMethod?: PaymentMethod;
}

/**
 * Merging into the navigation's own interface lets route names and parameters be checked by type.
 */
declare module '@/lib/navigation' {
  interface RouteParams {
    ExploreVindaro: ExploreParams | undefined;
    IntroExploreVindaro: ExploreParams | undefined;
    FavoriteServices: undefined;
    IntroFavoriteTasker: undefined;
  }
}

/**
 * Passes on the promotion code alone, so a payment method in the outside data is dropped.
 */
const outside = ({ promotionCode }: OutsideData) => ({ promotionCode });

export const explore: Screens = {
  ExploreVindaro: { load: () => import('./Explore'), outside },
  IntroExploreVindaro: { load: () => import('./IntroExplore'), outside },
  FavoriteServices: () => import('./FavoriteServices'),
  IntroFavoriteTasker: { load: () => import('./IntroFavoriteTasker'), outside: true },
};
