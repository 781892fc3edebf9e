import { SERVICES } from '@/lib/constants/services.ts';
import { go, goBack, hasScreen, replaceWith } from '@/lib/navigation';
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
  (intro: Intro): AppThunk =>
  (dispatch, getState) => {
    const {
      service,
      next = 'ChooseAddress',
      tellsNext = true,
      afterMap = 'PostTaskStep2',
      tellsAfterMap = true,
    } = intro;
    const introduction = INTRODUCTIONS[service];
    if (introduction) dispatch(introduction.markSeen());
    const places = afterMap ? placesOf(getState(), intro) : [];
    const place = places.find(({ isDefault }) => isDefault) ?? places[0];
    if (place) dispatch(takePlace(place));
    if (!isBookable(service) || !hasScreen(next)) {
      goBack();
    } else if (place || !afterMap) {
      replaceWith(next, tellsNext ? TOLD : undefined);
    } else {
      replaceWith('Map', {
        next: () => go(afterMap, tellsAfterMap ? TOLD : undefined),
        callback: (chosen) => dispatch(takePlace(chosen)),
      });
    }
  };
