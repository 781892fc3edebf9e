/*
 * Collects phone numbers, each with its country, and asks the backend what they are to the
 * company. The rows are the screen's only state: typing, choosing a country, adding and removing
 * each put a new array in place, and the problems and row numbers are worked out from it on every
 * render. When the check succeeds, its `users` are handed to `CheckStatusAddMember`, where the
 * joining itself happens; nobody is added here.
 */
import '@/components/business/texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { verifyMember } from '@/api/business';
import { IconButton } from '@/components/buttons/IconButton';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { PhoneInput } from '@/components/inputs/PhoneInput';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { handleError } from '@/lib/dialogs/errors';
import { getIsoCodeGlobal } from '@/lib/globals';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getDefaultCountryWithIsoCode } from '@/lib/tools/phones';
import { useTranslations } from '@/lib/translations';
import { randomId } from '@/platform/random/id';
import { own } from './company';
import { findPhoneError, MOST_PHONES, nationalPhone, type PhoneRow } from './phoneRows';

/**
 * A function, so that each row gets its own id and the country of that moment. The id is the React
 * key: removing a middle row leaves the inputs below it with their own text. An empty country code
 * becomes undefined before the lookup.
 */
const emptyRow = (): PhoneRow => ({
  id: randomId(),
  phone: '',
  country: getDefaultCountryWithIsoCode(getIsoCodeGlobal() || undefined),
});

/** People join a company by their phone numbers, some at a time. */
export default function AddMemberBusinessAccount() {
  const { t } = useTranslations();
  // The function form makes the first row once and not on every render. The list is never empty:
  // it starts with one row, and the remove button shows only where there are several.
  const [rows, setRows] = useState<readonly PhoneRow[]>(() => [emptyRow()]);
  // Works from the latest rows and not from those of the render, so two changes in quick
  // succession both last. Other rows stay the same objects, and an id that is no longer there
  // changes nothing.
  const change = (id: string, fields: Partial<PhoneRow>) =>
    setRows((before) => before.map((row) => (row.id === id ? { ...row, ...fields } : row)));
  // One request covers all the rows, and a failure leaves them as typed for another try.
  const check = async () => {
    const result = await verifyMember({ ...own(), phones: rows.map(nationalPhone) });
    // This screen stays below the next one, so coming back finds the numbers still there;
    // `CheckStatusAddMember` closes it by name once members have been added.
    if (result.isSuccess) go('CheckStatusAddMember', { users: result.data.users });
    else await handleError(result.error);
  };
  return (
    <Screen
      title={t('LIST_GROUP_BUSINESS_ACCOUNT.ADD_MEMBER')}
      footer={
        <PrimaryButton
          title={t('ADD_BUSINESS_ACCOUNT.BUTTON_CHECK')}
          isSubmit
          onPress={check}
          testID="btnCheckNumbers"
        />
      }
    >
      <CText bold size={THEME.FONT_SIZE.big} role="heading">
        {t('ADD_BUSINESS_ACCOUNT.TITLE')}
      </CText>
      <CText color={THEME.COLOR.black3} margin={{ top: THEME.MARGIN.tiny3, bottom: THEME.MARGIN.large2 }}>
        {t('ADD_BUSINESS_ACCOUNT.DESCRIPTION')}
      </CText>
      <BlockView gap={THEME.MARGIN.small3}>
        {rows.map((row, index) => {
          // An empty row gets the message for a required field. Any other is judged along with the
          // whole list, so changing one row can change the problem shown at another.
          const error = row.phone ? findPhoneError(rows, row) : 'PLS_ENTER_PHONE_NUMBER';
          // Spoken labels count from 1 and test ids from 0: the first row is number 1 and
          // `inputPhone_0`. Removal compares row objects, not positions. The button for another
          // row disappears at `MOST_PHONES` and returns when a row is removed.
          return (
            <PhoneInput
              key={row.id}
              isRequired
              value={row.phone}
              problem={error && t(error)}
              onChangeText={(phone) => change(row.id, { phone })}
              placeholder={t('PHONE_NUMBER')}
              aria-label={`${t('PHONE_NUMBER')} ${index + 1}`}
              country={row.country}
              chooser={{ onChangeValue: (country) => change(row.id, { country }), testID: 'chooseCountryCode' }}
              skipValidation
              autoComplete="off"
              clearButtonMode="never"
              rightIcon={
                rows.length > 1 ? (
                  <IconButton
                    name="icClose"
                    size={20}
                    color={THEME.COLOR.black3}
                    label={t('ADD_BUSINESS_ACCOUNT.REMOVE', { t: index + 1 })}
                    onPress={() => setRows(rows.filter((other) => other !== row))}
                    testID={`btnRemovePhone_${index}`}
                  />
                ) : null
              }
              containerStyle={styles.input}
              testID={`inputPhone_${index}`}
            />
          );
        })}
        {rows.length < MOST_PHONES ? (
          <Touchable onPress={() => setRows([...rows, emptyRow()])} style={styles.add} testID="btnAddPhone">
            <Icon name="iconPlus" size={20} color={THEME.COLOR.black3} />
            <CText color={THEME.COLOR.black3}>{t('ADD_BUSINESS_ACCOUNT.ADD_OTHER_MEMBER')}</CText>
          </Touchable>
        ) : null}
      </BlockView>
    </Screen>
  );
}

/**
 * `minHeight` and not `height` lets the button grow when its text is large or wraps.
 */
const styles = StyleSheet.create({
  input: { paddingVertical: 0 },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: THEME.MARGIN.small2,
    minHeight: 48,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: THEME.COLOR.grey,
    borderRadius: THEME.BORDER_RADIUS,
  },
});
