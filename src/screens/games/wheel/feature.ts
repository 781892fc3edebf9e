/*
 * Maps two route names to screens whose modules are imported when `load` is called, and declares
 * which parameters each route takes.
 */
import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    LuckyDraw: { entryPoint?: string } | undefined;
    /** Only messages and campaigns lead there. */
    LuckyChristmas: undefined;
  }
}

export const wheel: Screens = {
  LuckyDraw: { load: () => import('./WheelOfFortune'), outside: true },
  LuckyChristmas: { load: () => import('./LuckyChristmas'), outside: true },
};
