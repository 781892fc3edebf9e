import { useEffect, useEffectEvent } from 'react';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { LocationEmpty } from '@/components/locations/LocationEmpty';
import { LocationItem } from '@/components/locations/LocationItem';
import { NotSupportCityPage } from '@/components/locations/NotSupportCityPage';
import { CText } from '@/components/text/CText';
import { SERVICES } from '@/lib/constants/services.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { go, hasScreen, type PlainScreen, replaceWith, type ScreenProps, useWayBack } from '@/lib/navigation';
import { trackingServiceView } from '@/lib/reports/trackers';
import {
  isChildCareService,
  isChildCareSubService,
  isGroceryAssistantService,
  isPatientCareService,
  isPatientCareSubService,
} from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { choosePlace, type Place, placesToChoose, routeAfterAddress } from '@/state/booking/bookingPlace';
import { reportClick } from '@/state/booking/serviceClicks';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { ModalChooseServiceOptions } from './MassageChoice';

/** Where a new address is asked for as the service needs it. */
function routeToAdd(serviceName?: string): PlainScreen {
  if (isPatientCareService(serviceName) || isPatientCareSubService(serviceName)) return 'AddNewLocationHospital';
  if (isChildCareService(serviceName) || isChildCareSubService(serviceName)) return 'AddNewLocationChildCare';
  return 'AddNewLocation';
}

/** The first step of a booking, for customers who have places to choose from. */
export default function ChooseAddress({ route: { params } }: ScreenProps<'ChooseAddress'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const user = useAppSelector(AppSelector.user);
  const draft = useAppSelector((state) => state.postTask);
  const campaign = useAppSelector(AppSelector.configSpecialPreBooking);
  const { service, relatedTask, forceTasker } = draft;
  const name = service?.name;
  const places = placesToChoose(user, draft);

  const take = (place: Place) => {
    const { city, district, address, contact, phoneNumber = user?.phone, homeType: houseType, description } = place;
    const info = { city, district, address, contact, phoneNumber, houseType, description };
    dispatch(reportClick('ChooseAddress', info, 'ListOfPlaces'));
    if (!dispatch(choosePlace(place))) return;
    const isDecided = name === SERVICES.MASSAGE && Boolean(forceTasker._id);
    const move = isDecided ? replaceWith : go;
    move(routeAfterAddress(name), { entryPoint: 'ChooseAddress' });
  };
  const choose = async (place: Place) => {
    if (name === SERVICES.HOUSE_KEEPING) return go('CreateNewHostel', { data: place });
    if (name !== SERVICES.MASSAGE) return take(place);
    const isChosen = await ask<true>('MASSAGE.CHOOSE_SERVICE', (choose) => (
      <ModalChooseServiceOptions onPress={() => choose(true)} />
    ));
    if (isChosen) take(place);
  };

  const open = useEffectEvent(() => {
    trackingServiceView({
      campaignName: service?.isTet ? campaign?.name : undefined,
      screenName: 'ListOfPlaces',
      serviceName: name,
      entryPoint: params?.entryPoint ?? draft.entryPoint,
    });
    // A follow-up is done where the booking before it was.
    if (relatedTask?.address?.address) take(relatedTask.address);
  });
  useEffect(() => open(), []);
  useWayBack(() => dispatch(reportClick('Back', undefined, 'ListOfPlaces')));

  const add = () => {
    if (!user) return ModalHelpers.showLogin();
    dispatch(reportClick('AddAddress', undefined, 'ListOfPlaces'));
    go(routeToAdd(name));
  };
  const hidesPlaces = name === SERVICES.INDUSTRIAL_CLEANING && !user;
  return (
    <Screen
      title={
        isGroceryAssistantService(name) ? t('GROCERY_ASSISTANT_DELIVERY_TO') : getTextWithLocale(service?.text, locale)
      }
      progress={1}
      footer={
        !user || hasScreen(routeToAdd(name)) ? (
          <PrimaryButton
            type="outline"
            title={t(user ? 'ADD_ADDRESS' : 'SIGN_UP_NOW')}
            left={user ? <Icon bold name="plus" size={20} color={THEME.SECONDARY_COLOR} /> : null}
            onPress={add}
            testID="btnAddNewLocation"
          />
        ) : null
      }
      testID="scrollChooseAddress"
    >
      {hidesPlaces ? (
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
                address={place.address}
                onPress={() => choose(place)}
                testIDs={{ item: `address${index + 1}` }}
              />
            ))}
          </BlockView>
        </>
      )}
    </Screen>
  );
}
