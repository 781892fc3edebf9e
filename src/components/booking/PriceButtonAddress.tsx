/*
 * Draws the address of the booking draft as one pressable row and lets the customer swap it for
 * another. A press opens the chooser through its ref, and the place picked there is dispatched
 * with `choosePlace`. The component keeps no copy of the address: both lines of text are read from
 * the store, so the store is the one place to change them.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { addressBelow } from '@/lib/tools/textHelpers';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { choosePlace, draftStreet } from '@/state/booking/bookingPlace';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import type { ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';
import { ModalChooseAddress } from './ModalChooseAddress';

/** Where it takes place, with the way to another one. */
export function PriceButtonAddress() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Filled by React once the chooser below is mounted, hence the `?.` at the press.
  const chooser = useRef<ModalHandle>(null);
  const user = useAppSelector(AppSelector.user);
  const address = useAppSelector(PostTaskSelector.address);
  const street = useAppSelector(draftStreet);
  // Stands after all the hooks, since React needs the same hooks in the same order at each render.
  // Without a user or an address neither the row nor its chooser is mounted.
  if (!user || !address) return null;
  return (
    <>
      <Touchable onPress={() => chooser.current?.open()} style={styles.row}>
        <Icon name="map-pin-fill" size={26} color={THEME.PRIMARY_COLOR} />
        <BlockView flex>
          <BlockView row jBetween gap={12}>
            <CText bold flex numberOfLines={1}>
              {street}
            </CText>
            <CText flexShrink bold color={THEME.SECONDARY_COLOR}>
              {t('PRICE_UPDATE_ADDRESS')}
            </CText>
          </BlockView>
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} numberOfLines={1}>
            {addressBelow(address.address, address.shortAddress)}
          </CText>
        </BlockView>
      </Touchable>
      <ModalChooseAddress ref={chooser} onChangeValue={(place) => dispatch(choosePlace(place))} />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    paddingBottom: THEME.MARGIN.small3,
    marginBottom: THEME.MARGIN.small3,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
});
