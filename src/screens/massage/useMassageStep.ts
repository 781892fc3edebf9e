import { useEffect } from 'react';
import { leaveDetails } from '@/components/booking/leaveDetails';
import { type ServiceStep2, useServiceStep2 } from '@/components/booking/useServiceStep2';
import { go } from '@/lib/navigation';
import { isSameText } from '@/lib/tools/objects';
import { reportView } from '@/state/booking/serviceClicks';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { isForTwo, isSameForBoth, isUnfinished, type Person, told } from './slice';

/** From one person's massage to the other's, or to the date once both have theirs. */
const goOnWith =
  (person: Person): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (person === 'first' && isForTwo(state) && !isSameForBoth(state)) return go('MassagePackages');
    if (!isUnfinished(state)) void dispatch(leaveDetails());
  };

/** The list of massages and the page of one: first for the customer, then for who comes along. */
export function useMassageStep(person: Person, isList: boolean): ServiceStep2 {
  const dispatch = useAppDispatch();
  const packageType = useAppSelector(told, isSameText);
  const serviceType = useAppSelector(isForTwo) ? 'COUPLE' : 'SINGLE';
  const before = person === 'first' ? 0 : 2;
  useEffect(() => {
    if (!isList) dispatch(reportView('DetailInformation', 'ChooseServiceType'));
    else if (person === 'second') dispatch(reportView('ChooseServiceType', 'DetailInformation'));
  }, [dispatch, isList, person]);
  return useServiceStep2<'MASSAGE'>(
    { currentStep: (before + (isList ? 1 : 2)) as 1 | 2 | 3 | 4, packageType },
    () => dispatch(goOnWith(person)),
    { serviceType, ...(isList && { screenName: 'ChooseServiceType' }) },
  );
}
