/*
 * Shows the places a customer can book for and takes the chosen one into the booking. `take` is
 * the single way on: a tap on a row uses it, and so does a follow-up booking, which goes through
 * it by itself on opening. With `onChoose` in the params the screen merely picks, and the caller
 * gets the place while the draft stays as it is. Otherwise the place is stored in the draft, the
 * service may ask something more, and then the booking goes on.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { CustomWarning } from '@/components/blocks/CustomWarning';
import { StepScreen } from '@/components/booking/StepScreen';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { LazyPart } from '@/components/loaded/LazyPart';
import { LocationEmpty } from '@/components/locations/LocationEmpty';
import { LocationItem } from '@/components/locations/LocationItem';
import { NotSupportCityPage } from '@/components/locations/NotSupportCityPage';
import { CText } from '@/components/text/CText';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { go, type ScreenProps, useWayBack } from '@/lib/navigation';
import { type Place, writeBelowStreet } from '@/lib/places/place';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { choosePlace, placesToChoose } from '@/state/booking/bookingPlace';
import { reportClick, reportView } from '@/state/booking/serviceClicks';
import { serviceRow } from '@/state/booking/services';
import { findOnMap, goOn } from '@/state/booking/way';
import { useAppDispatch, useAppSelector } from '@/state/store';

/**
 * Kept outside the component so that every render passes the same function.
 */
const loadRecentTask = () => import('./RecentTask');

/** The first step of a booking, for customers who have places to choose from. */
export default function ChooseAddress({ route: { params } }: ScreenProps<'ChooseAddress'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const user = useAppSelector(AppSelector.user);
  const draft = useAppSelector((state) => state.postTask);
  const { service, relatedTask } = draft;
  const name = service?.name;
  // A service without a row, or a row without `address`, falls back to an empty object, so the
  // defaults in the next line apply.
  const { order, address = {}, rebooking } = serviceRow(name) ?? {};
  const { title, ask, add: addRoute = 'AddNewLocation', needsAccount, told = 'ChooseAddress' } = address;
  // Locked means the service needs an account and nobody is signed in. The list then gives way to
  // a note, and the main button opens the login.
  const isLocked = needsAccount && !user;
  const places = placesToChoose(user, draft);
  // Booking the last task again would drop the tasker or the weekdays of this booking.
  const isSimple = !relatedTask && !draft.forceTasker._id && !draft.isEnableSchedule;
  // Needs a service that allows rebooking, a signed-in user and a simple booking. It holds
  // whichever value decided the test, so use it for its truthiness alone.
  const hasRecentTask = rebooking && user && isSimple;
  // A customer who sees the last task and picks an address instead starts a new booking, which is reported.
  const isRecentTaskShown = useRef(false);

  const take = async (place: Place) => {
    // Comes before every report and dispatch, so picking for another screen leaves no trace in
    // this booking.
    if (params?.onChoose) return params.onChoose(place);
    if (isRecentTaskShown.current) dispatch(reportClick('RecentTask', 'BookNewTask'));
    // The user's phone steps in only where the place's own number is undefined; null or an empty
    // string is kept.
    const { city, district, address, contact, phoneNumber = user?.phone, homeType: houseType, description } = place;
    dispatch(
      order?.pricedWithoutAddress
        ? reportClick('Map', 'ChooseAddress', { address, city, contact, houseNumber: description, phoneNumber })
        : reportClick('ListOfPlaces', 'ChooseAddress', {
            city,
            district,
            address,
            contact,
            phoneNumber,
            houseType,
            description,
          }),
    );
    // The order matters: `ask` runs after the place has been accepted, so it can rely on the draft
    // holding it. A falsy result from either one keeps the customer on this screen.
    if (!dispatch(choosePlace(place)) || (ask && !(await dispatch(ask())))) return;
    void dispatch(goOn('ChooseAddress', told));
  };

  // As an effect event it reads the current params and draft, though the effect that calls it runs
  // just once and lists no dependencies.
  const open = useEffectEvent(() => {
    dispatch(reportView('ListOfPlaces', params?.entryPoint));
    // A follow-up is done where the booking before it was.
    if (relatedTask?.address?.address && !params?.onChoose) void take(relatedTask.address);
  });
  // Empty dependencies keep the view from being reported again, and a follow-up from being taken
  // again, on later renders.
  useEffect(() => open(), []);
  useWayBack(() => dispatch(reportClick('ListOfPlaces', 'Back')));

  const add = () => {
    // Tested before the click is reported, so a locked customer is sent to the login without
    // counting as adding an address.
    if (isLocked) return ModalHelpers.showLogin();
    dispatch(reportClick('ListOfPlaces', 'AddAddress'));
    // Signed-in users go to the service's own route for adding a place, 'AddNewLocation' by
    // default; guests look for one on the map.
    if (user) go(addRoute);
    else dispatch(findOnMap());
  };
  return (
    <StepScreen
      title={title ? t(title) : getTextWithLocale(service?.text, locale)}
      progress={order?.pricedWithoutAddress ? 2 : 1}
      footer={
        <BlockView gap={4}>
          <PrimaryButton
            type="outline"
            title={t(isLocked ? 'SIGN_UP_NOW' : user ? 'ADD_ADDRESS' : 'CHOOSE_NEW_ADDRESS')}
            left={isLocked ? null : <Icon bold name="plus" size={20} color={THEME.SECONDARY_COLOR} />}
            onPress={add}
            testID="btnAddNewLocation"
          />
          {user || isLocked ? null : (
            <PrimaryButton type="text" title={t('SIGN_UP_NOW')} onPress={() => ModalHelpers.showLogin()} />
          )}
        </BlockView>
      }
      testID="scrollChooseAddress"
    >
      {isLocked ? (
        <LocationEmpty
          testID="chooseLocationNotLogin"
          label={`${t('MOVING.LOCATION_EMPTY')}\n\n${t('WELCOME_BACK_DES')}`}
        />
      ) : places.length === 0 ? (
        <NotSupportCityPage title={t('CHOOSE_ADDRESS_NO_ADDRESS')} style={{ backgroundColor: THEME.COLOR.white }} />
      ) : (
        <>
          <CText
            bold
            size={THEME.FONT_SIZE.big}
            role="heading"
            aria-level={2}
            margin={{ bottom: THEME.MARGIN.medium2 }}
          >
            {t('LIST_OF_LOCATIONS')}
          </CText>
          <BlockView gap={THEME.MARGIN.medium2}>
            {places.map((place, index) => (
              <LocationItem
                key={place._id ?? `${place.lat} ${place.lng}`}
                shortAddress={place.shortAddress}
                address={writeBelowStreet(place)}
                onPress={() => take(place)}
                testIDs={{ item: `address${index + 1}` }}
              />
            ))}
          </BlockView>
          {order?.pricedWithoutAddress && !params?.onChoose ? (
            <CustomWarning content={t('MAP.WARNING_CHANGE_PRICE')} style={{ marginTop: THEME.MARGIN.medium2 }} />
          ) : null}
          {hasRecentTask && service ? (
            <LazyPart
              load={loadRecentTask}
              failed={null}
              serviceId={service._id}
              isViewOnly={service.isTet}
              onShow={() => {
                // A ref is enough, because the flag is read only when a place is taken and need
                // not cause a render. It is never reset while the screen stays mounted.
                isRecentTaskShown.current = true;
              }}
            />
          ) : null}
        </>
      )}
    </StepScreen>
  );
}
