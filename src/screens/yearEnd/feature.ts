/*
 * Adds the year-end route with its optional entry point and loads its screen by dynamic import.
 */
import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    YearEndSummary_2024: { entryPoint?: 'HomePopUp' | 'Account' } | undefined;
  }
}

export const yearEnd: Screens = { YearEndSummary_2024: { load: () => import('./YearEndSummary') } };
