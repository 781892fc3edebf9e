import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { formatNumberPhone, validPhoneNumber } from '@/lib/tools/phones';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector, setAddress } from '@/state/booking/booking';
import { contactAt } from '@/state/booking/bookingPlace';
import { reportClick } from '@/state/booking/serviceClicks';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { PillButton } from '../buttons/PillButton';
import { CTextInput } from '../inputs/CTextInput';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';
import { PlaceCard } from './PlaceCard';

/** Where the booked job is done and who is met there. The contact can still be changed. */
export function LocationPostTask({ title }: { title?: string }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const draft = useAppSelector(PostTaskSelector.address);
  const user = useAppSelector(AppSelector.user);
  const homeNumber = useAppSelector(PostTaskSelector.homeNumber);
  const modal = useRef<ModalHandle>(null);
  const [contact, setContact] = useState('');
  const [phoneNumber, setPhoneNumber] = useState('');
  if (!draft) return null;

  const address = { ...draft, ...contactAt(draft, user) };
  const { countryCode } = address;
  const edit = () => {
    dispatch(reportClick('ChangeInfo', undefined, 'ConfirmPayment'));
    setContact(address.contact ?? '');
    setPhoneNumber(address.phoneNumber ?? '');
    modal.current?.open();
  };

  return (
    <>
      <CText bold role="heading" size={THEME.FONT_SIZE.large} margin={{ bottom: THEME.MARGIN.small3 }}>
        {title ?? t('LOCATION')}
      </CText>
      <PlaceCard
        place={{ ...address, description: homeNumber }}
        doorTitle={t('HK_SV_ADDRESS_DETAIL')}
        action={<PillButton title={t('EDIT')} onPress={edit} testID="btnChangeContact" />}
        testIDs={{ street: 'shortAddressPT4', door: 'homeNumberPT4', contact: 'contactNamePT4', phone: 'contactPT4' }}
      />
      <CModal
        ref={modal}
        avoidKeyboard
        title={t('CONTACT_INFO_MODAL_TITLE')}
        actions={[
          {
            text: t('CONFIRM'),
            disabled: !contact || !validPhoneNumber(phoneNumber, countryCode),
            onPress: () => dispatch(setAddress({ ...address, contact: contact.trim(), phoneNumber })),
          },
        ]}
      >
        <CTextInput
          label={t('PHONE_NUMBER')}
          upperCase
          value={phoneNumber}
          onChangeText={(text) => setPhoneNumber(formatNumberPhone(text))}
          validType="phone required"
          countryCode={countryCode}
          inputMode="tel"
          maxLength={12}
          containerStyle={styles.field}
          testID="contactPhoneNumber"
        />
        <CTextInput
          label={t('CONTACT_NAME')}
          upperCase
          value={contact}
          onChangeText={(text) => setContact(text.trimStart())}
          validType="required"
          maxLength={40}
          containerStyle={styles.field}
          testID="contactName"
        />
      </CModal>
    </>
  );
}

const styles = StyleSheet.create({ field: { paddingHorizontal: 0 } });
