import type { ServiceName } from '@/lib/constants/services.ts';
import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    PostTaskStep1: { serviceId: string; serviceName?: ServiceName };
  }
}

export const booking: Screens = { PostTaskStep1: () => import('./PostTaskStep1') };
