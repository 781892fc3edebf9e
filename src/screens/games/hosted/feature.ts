import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    /** Shows the page of the running game, whoever leads there. */
    GameWebView: { entryPoint?: string } | undefined;
  }
}

export const hostedGame: Screens = { GameWebView: () => import('./GameWebView') };
