/*
 * Edits one place for guests, either a new one made from an address or one already saved, as the
 * route parameters say. A single draft object gathers the given data, the user's own name and
 * phone as a start, the typed fields and any newly chosen address. Saving sends the draft to the
 * create or the update call and leaves the screen only on success; deleting likewise closes it
 * only when it went through.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { createHousekeepingLocation, updateRoomHousekeepingLocation } from '@/api/housekeeping';
import { IconButton } from '@/components/buttons/IconButton';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { CTextInput } from '@/components/inputs/CTextInput';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { closeScreens, go, goBack, type ScreenProps } from '@/lib/navigation';
import type { HousekeepingLocation, Location } from '@/lib/records/account.ts';
import { THEME } from '@/lib/theme';
import { addressBelow } from '@/lib/tools/textHelpers';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { changeLocations } from '@/state/session/locations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { PlaceHeader } from './PlaceHeader';
import { deletePlace, followPlace } from './slice';

/** The place moves; who is met there and what it is called stay. */
const movedTo = (place: Partial<HousekeepingLocation>, address: Partial<Location>): Partial<HousekeepingLocation> => {
  // The address is spread first and the kept fields come after it, so an _id or contact that
  // arrives with the address is overridden, even where the former value is undefined. All other
  // fields of the former place are dropped, so nothing of the old address lingers beside the new
  // one.
  const { _id, locationName, contact, phoneNumber, countryCode, images } = place;
  return { ...address, _id, locationName, contact, phoneNumber, countryCode, images };
};

/** An address becomes a place for guests, or such a place changes. */
export default function CreateNewHostelScreen({ route: { params } }: ScreenProps<'CreateNewHostel'>) {
  // Without the flag the data counts as a plain address, and saving creates a place.
  const { data, isEditRoom: isKnown = false } = params;
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const user = useAppSelector(AppSelector.user);
  // An empty contact or phone falls back to the user's as well, because || is used and not ??.
  // This happens only at the start: a field the customer clears later stays empty and is not
  // filled again.
  const [place, setPlace] = useState<Partial<HousekeepingLocation>>({
    ...data,
    contact: data.contact || user?.name,
    phoneNumber: data.phoneNumber || user?.phone,
  });
  // These defaults apply to undefined only and are not written back into the draft.
  const { locationName = '', contact = '', phoneNumber = '', countryCode = user?.countryCode } = place;

  const save = async () => {
    // The country code is added here because its fallback, the user's own, lives outside the
    // draft. The cast checks nothing at run time.
    const whole = { ...place, countryCode } as HousekeepingLocation;
    // The request is passed as a function, so changeLocations decides when it starts. A known
    // place is addressed by the _id from the route parameters, which the draft cannot alter.
    const isSaved = await dispatch(
      changeLocations(() =>
        isKnown
          ? updateRoomHousekeepingLocation({ ...whole, locationId: data._id ?? '' })
          : createHousekeepingLocation(whole),
      ),
    );
    if (!isSaved) return;
    // Only an edited place is handed on, and only after the backend has taken the change, so a
    // failed save leaves the slice as it was.
    if (isKnown) dispatch(followPlace(whole));
    // The list of places follows, not that of the addresses.
    closeScreens('ChooseAddress');
    // Comes after the address chooser has been closed, so that stepping back does not land on it.
    goBack();
  };
  const remove = async () => {
    // A deletion that does not go through leaves the editor open with the draft intact.
    if (await dispatch(deletePlace(data))) closeScreens('CreateNewHostel');
  };
  const moveIt = () =>
    go('ChooseAddress', {
      onChoose: (address) => {
        // The chooser calls this later, from its own screen, so the former draft is taken from the
        // updater and not from the place captured when the link was pressed. The step back then
        // leaves the chooser and returns to this editor, where the new address is shown but not
        // yet saved.
        setPlace((former) => movedTo(former, address));
        goBack();
      },
    });

  return (
    <Screen
      title={t(isKnown ? 'HOUSE_KEEPING.UPDATE_ADDRESS' : 'HOUSE_KEEPING.NEW_ADDRESS')}
      action={
        isKnown ? (
          <IconButton
            name="imgIconDelete"
            label={t('HOUSE_KEEPING.DELETE_LOCATION')}
            onPress={remove}
            testID="btnDelete"
          />
        ) : undefined
      }
      footer={<PrimaryButton title={t('CONTINUE')} isSubmit onPress={save} testID="btnSaveLocation" />}
    >
      <PlaceHeader
        icon="icLocationFill"
        name={place.shortAddress}
        address={addressBelow(place.address, place.shortAddress)}
      />
      <Touchable onPress={moveIt} style={styles.link} testID="btnChooseOtherAddress">
        <Icon bold name="plus" size={18} color={THEME.SECONDARY_COLOR} />
        <CText bold color={THEME.SECONDARY_COLOR}>
          {t('HOUSE_KEEPING.CHOOSE_OTHER_ADDRESS')}
        </CText>
      </Touchable>
      <BlockView>
        <CTextInput
          label={t('NAME_OF_LOCATION')}
          placeholder={t('CREATE_LOCATION_PLACE_HOLDER_NAME_LOCATION')}
          validType="required"
          value={locationName}
          onChangeText={(text) => setPlace({ ...place, locationName: text })}
          containerStyle={styles.field}
          testID="txtLocationName"
        />
        <CTextInput
          label={t('LOCATION.CONTACT')}
          placeholder={user?.name}
          validType="required"
          value={contact}
          onChangeText={(text) => setPlace({ ...place, contact: text })}
          autoComplete="name"
          containerStyle={styles.field}
          testID="txtContactName"
        />
        <CTextInput
          label={t('LOCATION.PHONE')}
          placeholder={user?.phone}
          // A reception may have a landline, or a number of few digits.
          validType="phone required"
          skipValidation
          problem={!phoneNumber && t('THIS_FIELD_IS_REQUIRED')}
          value={phoneNumber}
          onChangeText={(text) => setPlace({ ...place, phoneNumber: text })}
          inputMode="tel"
          autoComplete="tel"
          containerStyle={styles.field}
          testID="txtPhoneNumber"
        />
      </BlockView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 52 },
  field: { paddingHorizontal: 0 },
});
