import { StackActions } from '@react-navigation/native';
import type { RouteName } from '@/lib/constants/routes.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import { type AppNavigation, hasScreen } from '@/lib/navigation';
import type { Location } from '@/lib/records/account.ts';
import { INTRODUCTIONS } from '@/state/app/introductions';
import { isBookable, takePlace } from '@/state/booking/bookingPlace';
import type { AppThunk, RootState } from '@/state/store';
import type { Intro } from './table';

type Place = Partial<Location>;

/** The customer's places in their own country. A disinfection may also take the place of the booking before. */
function placesOf({ app: { user }, postTask }: RootState, { service }: Intro): Place[] {
  const places = (user?.locations ?? []).filter(({ isoCode }) => isoCode === user?.isoCode);
  const { address, homeType, homeNumber } = postTask;
  if (places.length > 0 || service !== SERVICES.DISINFECTION_SERVICE || !address || !homeType || !homeNumber) {
    return places;
  }
  return [{ ...address, homeType, description: homeNumber } as Place];
}

const TOLD = { entryPoint: 'ServiceIntroduction' } as const;

/** From the introduction into the booking; back to where it began while the next step has no screen. */
export const startService =
  (intro: Intro, navigation: Pick<AppNavigation, 'dispatch' | 'goBack'>): AppThunk =>
  (dispatch, getState) => {
    const {
      service,
      next = 'ChooseAddress',
      tellsNext = true,
      afterMap = 'PostTaskStep2',
      tellsAfterMap = true,
    } = intro;
    const open = (name: RouteName, params?: object) =>
      isBookable(service) && hasScreen(name)
        ? navigation.dispatch(StackActions.replace(name, params))
        : navigation.goBack();

    const introduction = INTRODUCTIONS[service];
    if (introduction) dispatch(introduction.markSeen());
    if (!afterMap) {
      open(next, tellsNext ? TOLD : undefined);
      return;
    }
    const places = placesOf(getState(), intro);
    const place = places.find(({ isDefault }) => isDefault) ?? places[0];
    if (place) {
      dispatch(takePlace(place));
      open(next, tellsNext ? TOLD : undefined);
      return;
    }
    open('Map', {
      redirectedFrom: afterMap,
      ...(tellsAfterMap && { paramsNavigate: TOLD }),
      callback: (chosen: Place) => dispatch(takePlace(chosen)),
    });
  };
