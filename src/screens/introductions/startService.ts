import { goBack } from '@/lib/navigation';
import { markIntroduced } from '@/state/app/app';
import { isBookable } from '@/state/booking/services';
import { goOn } from '@/state/booking/way';
import type { AppThunk } from '@/state/store';
import type { Intro } from './table';

/** From the introduction into the booking; back to where it began while that can't be made here. */
export const startService =
  ({ service }: Pick<Intro, 'service'>): AppThunk =>
  (dispatch) => {
    dispatch(markIntroduced(service));
    if (isBookable(service)) void dispatch(goOn(undefined, 'ServiceIntroduction'));
    else goBack();
  };
