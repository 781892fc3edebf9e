import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

declare module '@/lib/navigation' {
  interface RouteParams {
    /** Sofas of one cover: its name in the offer. */
    ChooseInfoSofa: { name: string };
  }
}

export const sofa: ServiceEntry = {
  name: SERVICES.SOFA,
  kind: 'cleaning',
  screens: { ChooseInfoSofa: { load: () => import('./SofaKind') } },
  way: USUAL_WAY,
  load: () => import('./service'),
};
