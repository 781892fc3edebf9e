/*
 * Registers both board games as screens that load on demand from one module; as that exports them
 * by name, each is handed over as the default export.
 */
import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    PresentUnboxing: { entryPoint?: string } | undefined;
    WaterGun: { entryPoint?: string } | undefined;
  }
}

export const boardGames: Screens = {
  PresentUnboxing: {
    load: () => import('./BoardGame').then(({ PresentUnboxing }) => ({ default: PresentUnboxing })),
    outside: ({ entryPoint }) => ({ entryPoint }),
  },
  WaterGun: {
    load: () => import('./BoardGame').then(({ WaterGun }) => ({ default: WaterGun })),
    outside: ({ entryPoint }) => ({ entryPoint }),
  },
};
