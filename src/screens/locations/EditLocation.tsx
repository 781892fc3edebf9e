/*
 * Changes or deletes one saved address. The place from the route seeds the form's state, the form
 * edits it, and on saving the completed place is compared with the original so that only the
 * differences are sent. A guest's place goes into the booking instead and no call is made. Saving
 * and deleting each choose between two backend calls, depending on whether a home move is being
 * booked.
 */
import { StyleSheet } from 'react-native';
import { deleteLocation, deleteLocationHomeMoving, updateLocation, updateLocationHomeMoving } from '@/api/locations';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { SERVICES } from '@/lib/constants/services.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { getUserIdGlobal } from '@/lib/globals';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { setAddress } from '@/state/booking/booking';
import { askToDeleteLocation, changeLocations } from '@/state/session/locations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { LocationForm } from './LocationForm';
import { changesOf, completePlace, isComplete } from './place';
import { useLocationForm } from './useLocationForm';

export default function EditLocation({ route }: ScreenProps<'EditLocation'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { location, isForProfile = false, onUpdateSuccess } = route.params ?? {};
  const user = useAppSelector(AppSelector.user);
  // The booking can still hold a service while the profile is open, so `isForProfile` rules it out
  // first: an address edited there goes through the ordinary calls even if a move was being
  // booked.
  const isMove = useAppSelector(({ postTask }) => !isForProfile && postTask.service?.name === SERVICES.HOME_MOVING);
  // The spread turns a missing location into an empty place, so the form can render; `submit` then
  // refuses it for want of an `_id`.
  const form = useLocationForm({ ...location }, { unlimited: true, isForProfile });

  const submit = async () => {
    if (!location?._id) return tell('UPDATE_FAILED');
    // A guest has one address, that of the booking in the making.
    if (!getUserIdGlobal()) {
      dispatch(setAddress(form.place));
      return goBack();
    }
    // Blanks are filled before the comparison, so an emptied field counts as a change. With
    // 0987654321 stored and 0912345678 as the customer's own, clearing the phone sends 0912345678.
    const place = user && completePlace(form.place, user);
    if (!place || !isComplete(place)) return tell('ERROR_TRY_AGAIN');
    // `changesOf` walks the fields of `place`. The unchanged `_id` drops out there, which is why
    // the id is added separately as `locationId`.
    const request = { ...changesOf(location, place), locationId: location._id };
    const call = isMove ? updateLocationHomeMoving : updateLocation;
    // A falsy result ends here with the screen still open, so what was typed is kept for another
    // attempt.
    if (!(await dispatch(changeLocations(() => call(request))))) return;
    // The screen closes before the notice appears, and the caller's callback waits until `tell`
    // has settled.
    goBack();
    await tell('UPDATE_LOCATION_POPUP_SUCCESS_CONTENT', { title: 'UPDATE_LOCATION_POPUP_SUCCESS_TITLE' });
    onUpdateSuccess?.(place);
  };

  return (
    <Screen
      title={t('EDIT_LOCATION.TITLE')}
      action={<DeleteLocationButton locationId={location?._id} isMove={isMove} testID="btnDeleteLocation" />}
      footer={<PrimaryButton title={t('LOCATION.SAVE')} isSubmit onPress={submit} testID="btnSaveLocation" />}
      testID="editLocationScreen"
    >
      <LocationForm {...form} />
    </Screen>
  );
}

interface DeleteLocationButtonProps {
  locationId?: string;
  /** The places of a move have a call of their own. */
  isMove: boolean;
  testID?: string;
}

function DeleteLocationButton({ locationId, isMove, testID }: DeleteLocationButtonProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // The id lives outside the store. The selector reads it again on store updates and renders, but
  // a change of the global alone redraws nothing.
  const isSignedIn = useAppSelector(() => getUserIdGlobal() !== null);
  // This return has to stay below the hooks, which React needs to run in the same order on each
  // render.
  if (!locationId || !isSignedIn) return null;

  const remove = async () => {
    if (!(await dispatch(askToDeleteLocation(locationId, isMove ? deleteLocationHomeMoving : deleteLocation)))) return;
    goBack();
    await tell('UPDATE_LOCATION_POPUP_REMOVE_SUCCESS_CONTENT', { title: 'UPDATE_LOCATION_POPUP_REMOVE_SUCCESS_TITLE' });
  };
  return (
    <Touchable onPress={remove} testID={testID} style={styles.delete}>
      <CText bold color={THEME.COLOR.red}>
        {t('DELETE')}
      </CText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  delete: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
