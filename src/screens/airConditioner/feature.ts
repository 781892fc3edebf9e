import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

export const airConditioner: ServiceEntry = {
  name: SERVICES.AIR_CONDITIONER,
  kind: 'cleaning',
  introduction: { route: 'IntroAirConditioner', flag: 'isFirstOpenACService' },
  way: USUAL_WAY,
  load: () => import('./service'),
};
