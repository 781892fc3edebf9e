import { useEffect } from 'react';
import { HomeType } from '@/lib/constants/services.ts';
import { Alert } from '@/lib/dialogs/holders';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { changeApartmentOption } from '@/state/booking/bookingChanges';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { BlockView } from '../layout/BlockView';
import { AddonApartmentOptional, ContentAddonApartment } from './AddonApartmentOptional';

const isApartment = ({ name }: { name: string }): boolean => name === HomeType.Apartment;

/**
 * For services that cost more in apartments: the fee follows the kind of place. Who goes on without it is asked first;
 * the way on is what comes back.
 */
export function useApartmentFee(onNext: () => void): () => void {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const homeType = useAppSelector(PostTaskSelector.homeType);
  const place = useAppSelector(PostTaskSelector.address)?.address;
  const isOffered = useAppSelector(PostTaskSelector.service).addons?.some(isApartment) ?? false;
  const isChosen = useAppSelector(PostTaskSelector.addons).some(isApartment);

  // Another place has taken the fee of the one before away.
  useEffect(() => {
    if (place && isOffered && homeType === HomeType.Apartment) dispatch(changeApartmentOption(true));
  }, [place, isOffered, homeType, dispatch]);

  return () => {
    if (!isOffered || isChosen) return onNext();
    return Alert.alert.open({
      title: t('AIR_CONDITIONER.APARTMENT_TITLE'),
      message: (
        <BlockView gap={THEME.MARGIN.medium}>
          <ContentAddonApartment />
          <AddonApartmentOptional isExplained />
        </BlockView>
      ),
      actions: [
        { text: t('BTN_BACK'), style: 'cancel' },
        { text: t('CONFIRM'), onPress: onNext },
      ],
    });
  };
}
