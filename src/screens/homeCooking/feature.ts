/*
 * Describes the cooking service and its screen for changing dishes; screen and service are
 * imported only when their load functions run.
 */
import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

declare module '@/lib/navigation' {
  interface RouteParams {
    /** Messages name the task. */
    UpdateDishesHomeCooking: { taskId: string };
  }
}

export const homeCooking: ServiceEntry = {
  name: SERVICES.HOME_COOKING,
  kind: 'everyday',
  screens: {
    UpdateDishesHomeCooking: {
      load: () => import('./UpdateDishes'),
      // With an empty or absent taskId this gives that falsy value instead of parameters.
      outside: ({ taskId }) => taskId && { taskId },
      isPersonal: true,
    },
  },
  way: USUAL_WAY,
  load: () => import('./service'),
};
