/*
 * Drives `LocationPostTask` with the app's own store and English words, and checks what it shows
 * and what ends up in the booking's address. `show` sets country and address, then renders; the
 * tests go on through the small helpers and read the result with `stored`. The store lives on from
 * test to test, so `show` writes the address anew each time.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { LocalizationContext, translate } from '@/lib/translations';
import { setAddress, setHomeNumber, setHomeType } from '@/state/booking/booking';
import { store } from '@/state/store';
import { LocationPostTask } from './LocationPostTask';

const address = { address: '27 Trần Quang Diệu', contact: 'Mai', phoneNumber: '0912345678', countryCode: '+84' };
const stored = () => store.getState().postTask.address;
const type = (testID: string, text: string) => fireEvent.changeText(screen.getByTestId(testID), text);
const confirm = () => screen.getByRole('button', { name: 'Confirm' });

/**
 * The country is set before rendering because the contact form reads it while it renders.
 */
async function show(content: ReactNode, place = address) {
  setCountryCodeToGlobal('VN');
  store.dispatch(setAddress(place));
  await render(
    <Provider store={store}>
      <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>{content}</LocalizationContext>
    </Provider>,
  );
}

it('changes who is met at the address, once name and number can be right', async () => {
  await show(<LocationPostTask />);
  await fireEvent.press(screen.getByTestId('btnChangeContact'));
  await type('contactPhoneNumber', '098 765 4321');
  await type('contactName', 'Bà Lan');
  await fireEvent.press(confirm());
  // The blanks must be gone from the number, and the spread demands that street and country code
  // stay as they were.
  expect(stored()).toEqual({ ...address, contact: 'Bà Lan', phoneNumber: '0987654321' });
});

it.each([
  ['12A', '12A'],
  ['', 'Apartment'],
])('says what stands there with the door "%s"', async (homeNumber, title) => {
  // Both are set before `show`, so its `setAddress` must leave them alone. With an empty number
  // the kind moves up into the title.
  store.dispatch(setHomeType('APARTMENT'));
  store.dispatch(setHomeNumber(homeNumber));
  await show(<LocationPostTask />);
  expect(screen.getByTestId('homeNumberPT4')).toHaveTextContent(title);
  expect(screen.getByText('Apartment')).toBeTruthy();
});

it('takes the longest numbers whole', async () => {
  await show(<LocationPostTask />, { ...address, countryCode: '+62' });
  await fireEvent.press(screen.getByTestId('btnChangeContact'));
  await type('contactPhoneNumber', '0812-3456-78901');
  await fireEvent.press(confirm());
  expect(stored()).toMatchObject({ phoneNumber: '0812345678901' });
});

it.each([
  ['contactPhoneNumber', '', 'Please fill this in'],
  ['contactPhoneNumber', '09123', 'This doesn’t look like a phone number'],
  ['contactName', '  ', 'Please fill this in'],
])('says what is wrong with %s "%s", and keeps the contact', async (field, text, message) => {
  await show(<LocationPostTask />);
  await fireEvent.press(screen.getByTestId('btnChangeContact'));
  await type(field, text);
  // The error from typing disables Confirm, so this press must change nothing.
  await fireEvent.press(confirm());
  expect(screen.getByText(message, { exact: false })).toBeTruthy();
  expect(stored()).toEqual(address);
});
