/*
 * Types the routes of three tasker screens, none of which takes parameters, and imports each
 * screen's module when its load function is called.
 */
import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    FavoriteListTasker: undefined;
    BlackListTasker: undefined;
    VoteFavTasker: undefined;
  }
}

export const taskers: Screens = {
  FavoriteListTasker: { load: () => import('./FavoriteListTasker'), outside: true },
  BlackListTasker: { load: () => import('./BlackListTasker'), outside: true },
  VoteFavTasker: { load: () => import('./VoteFavTasker'), outside: true },
};
