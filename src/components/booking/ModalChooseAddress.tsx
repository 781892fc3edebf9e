/*
 * Shows a sheet with the places that can be chosen for a booking, and a last row that leads to the
 * map for a new one. The parent opens it through the ref. Both ways end in `onChangeValue`, with
 * `isNew` set for a place from the map. The sheet keeps no choice of its own: the list comes from
 * the user and the booking draft in the store.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { go, goBack } from '@/lib/navigation';
import { type Place, writeBelowStreet } from '@/lib/places/place';
import { THEME } from '@/lib/theme';
import { writePhone } from '@/lib/tools/phones';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { placesToChoose } from '@/state/booking/bookingPlace';
import { useAppSelector } from '@/state/store';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { LocationEmpty } from '../locations/LocationEmpty';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';
import { Detail } from '../text/Detail';

interface ModalChooseAddressProps {
  ref?: Ref<ModalHandle>;
  /** `isNew`: found on the map just now. */
  onChangeValue: (place: Place, isNew?: boolean) => unknown;
}

/**
 * The street address and the phone number each get a line when there is something to write; the
 * two lines between them are rendered regardless.
 */
function PlaceRow({ place, onPress, testID }: { place: Place; onPress: () => void; testID: string }) {
  const { shortAddress, contact, phoneNumber, countryCode } = place;
  // Written from the number and its country code together; an empty result drops the line.
  const phone = writePhone({ phoneNumber, countryCode });
  return (
    <Touchable onPress={onPress} testID={testID} style={styles.row}>
      <Icon name="map-pin-fill" size={24} color={THEME.PRIMARY_COLOR} />
      <BlockView flex gap={2}>
        {shortAddress ? (
          <CText bold size={THEME.FONT_SIZE.medium2} numberOfLines={1}>
            {shortAddress}
          </CText>
        ) : null}
        <Detail numberOfLines={1}>{writeBelowStreet(place)}</Detail>
        <Detail numberOfLines={1}>{contact}</Detail>
        {phone ? (
          <CText bold size={THEME.FONT_SIZE.small} numberOfLines={1}>
            {phone}
          </CText>
        ) : null}
      </BlockView>
    </Touchable>
  );
}

/** The places that the booking can choose from, and the way to a new one. */
export function ModalChooseAddress({ ref, onChangeValue }: ModalChooseAddressProps) {
  const { t } = useTranslations();
  const { height } = useWindowDimensions();
  // Worked out anew on each render from the user and the draft, so a change to either in the store
  // shows up in the open sheet.
  const places = placesToChoose(
    useAppSelector(AppSelector.user),
    useAppSelector((state) => state.postTask),
  );
  const modal = useRef<ModalHandle>(null);
  const close = () => modal.current?.close();
  // The parent gets these two functions and not the inner modal, and `close` is the same one that
  // the rows use.
  useImperativeHandle(ref, () => ({ open: () => modal.current?.open(), close }));

  // Closes the sheet before telling the parent, whose result is not waited for.
  const choose = (place: Place) => {
    close();
    void onChangeValue(place);
  };
  // The sheet is closed first so that it does not stay open over the map. The callback hands the
  // found place straight to the parent with `isNew` true, and `goBack` is given as the map's next
  // step.
  const openMap = () => {
    close();
    go('Map', { next: goBack, callback: (place: Place) => onChangeValue(place, true) });
  };
  // At most two thirds of the window: 900 high gives 600. A place without an `_id` takes its
  // coordinates as key, so such places need different ones.
  return (
    <CModal ref={modal} title={t('CHOOSE_ADDRESS')} containerModal={{ maxHeight: Math.round(height / 1.5) }}>
      {places.length === 0 ? <LocationEmpty /> : null}
      {places.map((place, index) => (
        <PlaceRow
          key={place._id ?? `${place.lat} ${place.lng}`}
          place={place}
          onPress={() => choose(place)}
          testID={`address${index}`}
        />
      ))}
      <Touchable onPress={openMap} testID="btnNewAddress" style={[styles.row, styles.last]}>
        <Icon name="iconPlus" size={24} color={THEME.SECONDARY_COLOR} />
        <CText bold flex color={THEME.SECONDARY_COLOR}>
          {t('CHOOSE_NEW_ADDRESS')}
        </CText>
      </Touchable>
    </CModal>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 56,
    paddingVertical: THEME.MARGIN.small3,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  last: { borderBottomWidth: 0 },
});
