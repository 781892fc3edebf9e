/*
 * Lets the customer find a place by search or on the map and returns it as an address the service
 * can work with. The picker holds the found place, and nearly everything here reads it from there.
 * `choose` checks it and then refuses it, asks for a district or sub-district, or goes on to the
 * door. Answers about the area come back through `correct`, and both ways meet in `askForDoor`.
 * `finish` ends it by giving the place to `callback` and then calling `next`.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { ChooseDistrictModal, ChooseSubDistrictModal } from '@/components/locations/ChooseArea';
import type { ModalHandle } from '@/components/panels/CModal';
import { CText } from '@/components/text/CText';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { byCountry, getCitiesGlobal } from '@/lib/globals';
import { goBack, type ScreenProps } from '@/lib/navigation';
import type { Place } from '@/lib/places/place';
import { checkSupportCityAndAlert, findTaskCity } from '@/lib/places/servedCities';
import { Log } from '@/lib/reports/log';
import { CHANNEL_SLACK_NAME, sendToSlack } from '@/lib/reports/reports';
import { trackingCleverTapChooseHomeType, trackingCleverTapTaskAreaWrong } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, type TextKey, useTranslations } from '@/lib/translations';
import type { MapPoint } from '@/platform/maps';
import { hasMap, MapView } from '@/platform/mapView';
import { requestPermission } from '@/platform/permissions';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { reportClick } from '@/state/booking/serviceClicks';
import { serviceRow } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { ChooseHouseType, type Door } from './ChooseHouseType';
import { correctArea, findProblem, inOurWords, type PickedArea, type Problem } from './findProblem';
import { SearchAddress, useAddressSearch } from './SearchAddress';
import { usePicker } from './usePicker';
import { type Found, isPlace, isUnanswered } from './usePlaceFinder';

/**
 * One shared object, so the service keeps its identity between renders. Its missing `_id` and
 * `name` make the checks below use the general cities and the default look.
 */
const NO_SERVICE = {};

/**
 * Where the map starts before anything is found. As a Record over IsoCode it won't compile if a
 * country is left out.
 */
const STARTS: Record<IsoCode, MapPoint> = {
  VN: { latitude: 10.762622, longitude: 106.660172 },
  TH: { latitude: 13.736717, longitude: 100.523186 },
  ID: { latitude: -6.195434, longitude: 106.823 },
  MY: { latitude: 3.1455046, longitude: 101.7021807 },
};

/**
 * Loading goes first, so the result of an earlier search is not described while a new one runs. Of
 * the failures, a search that got no answer is told apart from one that found nothing.
 */
function wordsFor(found: Found, isLoading: boolean): TextKey {
  if (isLoading) return 'PT1_MAP_LOADING_FIND_POSITION';
  if (!found || isPlace(found)) return 'PT1_MAP_PLACE_HOLDER';
  return isUnanswered(found) ? 'MAP.NO_ANSWER' : 'PT1_MAP_LOCATION_NOT_FOUND';
}

/** Tells the team where customers ask for us in vain. */
function report(problem: Problem, { country, city, district, subDistrict }: Place): void {
  // Sends the area alone: the street address, the coordinates and the customer's details stay out
  // of the message.
  sendToSlack(
    `errorCode: ${problem}\n address: ${JSON.stringify({ country, city, district, subDistrict })}`,
    CHANNEL_SLACK_NAME.ERROR_CHOOSE_ADDRESS,
  );
}

