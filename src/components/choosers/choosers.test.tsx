/*
 * Opens the language header and the dial code control by pressing them, picks a row and checks
 * what follows. The backend call and the context's `setLocale` are mocks, so the texts stay
 * English even after another language is chosen. Country and user are globals, which the cases set
 * before they render.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactElement } from 'react';
import { updateLanguage } from '@/api/user';
import { PHONE_NUMBERS } from '@/lib/constants/countries.ts';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { LocalizationContext, translate } from '@/lib/translations';
import { ChooseCountryCode, type ChooseCountryCodeHandle } from './ChooseCountryCode';
import { ChooseLangageHeader } from './ChooseLangageHeader';

// Answers with a failure, so the language cases also show that the switch doesn't hang on the
// backend's success.
jest.mock('@/api/user', () => ({ updateLanguage: jest.fn(async () => ({ isSuccess: false })) }));

const setLocale = jest.fn();
const show = (element: ReactElement) =>
  render(<LocalizationContext value={{ locale: 'en', t: translate, setLocale }}>{element}</LocalizationContext>);

describe('language', () => {
  const open = async () => {
    await show(<ChooseLangageHeader />);
    await fireEvent.press(screen.getByRole('button', { name: 'Choose a language, English' }));
  };
  // The ids end in the locale, so the part after the dash is enough: "…ItemBtn-vi" gives "vi". The
  // query returns rows in the order of the tree, which is the order on the screen.
  const offered = () =>
    screen.getAllByTestId(/^modalChooseTheLanguageItemBtn-/).map(({ props }) => String(props.testID).split('-')[1]);

  it.each([
    [null, 'en ko vi th id ms'],
    ['TH', 'th vi en ko id ms'],
    ['MY', 'ms vi en ko th id'],
  ] as const)('lists what is spoken in %s first', async (isoCode, order) => {
    // Has to come before `open`, as the order is worked out while the sheet renders.
    setCountryCodeToGlobal(isoCode);
    await open();
    expect(offered().join(' ')).toBe(order);
  });

  it.each([
    ['a guest', null, 0],
    ['a customer', 'user', 1],
  ])('changes at once; the backend hears of it from %s', async (_who, userId, calls) => {
    saveUserInfoToGlobal({ userId });
    await open();
    // Language rows carry `isChosen` and so are radios; dial code rows don't and are found as
    // buttons further down.
    await fireEvent.press(screen.getByRole('radio', { name: 'Tiếng Việt' }));
    expect(setLocale).toHaveBeenLastCalledWith('vi');
    expect(updateLanguage).toHaveBeenCalledTimes(calls);
  });
});

describe('dial code', () => {
  // Relies on the first two entries being Vietnam and Thailand, in that order: the second must be
  // the row that is found by name below.
  const [vietnam, thailand] = PHONE_NUMBERS;

  it.each([
    ['takes the place of the former one', false, thailand],
    ['is only reported where the form decides', true, vietnam],
  ])('a choice %s', async (_what, isNotChangeSelectedValue, shown) => {
    const onChangeValue = jest.fn();
    const ref = createRef<ChooseCountryCodeHandle>();
    const props = { ref, onChangeValue, isNotChangeSelectedValue, defaultCountry: vietnam, testID: 'dialCode' };
    await show(<ChooseCountryCode {...props} />);
    await fireEvent.press(screen.getByTestId('dialCode'));
    await fireEvent.press(screen.getByRole('button', { name: /Thailand/ }));
    expect(onChangeValue).toHaveBeenCalledWith(thailand);
    // In the second case the report says Thailand, while both the handle and the code on the
    // screen stay with Vietnam.
    expect(ref.current?.getValue()).toBe(shown);
    expect(screen.getByTestId('countryCode')).toHaveTextContent(shown.countryCode);
  });
});
