/*
 * Offers the apartment surcharge as a switch within a booking and explains its fee in a dialog.
 * The store holds all the state: the service's addons decide whether the row is drawn and what the
 * fee is, the booking's addons whether the switch is on. A change is dispatched and comes back to
 * the switch through the selector.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HomeType } from '@/lib/constants/services.ts';
import { HIT_SLOP } from '@/lib/constants/theme.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { changeApartmentOption } from '@/state/booking/bookingChanges';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Note } from '../blocks/CustomWarning';
import { CSwitch } from '../buttons/CSwitch';
import { WhatIs } from '../buttons/WhatIs';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Markdown } from '../text/Markdown';

/**
 * Addons are told apart by name alone. The same test serves the service's list and the booking's,
 * so both must use the same name.
 */
export const isApartment = ({ name }: { name: string }): boolean => name === HomeType.Apartment;

/** Why a job in an apartment costs more. */
export function ContentAddonApartment() {
  const { t } = useTranslations();
  const settings = useAppSelector(AppSelector.settings);
  // The cost comes from what the service offers, not from the booking, so the fee can be shown
  // before the addon is chosen.
  const addon = useAppSelector(PostTaskSelector.service).addons?.find(isApartment);
  const values = { fee: writeMoney(addon?.cost, getCurrency(settings, 2)) };
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <Markdown text={t('AIR_CONDITIONER.APARTMENT_CONTENT_1', values)} paragraphStyle={{ textAlign: 'center' }} />
      <Markdown text={t('AIR_CONDITIONER.APARTMENT_CONTENT_2')} paragraphStyle={{ textAlign: 'center' }} />
      <Note content={t('AIR_CONDITIONER.APARTMENT_NOTE')} />
    </BlockView>
  );
}

interface AddonApartmentOptionalProps {
  /** The explanation stands beside it already. */
  isExplained?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The surcharge for apartments, where the service has one. */
export function AddonApartmentOptional({ isExplained = false, style }: AddonApartmentOptionalProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { addons } = useAppSelector(PostTaskSelector.service);
  // Unlike the service's list above, this one holds what the customer has taken. The switch keeps
  // no state of its own, so it can't drift from the booking.
  const isChosen = useAppSelector(PostTaskSelector.addons).some(isApartment);
  // Covers a service without a list as well as one whose list lacks this addon. It stands after
  // the hooks, which must run in the same order on every render.
  if (!addons?.some(isApartment)) return null;
  const describe = () => tell('AIR_CONDITIONER.APARTMENT_TITLE', { content: <ContentAddonApartment /> });
  const change = (turnsOn: boolean) => {
    dispatch(changeApartmentOption(turnsOn));
    // The explanation opens only on turning on, never on turning off. The choice is dispatched
    // first, so it doesn't wait for the dialog, and closing the dialog doesn't take it back here.
    if (turnsOn && !isExplained) void describe();
  };
  return (
    <BlockView row horizontal style={[styles.frame, style]}>
      <Icon name="icApartment" size={24} color={THEME.PRIMARY_COLOR} />
      <CText bold style={styles.label} testID="txtChooseApartmentOptional">
        {t('APARTMENT')}
      </CText>
      {isExplained ? null : <WhatIs name={t('APARTMENT')} onPress={describe} testID="chooseApartmentDescription" />}
      <BlockView flex />
      <CSwitch
        value={isChosen}
        onValueChange={change}
        aria-label={t('APARTMENT')}
        hitSlop={HIT_SLOP.M}
        testID="chooseApartment"
      />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  frame: {
    minHeight: 64,
    paddingHorizontal: THEME.MARGIN.medium,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  label: { flexShrink: 1, marginLeft: THEME.MARGIN.small3 },
});
