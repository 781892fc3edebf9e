import type { Screens } from '@/lib/navigation';
import HomeTab from './HomeTab';

declare module '@/lib/navigation' {
  interface RouteParams {
    Tab_Home: undefined;
  }
}

/** The first thing that a customer sees is there from the start, without a second request. */
export const home: Screens = {
  Tab_Home: { load: () => Promise.resolve({ default: HomeTab }), outside: true },
};
