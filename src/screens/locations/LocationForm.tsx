/*
 * Draws the fields of an address without keeping any of them: values come from `place`, and each
 * edit leaves through `onChange` as an object with just the changed field. The address line itself
 * is not typed but opens the map through `openMap`. With `isForCare` a single multiline
 * description replaces the other inputs. The customer's name and phone serve as placeholders, the
 * same details `completePlace` puts into blank fields when it is given that customer.
 */
import { StyleSheet } from 'react-native';
import { CSwitch } from '@/components/buttons/CSwitch';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { CTextInput, type CTextInputProps } from '@/components/inputs/CTextInput';
import { PhoneInput } from '@/components/inputs/PhoneInput';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { Place } from '@/lib/places/place';
import { THEME } from '@/lib/theme';
import { getDefaultCountryWithCountryCode } from '@/lib/tools/phones';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/** Longer ones the backend refuses. */
const LONGEST_DESCRIPTION = 50;

/**
 * `useLocationForm` returns the first three members, so its result can be spread straight into the
 * form.
 */
export interface LocationFormProps {
  place: Place;
  /**
   * Gets only the fields that changed, never the whole place. The receiver has to merge them into
   * what it holds, or the other fields are lost.
   */
  onChange: (changes: Place) => void;
  openMap: () => void;
  /** For care only the way to the door counts: a tall field in place of all others. */
  isForCare?: boolean;
}

/**
 * An empty address counts as a missing one and shows the prompt to choose. The description is the
 * same field in both layouts, with the same limit of 50 characters, so text typed in one appears
 * in the other.
 */
export function LocationForm({ place, onChange, openMap, isForCare = false }: LocationFormProps) {
  const { t } = useTranslations();
  const user = useAppSelector(AppSelector.user);
  // Builds the props that the text inputs share. A missing value becomes an empty string, which
  // keeps the input controlled and lets the placeholder show. It is spread first in each input, so
  // props written after it win.
  const field = (name: 'shortAddress' | 'description' | 'contact' | 'phoneNumber'): CTextInputProps => ({
    value: place[name] ?? '',
    // The computed key makes typing "Lan" into the contact field arrive as `{ contact: 'Lan' }`.
    onChangeText: (text) => onChange({ [name]: text }),
    containerStyle: styles.field,
  });

  return (
    <>
      <CText bold>{t('ADDRESS')}</CText>
      <Touchable onPress={openMap} testID="locationAddress" style={styles.address}>
        <Icon name="map-marker-alt" size={24} />
        <CText flex>{place.address || t('CHOOSE_ADDRESS')}</CText>
        <Icon bold name="chevron-right" size={16} color={THEME.COLOR.grey} />
      </Touchable>
      {isForCare ? (
        <CTextInput
          {...field('description')}
          label={t('LOCATION.HOW_TO_FIND')}
          placeholder={t('LOCATION.HOW_TO_FIND_HINT')}
          multiline
          maxLength={LONGEST_DESCRIPTION}
          inputStyle={styles.tall}
          testID="addressDetail"
        />
      ) : (
        <>
          <CTextInput
            {...field('description')}
            label={t('ADDRESS_DETAIL')}
            validType="required"
            maxLength={LONGEST_DESCRIPTION}
            testID="addressDetail"
          />
          <CTextInput {...field('shortAddress')} label={t('LOCATION.SHORT_ADDRESS')} testID="shortAddress" />
          <CTextInput
            {...field('contact')}
            label={t('LOCATION.CONTACT')}
            placeholder={user?.name}
            autoComplete="name"
            testID="contactName"
          />
          <PhoneInput
            {...field('phoneNumber')}
            label={t('LOCATION.PHONE')}
            validType="phone contact"
            placeholder={user?.phone}
            country={getDefaultCountryWithCountryCode(place.countryCode ?? user?.countryCode)}
            chooser={{
              // Only the country code is reported; the number stays as typed. Until a code is
              // chosen the place has none, and the country shown is the one of the customer's own
              // code.
              onChangeValue: ({ countryCode }) => onChange({ countryCode }),
              testID: 'contactCountryCode',
            }}
            testID="contactPhone"
          />
          <BlockView row horizontal gap={THEME.MARGIN.small3} style={styles.default}>
            <CText flex>{t('LOCATION.IS_DEFAULT')}</CText>
            <CSwitch
              value={place.isDefault}
              onValueChange={(isDefault) => onChange({ isDefault })}
              aria-label={t('LOCATION.IS_DEFAULT')}
              testID="isDefaultLocation"
            />
          </BlockView>
        </>
      )}
    </>
  );
}

/**
 * `field` cancels the inputs' horizontal padding. The address row is a button, hence its own
 * border and height, while `tall` gives the description for care room for several lines.
 */
const styles = StyleSheet.create({
  field: { paddingHorizontal: 0 },
  address: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 56,
    marginTop: THEME.MARGIN.small3,
    marginBottom: THEME.MARGIN.small2,
    padding: THEME.MARGIN.small3,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  tall: { minHeight: 120 },
  default: { minHeight: 56 },
});
