/*
 * Lists the customer's places and lets one be chosen, changed, deleted or added. The list comes
 * from the user in the store, and what is done here goes back as dispatched actions or as
 * navigation. Choosing first hands the place to the booking and moves on through the caller's
 * callback only if the booking took it. Without a user the same screen shows an empty list, and
 * its button asks for a login instead of adding.
 */
import { StyleSheet } from 'react-native';
import { StepScreen } from '@/components/booking/StepScreen';
import { IconButton } from '@/components/buttons/IconButton';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { ask } from '@/lib/dialogs/dialogs';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { go, useWayBack } from '@/lib/navigation';
import type { HousekeepingLocation } from '@/lib/records/account.ts';
import { isPlaceHere } from '@/lib/rules/people';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { reportClick } from '@/state/booking/serviceClicks';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { NameAndAddress } from './PlaceHeader';
import { choosePlaceOfGuests, deletePlace } from './slice';
import { TetBanner } from './TetBanner';

/** Edits or deletes it, as the customer says. */
const changePlace =
  (place: HousekeepingLocation): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    // The keys are what the question resolves to, and the constant assertion keeps them literal,
    // so the comparisons below are checked by type.
    const answers = {
      remove: { text: 'HOUSE_KEEPING.DELETE_LOCATION', testID: 'deleteLocationHousekeeping' },
      edit: { text: 'HOUSE_KEEPING.UPDATE_LOCATION', testID: 'editLocationHousekeeping' },
    } as const;
    // The name of the place fills the gap in the question's text, so the customer sees which one
    // would be changed.
    const answer = await ask('HOUSE_KEEPING.OPTIONS', answers, { values: { name: place.locationName } });
    if (answer === 'remove') return dispatch(deletePlace(place));
    // Any answer other than these two, such as none at all, leaves the place as it is and reports
    // nothing.
    if (answer !== 'edit') return undefined;
    dispatch(reportClick('ListOfPlaces', 'EditAddress'));
    // The flag tells the editor that this place exists already; adding opens the same editor
    // without it.
    return go('CreateNewHostel', { data: place, isEditRoom: true });
  };

interface PlaceItemProps {
  place: HousekeepingLocation;
  onPress: () => void;
}

/**
 * Two touch targets stand side by side: the wide one chooses the place, the small one opens its
 * options. They are siblings and not nested, so a press on the options doesn't choose the place as
 * well.
 */
function HousekeepingLocationItem({ place, onPress }: PlaceItemProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { locationName: name, address } = place;
  return (
    <BlockView row horizontal style={styles.card}>
      <Touchable onPress={onPress} testID={`btnBookHousekeeping_${name}`} style={styles.place}>
        <Icon name="icHotelFill" size={24} />
        <NameAndAddress name={name} address={address} />
      </Touchable>
      <IconButton
        name="icOptions"
        color={THEME.COLOR.black3}
        label={t('HOUSE_KEEPING.OPTIONS', { name })}
        onPress={() => dispatch(changePlace(place))}
        testID={`btnEditLocation_${name}`}
      />
    </BlockView>
  );
}

interface PlacesProps {
  /** After the booking has taken the place. */
  onChoose: () => void;
}

/** The customer's places with guest rooms. */
export function Places({ onChoose }: PlacesProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const user = useAppSelector(AppSelector.user);
  const service = useAppSelector(PostTaskSelector.service);
  // Without a user, or with one who has no places, this is an empty list and not undefined, so the
  // length checks and the mapping below need no guards. Places that fail the rule are left out of
  // the list, and if none pass, the empty picture shows.
  const places = (user?.housekeepingLocations ?? []).filter(isPlaceHere);
  useWayBack(() => dispatch(reportClick('ListOfPlaces', 'Back')));

  const choose = (place: HousekeepingLocation) => {
    // The record calls it homeType and the report calls it houseType, hence the renaming. Only
    // these fields are reported, not the whole record.
    const { city, district, address, contact, phoneNumber, homeType: houseType, description } = place;
    const info = { city, district, address, contact, phoneNumber, houseType, description };
    dispatch(reportClick('ListOfPlaces', 'ChooseAddress', info));
    // The thunk's result decides: if it is falsy the customer stays on this list. The click above
    // is reported in either case, since it is sent first.
    if (dispatch(choosePlaceOfGuests(place))) onChoose();
  };
  const add = () => {
    // The button then bears the sign-up title, so it leads to the login. It returns before the
    // report, which therefore counts only customers who can really add a place.
    if (!user) return ModalHelpers.showLogin();
    dispatch(reportClick('ListOfPlaces', 'AddAddress'));
    // Adding takes two screens: the address is picked first, and the picked data then opens the
    // editor as a new place.
    go('ChooseAddress', { onChoose: (data) => go('CreateNewHostel', { data }) });
  };
  return (
    <StepScreen
      title={getTextWithLocale(service.text, locale)}
      progress={1}
      footer={
        <PrimaryButton
          type={places.length > 0 ? 'outline' : 'primary'}
          title={t(user ? 'HOUSE_KEEPING.ADD_PLACE' : 'SIGN_UP_NOW')}
          left={places.length > 0 ? <Icon bold name="plus" size={20} color={THEME.SECONDARY_COLOR} /> : null}
          onPress={add}
          testID="btnAddHousekeepingPlace"
        />
      }
    >
      <BlockView gap={THEME.MARGIN.medium2}>
        {service.isTet ? <TetBanner note={service.tetBookingDates?.note} /> : null}
        <CText bold role="heading" size={THEME.FONT_SIZE.big}>
          {t('HOUSE_KEEPING.WHICH_PLACE')}
        </CText>
        {places.map((place) => (
          <HousekeepingLocationItem key={place._id} place={place} onPress={() => choose(place)} />
        ))}
        {places.length === 0 ? (
          <BlockView center gap={THEME.MARGIN.medium2} margin={{ top: THEME.MARGIN.large3 }}>
            <Picture name="imgHousekeepingEmpty" />
            <CText center size={THEME.FONT_SIZE.medium2} style={styles.empty}>
              {t(user ? 'HOUSE_KEEPING.NO_PLACES' : 'HOUSE_KEEPING.PLACES_OF_ACCOUNT')}
            </CText>
          </BlockView>
        ) : null}
      </BlockView>
    </StepScreen>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingRight: 4,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
  place: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 68,
    paddingLeft: 15,
    paddingVertical: 10,
  },
  empty: { maxWidth: 220 },
});
