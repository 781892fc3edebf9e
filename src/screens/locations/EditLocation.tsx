import { StyleSheet } from 'react-native';
import { deleteLocation, deleteLocationHomeMoving, updateLocation, updateLocationHomeMoving } from '@/api/locations';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { SERVICES } from '@/lib/constants/services.ts';
import { AlertHolder } from '@/lib/dialogs/holders';
import { getUserIdGlobal } from '@/lib/globals';
import { goBack, type ScreenProps } from '@/lib/navigation';
import type { Location } from '@/lib/records/account.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { setAddress } from '@/state/booking/booking';
import { askToDeleteLocation, changeLocations, sayFailed } from '@/state/session/locations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { LocationForm } from './LocationForm';
import { changesOf, isComplete } from './place';
import { useLocationForm } from './useLocationForm';

/** Opens over the screen that the customer comes back to. */
const NOTICE_AFTER = 500;

const tell = (event: 'UPDATE_LOCATION_POPUP_SUCCESS' | 'UPDATE_LOCATION_POPUP_REMOVE_SUCCESS', onClose?: () => void) =>
  setTimeout(() => {
    AlertHolder.getAlert()?.open(
      { title: `${event}_TITLE`, message: `${event}_CONTENT`, actions: [{ text: `${event}_CLOSE` }], onClose },
      true,
    );
  }, NOTICE_AFTER);

export default function EditLocation({ route }: ScreenProps<'EditLocation'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { location, onUpdateSuccess } = route.params ?? {};
  const isMove = useAppSelector((state) => state.postTask.service?.name === SERVICES.HOME_MOVING);
  const { form, isWrong } = useLocationForm({ ...location }, true);

  const submit = async () => {
    const { place } = form;
    if (!location?._id) return sayFailed('UPDATE_FAILED');
    // A guest has one address, that of the booking in the making.
    if (!getUserIdGlobal()) {
      dispatch(setAddress(place));
      return goBack();
    }
    if (!isComplete(place)) return sayFailed();
    const request = { ...changesOf(location, place), locationId: location._id };
    const call = isMove ? updateLocationHomeMoving : updateLocation;
    if (!(await dispatch(changeLocations(() => call(request))))) return;
    goBack();
    tell('UPDATE_LOCATION_POPUP_SUCCESS', () => onUpdateSuccess?.(place));
  };

  return (
    <Screen
      title={t('EDIT_LOCATION.TITLE')}
      action={<DeleteLocationButton location={location} isMove={isMove} testID="btnDeleteLocation" />}
      footer={<PrimaryButton title={t('LOCATION.SAVE')} disabled={isWrong} onPress={submit} testID="btnSaveLocation" />}
      testID="editLocationScreen"
    >
      <LocationForm {...form} />
    </Screen>
  );
}

interface DeleteLocationButtonProps {
  location?: Location;
  /** The places of a move have a call of their own. */
  isMove: boolean;
  testID?: string;
}

function DeleteLocationButton({ location, isMove, testID }: DeleteLocationButtonProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(() => getUserIdGlobal() !== null);
  const locationId = location?._id;
  if (!locationId || !isSignedIn) return null;

  const onDeleted = () => {
    goBack();
    tell('UPDATE_LOCATION_POPUP_REMOVE_SUCCESS');
  };
  const call = isMove ? deleteLocationHomeMoving : deleteLocation;
  return (
    <Touchable
      onPress={() => dispatch(askToDeleteLocation({ locationId, onDeleted, call, delay: 400 }))}
      testID={testID}
      style={styles.delete}
    >
      <CText bold color={THEME.COLOR.red}>
        {t('DELETE')}
      </CText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  delete: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
