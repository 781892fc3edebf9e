/*
 * Registers the landing page, which takes no parameters and is imported on demand.
 */
import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    LandingPage: undefined;
  }
}

export const start: Screens = { LandingPage: () => import('./LandingPage') };
