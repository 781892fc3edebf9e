/*
 * Builds the row that tells the shared booking steps how a beauty service behaves, one for each of
 * three names. The rows differ in what KINDS gives them: the field of the request, the offer in
 * the service's record and the end of the path. Their functions read the state when they are
 * called, so they follow the customer's present choices and not those from when the module was
 * loaded.
 */
import './texts';
import { askOrderOfWork } from '@/components/booking/askOrderOfWork';
import { USUAL_HOUR } from '@/components/booking/earliestStart';
import { BEAUTY_ARR_QUESTION_5_STAR } from '@/lib/constants/feedback.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { goBackTo } from '@/lib/navigation';
import { setAddress } from '@/state/booking/booking';
import { draftPlace } from '@/state/booking/bookingPlace';
import type { ServiceRow } from '@/state/booking/services';
import type { AppThunk } from '@/state/store';
import { countOf, customersOf, describeBeauty, leaveMissing, offersIn, packageOf, whoLacks } from './choices';
import { beautyFacts } from './facts';
import { type BeautyName, KINDS, kindOf } from './slice';

/** What is chosen before the place is known may not be had there: some of it, or all. */
const askWhereItIsHad = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  // With no offer at all, other choices would not help, so here it is the address that is dropped
  // and the customer stays where they are.
  if (offersIn(getState()).length === 0) {
    dispatch(setAddress(null));
    await tell('PT1_MAP_POPUP_NOT_SUPPORT_CONTENT');
    return false;
  }
  // The order matters: leaveMissing is dispatched first, and whoLacks then reads the state anew,
  // so it judges what is left. It is asked only when leaveMissing names nobody.
  const currentCustomer = dispatch(leaveMissing()) ?? whoLacks(getState());
  if (!currentCustomer) return true;
  await tell('BEAUTY_SERVICE.NOT_IN_CITY');
  goBackTo('PostTaskStep2V2', { currentCustomer });
  return false;
};

const rowOf = (name: BeautyName): ServiceRow => {
  const { detail, offer, path } = KINDS[name];
  return {
    order: {
      describeJob: describeBeauty,
      record: [detail],
      isUnfinished: (state) => whoLacks(state) !== undefined,
      price: path,
      booking: { path, date: 'city' },
      isDurationPriced: true,
      pricedWithoutAddress: true,
      prefersServerText: true,
      chain: ({ postTask }) => ({ address: draftPlace(postTask), date: postTask.date ?? undefined }),
    },
    address: { ask: askWhereItIsHad, told: 'ListOfPlaces' },
    step3: {
      marksPeaks: true,
      proposesWeekends: true,
      usualHour: USUAL_HOUR,
      extra: () => import('./AsSoonAsPossible'),
      // Fewer than two customers pass at once with true and see no question. For two, the answer
      // to askOrderOfWork decides, and it is stored in the slice of the service that is being
      // booked at that moment.
      ask: () => async (dispatch, getState) =>
        countOf(getState()) < 2 || dispatch(askOrderOfWork(kindOf(getState()).slice.actions.setOrder)),
    },
    step4: {
      reportLabel: 'beauty care',
      facts: (state) => beautyFacts(customersOf(state).map((customer) => packageOf(state, customer))),
      hasPriceDetail: true,
      policy: {
        // A service without this offer gives an empty list of texts, so the terms can be drawn
        // before the details are there.
        terms: ({ postTask: { service } }) => ({
          title: 'TERMS_AND_POlICY_1',
          texts: service?.detailService?.[offer]?.termAndCondition.content ?? [],
        }),
        testID: 'checkConditions',
      },
    },
    complaint: {},
    change: { path: `update-${path}` },
    rating: { badges: BEAUTY_ARR_QUESTION_5_STAR },
    detail: { lines: ['time', 'duration', (task) => beautyFacts(task[detail]?.packages)] },
    more: () => import('./MoreBeauty'),
  };
};

export const rows: Record<BeautyName, ServiceRow> = {
  MAKEUP: rowOf('MAKEUP'),
  HAIR_STYLING: rowOf('HAIR_STYLING'),
  NAIL: rowOf('NAIL'),
};
