/*
 * Gives the beauty screens what they share: writing a price, finding the next screen after a
 * choice, and reporting each step. Where to go is decided from the state at the time of the call:
 * first the second customer's turn, then whoever still lacks something, then the next step of the
 * way. Reports read the state in a thunk as well, so they carry the choices as they stand when the
 * customer acts.
 */
import { useEffect, useEffectEvent } from 'react';
import { useMoney } from '@/components/business/useMoney';
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { go, useWayBack } from '@/lib/navigation';
import type { BeautyMainService, CityOption } from '@/lib/records/beauty.ts';
import type { Choices } from '@/lib/reports/table';
import { PostTaskSelector } from '@/state/booking/booking';
import { proposeStart } from '@/state/booking/draft';
import { reportClick, reportView } from '@/state/booking/serviceClicks';
import { goOn } from '@/state/booking/way';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { type Customer, countOf, packageOf, placeOf, whoLacks } from './choices';
import { chosenIn, KINDS, kindOf } from './slice';

type Priced = Pick<CityOption, 'price' | 'priceRange'>;

/** "250,000 ₫", or from one amount to another. */
export function usePriceWriter(): (offer: Priced) => string {
  // A range wins over the single price when an offer has both.
  const write = useMoney();
  return ({ price, priceRange }) =>
    priceRange ? `${write(priceRange.fromPrice)} ~ ${write(priceRange.toPrice)}` : write(price);
}

/** From what one person wants to what the other does, and from there to the place. */
export const goOnWith =
  (customer: Customer): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    // Customer 2 gets a turn after customer 1 even if they have chosen before. With one customer,
    // or when both get the same, this is passed over.
    if (customer === 1 && countOf(state) === 2 && !chosenIn(state).isSame) {
      return go('PostTaskStep2V2', { entryPoint: 'DetailInformation', currentCustomer: 2 });
    }
    const lacking = whoLacks(state);
    // Who has changed their mind on the way back.
    if (lacking) return go('PostTaskStep2V2', { entryPoint: 'DetailInformation', currentCustomer: lacking });
    // The way continues from the last screen of choices, which is ChooseMakeupStyle for makeup and
    // PostTaskStep2V2 for the others. Comparing by identity works because kindOf returns the very
    // object that KINDS holds.
    void dispatch(goOn(kindOf(state) === KINDS.MAKEUP ? 'ChooseMakeupStyle' : 'PostTaskStep2V2', 'DetailInformation'));
  };

const toldNail = ({ nailType: nail }: Pick<BeautyMainService, 'nailType'>) =>
  nail && { name: nail.name, nailStyle: nail.nailStyle.name };

/**
 * Reduces a package to the names that reports need. The color goes by its English title whatever
 * language the app shows, and a style without options reports an empty list.
 */
const told = (state: Parameters<typeof packageOf>[0], currentCustomer: Customer): Choices['BEAUTY_CARE'] => ({
  quantityCustomer: countOf(state),
  currentCustomer,
  appliedForBoth: chosenIn(state).isSame,
  mainServices: packageOf(state, currentCustomer).mainServices.map(({ options, style, color, ...service }) => ({
    name: service.name,
    options: options?.map((option) => ({ name: option.name, nailType: toldNail(option) })),
    style: style && { name: style.name, options: style.options?.map((option) => option.name) ?? [] },
    color: color?.title.en,
    nailType: toldNail(service),
  })),
});

/** What the screens of choices do alike: they propose a start, without which there is no price, and tell of each step. */
export function useBeautyStep(
  screenName: 'DetailInformation' | 'ChooseMakeupStyle',
  customer: Customer,
  entryPoint?: TrackingScreenNames,
): (action: 'Next') => void {
  const dispatch = useAppDispatch();
  const date = useAppSelector(PostTaskSelector.date);
  const report = (action: 'Next' | 'Back') =>
    dispatch((_dispatch, getState) => dispatch(reportClick(screenName, action, told(getState(), customer))));
  const open = useEffectEvent(() => {
    dispatch((_dispatch, getState) => {
      const people = { quantityCustomer: countOf(getState()), currentCustomer: customer };
      dispatch(reportView(screenName, entryPoint, people));
      // A start that has passed since would have an old price.
      if (!date || new Date(date) < new Date()) dispatch(proposeStart(placeOf(getState())?.city));
    });
  });
  // The empty list ties the view report and the proposed start to mounting, not to later renders.
  // The effect event still reads the date and the customer of the latest render.
  useEffect(() => open(), []);
  useWayBack(() => report('Back'));
  return report;
}
