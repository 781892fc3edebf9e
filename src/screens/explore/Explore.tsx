/*
 * Shows the services on offer in cupboards by kind, with the favourites of a logged-in customer
 * above them. A press goes through book, which stops if the service is refused, and otherwise
 * tracks the click and starts the booking. If the route brought a promotion code, that code is
 * checked for the pressed service instead.
 */
import './texts';
import { useEffect } from 'react';
import { HalfSun } from '@/components/blocks/HalfSun';
import { PillButton } from '@/components/buttons/PillButton';
import { BandScreen } from '@/components/layout/BandScreen';
import { BlockView } from '@/components/layout/BlockView';
import { Cupboard } from '@/components/services/Cupboard';
import { useServiceThing } from '@/components/services/useServiceThing';
import { CText } from '@/components/text/CText';
import { HOME_SERVICES } from '@/lib/constants/services.ts';
import { go, type ScreenProps } from '@/lib/navigation';
import type { Service } from '@/lib/records/services.ts';
import { trackingServiceClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector, countOpenExploreVindaro, openExploreVindaro } from '@/state/app/app';
import { refuseDisabled, startBooking } from '@/state/booking/booking';
import { checkPromotionCodeCampaign } from '@/state/booking/bookingChanges';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { MOST_FAVORITES, useFavorites } from './favorites';
import type { ExploreParams } from './feature';
import { sortByKind } from './kinds';

/**
 * The empty default is needed because the screen can be opened without params, and taking fields
 * from undefined would throw.
 */
const book =
  (service: Service, { promotionCode: code, paymentMethod }: ExploreParams = {}): AppThunk<unknown> =>
  (dispatch) => {
    // Comes before the tracking, so a refused press is not reported as a click.
    if (dispatch(refuseDisabled())) return undefined;
    trackingServiceClick({ serviceName: service.name }, 'ServiceList', '');
    // An empty code counts as none. With a code, the service is passed on by its id, along with
    // the payment method from the route.
    if (!code) return dispatch(startBooking(service, 'ServiceList'));
    return dispatch(checkPromotionCodeCampaign({ code, serviceId: service._id, paymentMethod }));
  };

/** Every service of the country by what it is for, the customer's own first. */
export default function ExploreScreen({ route: { params } }: ScreenProps<'ExploreVindaro'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const toThing = useServiceThing();
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  const offered = useAppSelector(AppSelector.services);
  // Read even when nobody is logged in, since a hook cannot be called conditionally; the result is
  // only shown after login.
  const favorites = useFavorites();

  // Runs when the screen mounts, as dispatch stays the same between renders. Coming back to a
  // screen that is still mounted does not count as another opening.
  useEffect(() => {
    dispatch(openExploreVindaro(true));
    dispatch(countOpenExploreVindaro());
  }, [dispatch]);

  // Takes the place first so that the result can go straight to map. The prefix keeps test IDs
  // apart, because a favourite also appears in the cupboard of its kind.
  const write = (place: string) => (service: Service) => ({
    ...toThing(service),
    onPress: () => dispatch(book(service, params)),
    testID: `${place}${service.name}`,
  });
  return (
    <BandScreen
      title={t('DISCOVER_VINDARO')}
      question={t('EXPLORE.QUESTION')}
      scene={<HalfSun />}
      testID="exploreVindaro"
    >
      <BlockView gap={THEME.MARGIN.medium2}>
        {isLoggedIn ? (
          <Cupboard
            title={t('MY_FAVORITES')}
            action={<PillButton title={t('EDIT')} onPress={() => go('FavoriteServices')} testID="btnEditFavorites" />}
            note={
              favorites.length === 0 ? (
                <CText color={THEME.COLOR.black3} margin={{ horizontal: THEME.MARGIN.medium2 }}>
                  {t('EXPLORE.FAVORITES_HINT', { max: MOST_FAVORITES, shown: HOME_SERVICES })}
                </CText>
              ) : null
            }
            things={favorites.map(write('favoriteService'))}
          />
        ) : null}
        {sortByKind(offered).map(({ title, services }) => (
          <Cupboard key={title} title={t(title)} things={services.map(write('postTaskService'))} />
        ))}
      </BlockView>
    </BandScreen>
  );
}