export default function MapPicker({ route: { params = {} } }: ScreenProps<'Map'>) {
  // Without `next` the screen simply goes back once it is finished.
  const { callback, next = goBack, unlimited, isForProfile, notCheckHouseNumber } = params;
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const user = useAppSelector(AppSelector.user);
  const booked = useAppSelector(PostTaskSelector.service);
  // A profile address has nothing to do with a booking in progress, so the booked service must not
  // limit its cities or choose its questions.
  const service: typeof booked = isForProfile ? NO_SERVICE : booked;
  const picker = usePicker();
  const search = useAddressSearch(picker.mapKey);
  const [isSearching, setSearching] = useState(true);
  const districts = useRef<ModalHandle>(null);
  const subDistricts = useRef<ModalHandle>(null);
  const houseTypes = useRef<ModalHandle>(null);
  // `found` can also hold a failure, so it has to be narrowed first. Null disables the button and
  // makes the address bar show a hint instead.
  const place = isPlace(picker.found) ? picker.found : null;
  const where = { address: place?.address, city: place?.city };

  useEffect(() => {
    // A refusal is swallowed on purpose: the search still works without the device's position.
    requestPermission('location').catch(() => {});
  }, []);

  // The map is reached through the search, and so is the way back from it.
  const backToSearch = () => setSearching(true);

  // Later spreads win: fields of the place go over those of the door, and the user's contact
  // details over both. `callback` runs before `next`, so the place is delivered before the screen
  // is left.
  const finish = (chosen: Place, door?: Door) => {
    trackingCleverTapChooseHomeType({ homeType: door?.homeType ?? '', serviceName: service.name });
    callback?.({
      ...door,
      ...chosen,
      contact: user?.name,
      phoneNumber: user?.phone,
      countryCode: user?.countryCode,
    });
    next();
  };

  const refuse = async ({ address, district, city, country }: Place) => {
    trackingCleverTapTaskAreaWrong({
      taskDone: user?.taskDone,
      serviceName: service.name,
      serviceId: service._id,
      address,
      district,
      city,
      country,
    });
    const answer = await ask(
      'PT1_MAP_POPUP_NOT_SUPPORT_CONTENT',
      { close: 'PT1_MAP_POPUP_NOT_SUPPORT_BTN_CLOSE', back: 'PT1_MAP_POPUP_NOT_SUPPORT_BTN_BACK' },
      { title: 'PT1_MAP_POPUP_NOT_SUPPORT_TITLE' },
    );
    // A dialog left without an answer reports nothing. Only 'back' also leaves the screen; 'close'
    // stays on the map so that another place can be tried.
    if (answer) dispatch(reportClick('AllAddressNotSupport', answer === 'back' ? 'Back' : 'Close', { address, city }));
    if (answer === 'back') goBack();
  };

  // The served version must be put into the picker before the door is asked, because the modal's
  // submit finishes with `place`, which comes from `picker.found`, and not with `served`.
  const askForDoor = (served: Place) => {
    picker.correct(served);
    dispatch(reportClick('Map', 'ChooseAddress', { address: served.address, city: served.city }));
    // Finishes with `served` itself, since `place` in this render is still the value from before
    // the correction.
    if (notCheckHouseNumber) finish(served);
    else houseTypes.current?.open();
  };

  /** Goes on to the door, or asks for what the map could not say in our words. */
  const choose = (chosen: Place) => {
    Log.address(chosen);
    // Coordinates are compared with undefined, so 0 is valid. Without an address or a city there
    // is nothing to check, and the tap has no effect.
    if (!chosen.address || chosen.lat === undefined || chosen.lng === undefined || !chosen.city) return;
    // A real service is checked against its own cities, anything else against the country's
    // general list.
    const problem = findProblem(chosen, service._id ? service.city : getCitiesGlobal(), unlimited);
    // Reported before the branches below, so a problem the customer goes on to solve by picking a
    // district is recorded too.
    if (problem) report(problem, chosen);
    if (problem === 'NOT_SUPPORT_CITY') return refuse(chosen);
    // A city can pass `findProblem` and still stop here, where the check also alerts the customer.
    // `unlimited` skips this step.
    if (!unlimited && !checkSupportCityAndAlert(findTaskCity(chosen.city))) return;
    if (problem === 'NOT_SUPPORT_SUB_DISTRICT') return subDistricts.current?.open();
    // Whatever problem is left at this point is settled by choosing a district.
    if (problem) return districts.current?.open();

    askForDoor(inOurWords(chosen));
  };
  // A picked district can leave the sub-district open. The corrected place is then stored first,
  // so the next modal gets the new district through `place`, and its answer comes back here as `{
  // subDistrict }`. Once nothing is lacking, the door is asked.
  const correct = (area: PickedArea) => {
    const { corrected, lacksSubDistrict } = correctArea(place ?? {}, area);
    if (!lacksSubDistrict) return askForDoor(corrected);
    picker.correct(corrected);
    subDistricts.current?.open();
  };

  // Looks at the raw param, because the local `next` has a default and is always set.
  const isBooking = Boolean(params.next);
  const isPriceOpen = isBooking && Boolean(serviceRow(service.name)?.order?.pricedWithoutAddress);
  const question = serviceRow(service.name)?.address?.title;
  // The first that exists wins: a title from the params, the service's own question, the service's
  // name when booking, and last the general words.
  const title =
    params.title ??
    (question ? t(question) : isBooking ? getTextWithLocale(service.text, locale) : t('CHOOSE_ADDRESS'));
  return (
    <Screen
      title={title}
      progress={isBooking ? (isPriceOpen ? 2 : 1) : undefined}
      scroll={false}
      onBack={isSearching ? undefined : backToSearch}
      footer={
        isSearching ? null : (
          <PrimaryButton
            title={t('PT1_MAP_BTN_CHOOSE_LOCATION')}
            disabled={!place || picker.isLoading}
            onPress={() => place && choose(place)}
            testID="btnSelectLocation"
          />
        )
      }
    >
      <MapView
        ref={picker.map}
        start={byCountry(STARTS)}
        label={t('MAP.LABEL')}
        isCovered={isSearching}
        onMove={picker.onMove}
        onRest={picker.onRest}
      />
      {hasMap ? (
        <BlockView center pointerEvents="none" style={StyleSheet.absoluteFill}>
          <Icon name="map-marker-alt" size={40} style={styles.pin} />
        </BlockView>
      ) : null}
      {isSearching ? (
        <SearchAddress
          {...search}
          question={isBooking ? t('LIST_OF_LOCATIONS') : undefined}
          isPriceOpen={isPriceOpen}
          onShowMap={hasMap ? () => setSearching(false) : undefined}
          onChoose={(prediction) => {
            // Leaves the search before the lookup is done, so the address bar can show that it is
            // loading.
            setSearching(false);
            void picker.findPrediction(prediction);
          }}
        />
      ) : (
        <>
          <Touchable onPress={backToSearch} testID="btnAddress" style={[styles.floating, styles.address]}>
            <Icon name="iconSearch" color={THEME.COLOR.black3} />
            <CText flex color={place ? THEME.COLOR.black : THEME.COLOR.black3} aria-live="polite">
              {place?.address ?? t(wordsFor(picker.found, picker.isLoading))}
            </CText>
          </Touchable>
          <Touchable
            onPress={picker.findDevice}
            aria-label={t('MAP.MY_POSITION')}
            testID="btnCurrentLocation"
            style={[styles.floating, styles.position]}
          >
            <Icon name="crosshair-simple" color={THEME.SECONDARY_COLOR} />
          </Touchable>
        </>
      )}

      <ChooseDistrictModal
        ref={districts}
        city={place?.city}
        onChooseDistrict={(district) => {
          // `where` is read before `correct` changes the place, so the report names the area as it
          // was found.
          dispatch(reportClick('SomeAddressNotSupport', 'ChooseAddress', where));
          correct({ district });
        }}
        onLeave={(isEmpty) =>
          dispatch(reportClick(isEmpty ? 'AddressNotSupport' : 'SomeAddressNotSupport', 'Close', where))
        }
      />
      <ChooseSubDistrictModal
        modalRef={subDistricts}
        city={place?.city}
        district={place?.district}
        onChoose={(subDistrict) => correct({ subDistrict })}
      />
      <ChooseHouseType ref={houseTypes} serviceName={service.name} onSubmit={(door) => place && finish(place, door)} />
    </Screen>
  );
}

/**
 * The pin is centred together with its bottom margin: at size 40, a margin of 36 lifts it by 18,
 * which puts its lower edge about 2 below the middle of the map. Change the two numbers together.
 */
const styles = StyleSheet.create({
  // Its point stands on the place, not its middle.
  pin: { marginBottom: 36 },
  floating: {
    position: 'absolute',
    right: THEME.MARGIN.medium2,
    backgroundColor: THEME.COLOR.white,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    ...THEME.SHADOW,
  },
  address: {
    top: THEME.MARGIN.medium2,
    left: THEME.MARGIN.medium2,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingVertical: 6,
    borderRadius: THEME.BORDER_RADIUS,
  },
  position: {
    bottom: THEME.MARGIN.large2,
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
