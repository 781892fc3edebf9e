import { useEffect } from 'react';
import { HomeType } from '@/lib/constants/services.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { PostTaskSelector } from '@/state/booking/booking';
import { changeApartmentOption } from '@/state/booking/bookingChanges';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { BlockView } from '../layout/BlockView';
import { AddonApartmentOptional, ContentAddonApartment, isApartment } from './AddonApartmentOptional';

/**
 * For services that cost more in apartments: the fee follows the kind of place. Who goes on without it is asked first;
 * the way on is what comes back.
 */
export function useApartmentFee(onNext: () => void): () => void {
  const dispatch = useAppDispatch();
  const homeType = useAppSelector(PostTaskSelector.homeType);
  const place = useAppSelector(PostTaskSelector.address)?.address;
  const isOffered = useAppSelector(PostTaskSelector.service).addons?.some(isApartment) ?? false;
  const isChosen = useAppSelector(PostTaskSelector.addons).some(isApartment);

  // Another place has taken the fee of the one before away.
  useEffect(() => {
    if (place && isOffered && homeType === HomeType.Apartment) dispatch(changeApartmentOption(true));
  }, [place, isOffered, homeType, dispatch]);

  return async () => {
    const answers = { back: 'BTN_BACK', goOn: 'CONTINUE' } as const;
    const content = (
      <BlockView gap={THEME.MARGIN.medium}>
        <ContentAddonApartment />
        <AddonApartmentOptional isExplained />
      </BlockView>
    );
    const goesOn =
      !isOffered || isChosen || (await ask('AIR_CONDITIONER.APARTMENT_TITLE', answers, { content })) === 'goOn';
    if (goesOn) onNext();
  };
}
