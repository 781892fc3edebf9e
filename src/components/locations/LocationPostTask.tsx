/*
 * Shows where a booking takes place and who is met there, and lets the contact be changed in a
 * panel. `LocationPostTask` reads the draft from the store, merges the contact into the place and
 * gives it to `PlaceToMeet`. That one keeps what is typed to itself until it is confirmed; then
 * `onChange` carries it back, and it is saved with the address.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Place } from '@/lib/places/place';
import { THEME } from '@/lib/theme';
import { isSameText } from '@/lib/tools/objects';
import { isTextKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector, setAddress } from '@/state/booking/booking';
import { contactAt, draftPlace } from '@/state/booking/bookingPlace';
import { reportClick } from '@/state/booking/serviceClicks';
import { serviceRow } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { PillButton } from '../buttons/PillButton';
import { CTextInput } from '../inputs/CTextInput';
import { BlockView } from '../layout/BlockView';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';
import { PlaceCard } from './PlaceCard';

interface PlaceToMeetProps {
  title: string;
  place: Place;
  /** What stands there, where the customer has said it. */
  kind?: string;
  /** The customer is about to change the contact. */
  onEdit: () => void;
  /**
   * Called on confirming only. It gets both fields, even if just one was changed.
   */
  onChange: (contact: { contact: string; phoneNumber: string }) => void;
  /** Ends the test ids, where there are several. */
  testID?: string;
}

/** A place of a booking and who is met there. The contact can still be changed. */
export function PlaceToMeet({ title, place, kind, onEdit, onChange, testID = '' }: PlaceToMeetProps) {
  const { t } = useTranslations();
  const modal = useRef<ModalHandle>(null);
  // Drafts of the two inputs. They start empty and are filled by `edit`, not by the props, so a
  // change of `place` doesn't overwrite what is being typed.
  const [contact, setContact] = useState('');
  const [phoneNumber, setPhoneNumber] = useState('');
  const { countryCode } = place;
  const edit = () => {
    onEdit();
    // Filled anew at each opening, so what was typed and then abandoned does not come back. A
    // missing contact becomes an empty text, as the inputs need a string.
    setContact(place.contact ?? '');
    setPhoneNumber(place.phoneNumber ?? '');
    modal.current?.open();
  };

  return (
    <BlockView>
      <CText bold role="heading" size={THEME.FONT_SIZE.large} margin={{ bottom: THEME.MARGIN.small3 }}>
        {title}
      </CText>
      <PlaceCard
        place={place}
        doorTitle={t('HK_SV_ADDRESS_DETAIL')}
        kind={kind}
        action={<PillButton title={t('EDIT')} onPress={edit} testID={`btnChangeContact${testID}`} />}
        testIDs={{
          street: `shortAddressPT4${testID}`,
          address: `addressPT4${testID}`,
          door: `homeNumberPT4${testID}`,
          contact: `contactNamePT4${testID}`,
          phone: `contactPT4${testID}`,
        }}
      />
      <CModal
        ref={modal}
        avoidKeyboard
        title={t('CONTACT_INFO_MODAL_TITLE')}
        actions={[
          {
            text: t('CONFIRM'),
            isSubmit: true,
            // While typing, only leading spaces are cut, since a space at the end may come before
            // the next word. The rest goes here: "Ann Lee " is saved as "Ann Lee". The phone
            // number is passed on as typed.
            onPress: () => onChange({ contact: contact.trim(), phoneNumber }),
          },
        ]}
      >
        <CTextInput
          label={t('PHONE_NUMBER')}
          value={phoneNumber}
          onChangeText={setPhoneNumber}
          validType="phone contact required"
          countryCode={countryCode}
          inputMode="tel"
          containerStyle={styles.field}
          testID="contactPhoneNumber"
        />
        <CTextInput
          label={t('CONTACT_NAME')}
          value={contact}
          onChangeText={(text) => setContact(text.trimStart())}
          validType="required"
          maxLength={40}
          containerStyle={styles.field}
          testID="contactName"
        />
      </CModal>
    </BlockView>
  );
}

/** Where the booked job is done. */
export function LocationPostTask({ title }: { title?: string }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const address = useAppSelector(PostTaskSelector.address);
  const user = useAppSelector(AppSelector.user);
  // Compared with `isSameText` instead of by identity, so that an equal place in a new object
  // causes no new render.
  const place = useAppSelector(({ postTask }) => draftPlace(postTask), isSameText);
  const kinds = useAppSelector(({ postTask }) => serviceRow(postTask.service?.name)?.address?.kinds);
  // Stands below the hooks, because React needs the same hooks to run in each render, with or
  // without an address.
  if (!address) return null;
  // A service without a row or without `kinds` gives undefined and counts as asked. The kind still
  // shows only if the place has a `homeType` that is a known text key.
  const isKindAsked = kinds !== 'any' && kinds !== 'wards';
  // Used twice: it overrides the contact in the place that is shown, and on saving it lies between
  // the old address and the new contact. In that order the customer's input wins, and the address
  // keeps its other fields.
  const person = contactAt(address, user);
  return (
    <PlaceToMeet
      title={title ?? t('LOCATION')}
      place={{ ...place, ...person }}
      kind={isKindAsked && place.homeType && isTextKey(place.homeType) ? t(place.homeType) : undefined}
      onEdit={() => dispatch(reportClick('ConfirmPayment', 'ChangeInfo'))}
      onChange={(contact) => dispatch(setAddress({ ...address, ...person, ...contact }))}
    />
  );
}

const styles = StyleSheet.create({ field: { paddingHorizontal: 0 } });
