/*
 * Leads from an introduction into the booking of its service. The checks come first, then a
 * default place is taken over if the introduction asks for that, and the shared booking steps
 * decide on the next screen.
 */
import { goBack, replaceWith } from '@/lib/navigation';
import { placesHere } from '@/lib/rules/people';
import { markIntroduced } from '@/state/app/app';
import { refuseDisabled } from '@/state/booking/booking';
import { takePlace } from '@/state/booking/bookingPlace';
import { isBookable } from '@/state/booking/services';
import { goOn } from '@/state/booking/way';
import type { AppThunk } from '@/state/store';
import type { Intro } from './table';

/** From the introduction into the booking; back to where it began while that can't be made here. */
export const startService =
  ({ service, usesDefaultPlace }: Pick<Intro, 'service' | 'usesDefaultPlace'>): AppThunk =>
  (dispatch, getState) => {
    // A refusal ends it here, before the introduction is marked as seen.
    if (dispatch(refuseDisabled())) return;
    // Marked before the next check, so it also counts when the customer is sent back.
    dispatch(markIntroduced(service));
    if (!isBookable(service)) return goBack();
    const places = placesHere(getState().app.user);
    // The marked default wins, otherwise the first place here: 'first' and a default 'home' give
    // 'home', 'first' alone gives 'first'. Without the flag or without places the result is falsy.
    const place = usesDefaultPlace && (places.find(({ isDefault }) => isDefault) ?? places[0]);
    if (place) dispatch(takePlace(place));
    // With a place taken, the way continues from behind ChooseAddress and replaces the
    // introduction. Otherwise it starts at its beginning and is told where the customer came from.
    void dispatch(place ? goOn('ChooseAddress', undefined, replaceWith) : goOn(undefined, 'ServiceIntroduction'));
  };
