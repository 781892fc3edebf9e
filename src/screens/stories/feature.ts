/*
 * Registers both story pages, imported on demand. Neither takes parameters, as the detail page
 * reads its story from the store.
 */
import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    StoryTellingList: undefined;
    StoryTellingDetail: undefined;
  }
}

export const stories: Screens = {
  StoryTellingList: { load: () => import('./StoryList'), outside: true },
  StoryTellingDetail: () => import('./StoryDetail'),
};
