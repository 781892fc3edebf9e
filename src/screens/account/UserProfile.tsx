/*
 * Shows the customer's photo, name, phone, points and rank, with their saved addresses below.
 * Everything is drawn from the user in the store, and without one the page offers NotLoggedIn
 * instead. Editing the account, adding an address and changing one are left to other screens. Only
 * deleting an address is started from here, and the list shows the result once the store's user
 * has changed.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { AvatarProfile } from '@/components/blocks/Avatar';
import { NotLoggedIn } from '@/components/blocks/NotLoggedIn';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { Divider } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { LocationEmpty } from '@/components/locations/LocationEmpty';
import { CText } from '@/components/text/CText';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import { writeBelowStreet } from '@/lib/places/place';
import type { Location, User } from '@/lib/records/account.ts';
import { getRankUser, placesHere } from '@/lib/rules/people';
import { THEME } from '@/lib/theme';
import { formatMoney } from '@/lib/tools/money';
import { writePhone } from '@/lib/tools/phones';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { askToDeleteLocation } from '@/state/session/locations';
import { useAppDispatch, useAppSelector } from '@/state/store';

/** Who the customer is to us, and where they want us to come. */
export default function UserProfile() {
  const { t } = useTranslations();
  const user = useAppSelector(AppSelector.user);
  // Built on each render but handed to Screen only when there is a user, so nobody can get to
  // editing from the signed-out page.
  const edit = (
    <Touchable onPress={() => go('EditAccount')} testID="editAccount" style={styles.edit}>
      <CText bold color={THEME.SECONDARY_COLOR}>
        {t('UPDATE')}
      </CText>
    </Touchable>
  );
  return (
    <Screen title={t('USER_PROFILE.TITLE')} action={user && edit} scroll={Boolean(user)} testID="userProfileScreen">
      {user ? (
        <>
          <Identity user={user} />
          <SavedLocations user={user} />
        </>
      ) : (
        <NotLoggedIn />
      )}
    </Screen>
  );
}

/**
 * The avatar is a quarter of the window's width: 390 gives 97.5, rounded to 98. Missing points
 * count as 0. The phone is passed on as `phoneNumber`, the name under which LocationRow hands over
 * its number too.
 */
function Identity({ user }: { user: User }) {
  const { t, locale } = useTranslations();
  const { width } = useWindowDimensions();
  // Undefined until the settings are there. The avatar and the rank text are given the same value,
  // so both judge the rank by the same rules.
  const settingSystem = useAppSelector(AppSelector.settings)?.settingSystem;
  // May turn out empty. The divider then goes as well, so the points are not followed by a stray
  // line.
  const rank = getTextWithLocale(getRankUser(user, settingSystem)?.text, locale);
  return (
    <BlockView horizontal gap={6}>
      <AvatarProfile
        url={user.avatar}
        size={Math.round(width / 4)}
        rankInfo={user.rankInfo}
        settingSystem={settingSystem}
      />
      <CText bold center size={18} margin={{ top: THEME.MARGIN.small2 }}>
        {user.name}
      </CText>
      <CText color={THEME.COLOR.black3}>{writePhone({ ...user, phoneNumber: user.phone })}</CText>
      <Touchable onPress={() => go('MemberDetail')} style={styles.pill}>
        <BlockView sideBySide gap={THEME.MARGIN.small3}>
          <CText bold numberOfLines={1}>
            {t('USER_ZUPOINTS', { t: formatMoney(user.point ?? 0) })}
          </CText>
          {rank ? <Divider height={16} /> : null}
          <CText numberOfLines={1}>{rank}</CText>
        </BlockView>
        <Icon bold name="chevron-right" size={14} color={THEME.COLOR.grey} />
      </Touchable>
    </BlockView>
  );
}

function SavedLocations({ user }: { user: User }) {
  const { t } = useTranslations();
  // The list is what placesHere picks for this user, not necessarily every address on the account.
  // When it is empty a notice takes its place, while the heading and the button for adding stay.
  // The index passed to the rows counts within this list and serves only their test ids.
  const locations = placesHere(user);
  return (
    <BlockView margin={{ top: THEME.MARGIN.large3 }}>
      <BlockView row horizontal jBetween columnGap={THEME.MARGIN.small3}>
        <CText flex bold style={MOST_OF_ROW} role="heading" aria-level={2}>
          {t('SAVED_LOCATION')}
        </CText>
        <Touchable
          onPress={() => go('AddNewLocation', { isForProfile: true })}
          testID="btnAddLocation"
          style={styles.add}
        >
          <Icon bold name="iconPlus" size={16} color={THEME.SECONDARY_COLOR} />
          <CText bold color={THEME.SECONDARY_COLOR}>
            {t('ADD_ADDRESS')}
          </CText>
        </Touchable>
      </BlockView>
      {locations.length === 0 ? <LocationEmpty label={t('CHOOSE_ADDRESS_NO_ADDRESS')} /> : null}
      {locations.map((location, index) => (
        <LocationRow key={location._id} location={location} index={index} />
      ))}
    </BlockView>
  );
}

/**
 * Editing and deleting are two touch areas side by side, not one inside the other, so pressing the
 * bin does not also open the address. The whole location travels to the edit screen, while
 * deleting needs only its id.
 */
function LocationRow({ location, index }: { location: Location; index: number }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // `countryCode` is taken along because writePhone gets it together with the number. An address
  // without a number simply has no third line.
  const { _id: locationId = '', shortAddress, countryCode, phoneNumber } = location;
  // The question to the customer is part of askToDeleteLocation. A falsy result ends here in
  // silence, so the toast appears only after a deletion. Nothing is taken off the list by hand:
  // the row goes when the user in the store no longer has the address.
  const remove = async () => {
    if (!(await dispatch(askToDeleteLocation(locationId)))) return;
    ToastHelpers.showSuccess({ message: t('UPDATE_LOCATION_POPUP_REMOVE_SUCCESS_CONTENT') });
  };
  // The address is added to the label of the delete button, because a screen reader would
  // otherwise announce the same word for every row.
  return (
    <BlockView row horizontal style={styles.row}>
      <Touchable
        onPress={() => go('EditLocation', { location, isForProfile: true })}
        testID={`location_${index}`}
        style={styles.place}
      >
        <CText bold>{shortAddress}</CText>
        <CText size={12} color={THEME.COLOR.black3}>
          {writeBelowStreet(location)}
        </CText>
        {phoneNumber ? (
          <CText size={12} color={THEME.COLOR.black3}>
            {writePhone({ phoneNumber, countryCode })}
          </CText>
        ) : null}
      </Touchable>
      <IconButton
        name="trash"
        label={`${t('DELETE')}, ${shortAddress}`}
        onPress={remove}
        testID={`btnDeleteLocation_${index}`}
      />
    </BlockView>
  );
}

/**
 * The heights of 44 keep the small text buttons large enough for a finger. In a row, `place` takes
 * all the width that the delete button leaves, so long addresses wrap instead of pushing the
 * button out.
 */
const styles = StyleSheet.create({
  edit: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 44,
    marginTop: THEME.MARGIN.small3,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingVertical: THEME.MARGIN.small2,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_XXL,
  },
  add: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  row: { borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
  place: { flex: 1, gap: 2, paddingVertical: THEME.MARGIN.small3 },
});
