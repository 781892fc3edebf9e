/*
 * Lets the user add an address: the map opens first, the form then shows the place, and saving
 * sends the completed place to the API. useLocationForm supplies the place and the way to the map,
 * while this screen picks the call that saves it and decides what follows. After a successful save
 * it goes back and either calls the caller's callback or shows a dialog.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { addLocation, addLocationHomeMoving, addLocationHospital } from '@/api/locations';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Screen } from '@/components/layout/Screen';
import { SERVICES } from '@/lib/constants/services.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { goBack } from '@/lib/navigation';
import type { Location } from '@/lib/records/account.ts';
import { placesHere } from '@/lib/rules/people';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { changeLocations } from '@/state/session/locations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { LocationForm } from './LocationForm';
import { completePlace, isComplete } from './place';
import { useLocationForm } from './useLocationForm';

/** The addresses of some services are kept apart. */
const SAVE_FOR: Partial<Record<string, typeof addLocation>> = {
  [SERVICES.PATIENT_CARE]: addLocationHospital,
  [SERVICES.HOME_MOVING]: addLocationHomeMoving,
};

interface AddLocationProps {
  title?: string;
  isForProfile?: boolean;
  /**
   * Gets the place as it was sent, not an answer of the API, and takes the place of the success
   * dialog.
   */
  onAddAddressSuccess?: (location: Location) => void;
  isForCare?: boolean;
  /**
   * Goes before the call that the service of the booking would select.
   */
  save?: typeof addLocation;
}

export function AddLocation({ title, isForProfile, onAddAddressSuccess, isForCare, save }: AddLocationProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const user = useAppSelector(AppSelector.user);
  // The profile ignores the service of a draft, so the form is unlimited there and the service
  // does not select the call.
  const serviceName = useAppSelector(({ postTask }) => (isForProfile ? undefined : postTask.service?.name));
  const isFirst = placesHere(user).length === 0;
  const form = useLocationForm({ isDefault: isFirst }, { unlimited: !serviceName, isForProfile, title });

  // Everything begins on the map. Whoever comes back from it without a place wants no new address.
  const isFocused = useIsFocused();
  // Must outlast the visit to the map, since the next focus has to tell a return from the first
  // arrival. As a ref it changes without a new render.
  const hasBegun = useRef(false);
  // As an effect event it reads the latest form without being a dependency, so the effect runs
  // when the focus changes and not with each edit.
  const begin = useEffectEvent(() => {
    if (form.place.address) return;
    if (hasBegun.current) return goBack();
    hasBegun.current = true;
    form.openMap();
  });
  useEffect(() => {
    if (isFocused) begin();
  }, [isFocused]);

  const submit = async () => {
    const place = user && completePlace(form.place, user);
    // Without a user, or with a place that is still incomplete, nothing is sent and the form stays
    // open.
    if (!place || !isComplete(place)) return tell('ERROR_TRY_AGAIN');
    const call = save ?? SAVE_FOR[serviceName ?? ''] ?? addLocation;
    // A save that did not succeed ends here, so the form stays with what was entered.
    if (!(await dispatch(changeLocations(() => call(place))))) return;
    // Comes before the callback, so that a screen which the callback opens is not the one that
    // gets closed.
    goBack();
    if (onAddAddressSuccess) return onAddAddressSuccess(place);
    await tell('ADD_LOCATION_POPUP_SUCCESS_CONTENT', { title: 'ADD_LOCATION_POPUP_SUCCESS_TITLE' });
  };

  return (
    <Screen
      title={title || t('ADD_ADDRESS')}
      footer={<PrimaryButton title={t('LOCATION.SAVE')} isSubmit onPress={submit} testID="btnSaveLocation" />}
      testID="addLocationScreen"
    >
      <LocationForm {...form} isForCare={isForCare} />
    </Screen>
  );
}
