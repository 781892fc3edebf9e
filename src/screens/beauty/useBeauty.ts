import { useEffect, useEffectEvent } from 'react';
import { useMoney } from '@/components/business/useMoney';
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { go, useWayBack } from '@/lib/navigation';
import type { CityOption } from '@/lib/records/beauty.ts';
import { trackingServiceView } from '@/lib/reports/trackers';
import { proposeStart } from '@/state/booking/draft';
import { reportClick } from '@/state/booking/serviceClicks';
import { goOn } from '@/state/booking/way';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { type Customer, countOf, packageOf, placeOf, whoLacks } from './choices';
import { chosenIn, KINDS, kindOf } from './slice';

type Priced = Pick<CityOption, 'price' | 'priceRange'>;

/** "250,000 ₫", or from one amount to another. */
export function usePriceWriter(): (offer: Priced) => string {
  const write = useMoney();
  return ({ price, priceRange }) =>
    priceRange ? `${write(priceRange.fromPrice)} ~ ${write(priceRange.toPrice)}` : write(price);
}

/** From what one person wants to what the other does, and from there to the place. */
export const goOnWith =
  (customer: Customer): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (customer === 1 && countOf(state) === 2 && !chosenIn(state).isSame) {
      return go('PostTaskStep2V2', { entryPoint: 'DetailInformation', currentCustomer: 2 });
    }
    const lacking = whoLacks(state);
    // Who has changed their mind on the way back.
    if (lacking) return go('PostTaskStep2V2', { entryPoint: 'DetailInformation', currentCustomer: lacking });
    void dispatch(goOn(kindOf(state) === KINDS.MAKEUP ? 'ChooseMakeupStyle' : 'PostTaskStep2V2', 'DetailInformation'));
  };

const told =
  (customer: Customer) =>
  (state: Parameters<typeof packageOf>[0]): object => ({
    quantityCustomer: countOf(state),
    currentCustomer: customer,
    appliedForBoth: chosenIn(state).isSame,
    mainServices: packageOf(state, customer).mainServices.map(({ name, options = [], style, color, nailType }) => ({
      name,
      options: options.map((option) => option.name),
      style: style && { name: style.name, options: style.options?.map((option) => option.name) },
      color: color?.title.en,
      nailType: nailType && { name: nailType.name, nailStyle: nailType.nailStyle.name },
    })),
  });

/** What the screens of choices do alike: they propose a start, without which there is no price, and tell of each step. */
export function useBeautyStep(
  screenName: TrackingScreenNames,
  customer: Customer,
  entryPoint?: TrackingScreenNames,
): (action: 'Next') => void {
  const dispatch = useAppDispatch();
  const { service, date } = useAppSelector((state) => state.postTask);
  const report = (action: 'Next' | 'Back') =>
    dispatch((_dispatch, getState) => dispatch(reportClick(action, told(customer)(getState()), screenName)));
  const open = useEffectEvent(() => {
    const additionalInfo = { currentCustomer: customer };
    trackingServiceView({ screenName, serviceName: service?.name, entryPoint, additionalInfo });
    if (!date) dispatch((_dispatch, getState) => dispatch(proposeStart(placeOf(getState())?.city)));
  });
  useEffect(() => open(), []);
  useWayBack(() => report('Back'));
  return report;
}
