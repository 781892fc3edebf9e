/*
 * Tests the inputs of this folder by drawing them, typing into them and reading what the caller
 * and the customer get. Most cases go through `type` and `expectError`, which rely on the test ID
 * "input" and the role "alert". The country is a global that some tests set and put back, and the
 * keyboard test replaces parts of React Native until its end. Expected messages are translated
 * from their keys, so rewording a text breaks nothing here.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { Keyboard, ScrollView, TextInput } from 'react-native';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { formatMoney, unFormatMoney } from '@/lib/tools/money';
import { getDefaultCountryWithIsoCode } from '@/lib/tools/phones';
import { type TextKey, translate } from '@/lib/translations';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { draw } from '../testing/draw';
import { AnimInput } from './AnimInput';
import { CTextInput, type CTextInputHandle } from './CTextInput';
import { KeyboardAware } from './KeyboardAware';
import { NumberInput } from './NumberInput';
import { Form, Needed } from './needs';
import { PhoneInput } from './PhoneInput';
import { findError } from './rules';

const type = (text: string) => fireEvent.changeText(screen.getByTestId('input'), text);
/**
 * `getByRole` fails on two alerts, so a message given here also means that it is the only one
 * heard.
 */
const expectError = (message: string | null) =>
  message
    ? expect(screen.getByRole('alert')).toHaveTextContent(message)
    : expect(screen.queryByRole('alert')).toBeNull();

// `passed` is what the caller receives, and the error is judged by that, not by what was typed:
// "50.00 THB" arrives as "50" and is right. The passwords mark out the lengths: 5 and 16
// characters are refused, 6 and 12 accepted. An unknown rule such as "another" finds nothing
// wrong.
it.each<[rules: string, typed: string, passed: string, error: TextKey | null]>([
  ['phone required', '0912-345 678', '0912345678', null],
  ['phone required', 'Tel. +84 912', '84912', 'PHONE_NUMBER_SYNTAX_IS_INCORRECT'],
  ['phone required', ' ', '', 'THIS_FIELD_IS_REQUIRED'],
  ['phone', 'none', '', null],
  ['required money', '', '', 'MONEY_SYNTAX_INVALID'],
  ['required money', '1,250,000 ₫', '1250000', null],
  ['required money', '50.00 THB', '50', null],
  ['password', '12345', '12345', 'ACCOUNT_ACTIVATION_ERROR_PASSWORD_LENGTH'],
  ['password', '123456', '123456', null],
  ['password', '123456789012', '123456789012', null],
  ['password', 'Correct-Horse-77', 'Correct-Horse-77', 'ACCOUNT_ACTIVATION_ERROR_PASSWORD_LENGTH'],
  ['email', '', '', 'MESSAGE_EMAIL_INVALID'],
  ['email notRequired', ' ', ' ', null],
  ['email notRequired', 'linh@vindaro', 'linh@vindaro', 'MESSAGE_EMAIL_INVALID'],
  ['name required', 'Linh 2', 'Linh 2', 'MESSAGE_NAME_INVALID'],
  ['another', '', '', null],
])('"%s" given "%s"', async (validType, typed, passed, error) => {
  // The mock returns nothing, so the field checks its own cleaned text.
  const onChangeText = jest.fn();
  const onDisabled = jest.fn();
  await draw(<CTextInput testID="input" {...{ validType, onChangeText, onDisabled }} />);
  await type(typed);
  expect(onChangeText).toHaveBeenCalledWith(passed);
  expect(onDisabled).toHaveBeenCalledWith(error !== null);
  expectError(error && translate(error));
});

// `undefined` means that the caller was not called at all, since `lastCall` is then missing.
it.each<[typed: string, chosen: string, phone: string | undefined]>([
  ['+66 88 700 0999', '+66', '887000999'],
  ['0987000999', '+66', undefined],
])('after "%s" the customer chooses %s', async (typed, chosen, phone) => {
  const onChangeText = jest.fn();
  const country = getDefaultCountryWithIsoCode('VN');
  await draw(<PhoneInput country={country} value={typed} onChangeText={onChangeText} chooser={{ testID: 'code' }} />);
  await fireEvent.press(screen.getByTestId('code'));
  await fireEvent.press(await screen.findByTestId(`chooseCountryCode${chosen}`));
  expect(onChangeText.mock.lastCall?.[0]).toBe(phone);
});

it.each([
  ['+60', null],
  ['+84', 'PHONE_NUMBER_SYNTAX_IS_INCORRECT'],
])('a landline of %s as a contact', (countryCode, error) => {
  // The same digits are right or wrong depending on the dial code alone.
  expect(findError('0281234567', 'phone contact required', countryCode)).toBe(error);
});

it('never cuts what was there already', async () => {
  // Nine times seven characters less the last blank makes 62, well over the limit of 40. The field
  // then takes 62 as its limit, and the edit below swaps the last letter without changing the
  // length.
  const name = 'Nguyễn '.repeat(9).trim();
  const onChangeText = jest.fn();
  await draw(<CTextInput testID="input" value={name} maxLength={40} onChangeText={onChangeText} />);
  await type(`${name.slice(0, -1)}m`);
  expect(onChangeText).toHaveBeenCalledWith(`${name.slice(0, -1)}m`);
});

// The dial code goes as long as what remains can be a number: 12 and 11 digits here. In the last
// row 13 would remain, so the 62 stays and all 15 digits reach the caller.
it.each([
  ['0912345678', '0912345678'],
  ['+62 812-3456-78901', '812345678901'],
  ['+62 812-3456-7890', '81234567890'],
  ['+62 812-3456-78901 2', '628123456789012'],
])('behind the dial code, the contact "%s" is %s', async (contact, number) => {
  const onChangeText = jest.fn();
  await draw(<PhoneInput testID="input" country={getDefaultCountryWithIsoCode('ID')} onChangeText={onChangeText} />);
  await type(contact);
  expect(onChangeText).toHaveBeenCalledWith(number);
});

it('a pasted dial code is none of the number, also where the field does not show it', async () => {
  const onChangeText = jest.fn();
  // The field gets no `countryCode`, so the dial code to take off has to come from the app's
  // country.
  setCountryCodeToGlobal('VN');
  await draw(<CTextInput testID="input" validType="phone" onChangeText={onChangeText} />);
  await type('+84 938 000 001');
  expect(onChangeText).toHaveBeenCalledWith('938000001');
  // Put back because the tests below share this global.
  setCountryCodeToGlobal('');
});

it('checks phone numbers by the rules of the country', async () => {
  // The two numbers differ in one digit: under Thai rules 08 is accepted and 03 is not.
  setCountryCodeToGlobal('TH');
  await draw(<CTextInput testID="input" validType="phone" />);
  await type('0812345678');
  expectError(null);
  await type('0312345678');
  expectError(translate('PHONE_NUMBER_SYNTAX_IS_INCORRECT'));
  setCountryCodeToGlobal('');
});

it('regroups an amount whether it is typed or pasted, and checks what the caller makes of it', async () => {
  const onChange = jest.fn();
  // The caller only records what it is told, so `value` changes by `rerender` alone and each text
  // below is typed over "10,000".
  const field = (value: string) => (
    <CTextInput
      testID="input"
      validType="money"
      value={value}
      onChangeText={(text) => onChange(formatMoney(unFormatMoney(text)))}
    />
  );
  await draw(field('10,000'));
  await type('10,0000');
  await type('VND 2.500.000');
  await type('Rp150.000,00');
  // "10,0000" is read as 100000 and grouped anew. Dots that group thousands are understood as
  // well, and the decimals of "Rp150.000,00" are dropped.
  expect(onChange.mock.calls).toEqual([['100,000'], ['2,500,000'], ['150,000']]);
  // Until the caller accepts it, its own value stands.
  expect(screen.getByTestId('input')).toHaveDisplayValue('10,000');
  await screen.rerender(field('2,500,000'));
  expect(screen.getByTestId('input')).toHaveDisplayValue('2,500,000');
});

it('shows what was understood once an amount is left', async () => {
  const onChange = jest.fn();
  // A caller that really keeps the number, since each typed text is read against the value before
  // it.
  function Price() {
    const [price, setPrice] = useState(50_000);
    const change = (next: number) => {
      onChange(next);
      setPrice(next);
    };
    return (
      <NumberInput testID="input" label="₫" name="Price" unit="money" maxDigits={6} value={price} onChange={change} />
    );
  }
  await draw(<Price />);
  // `NumberInput` sets no `validType`, so `CTextInput` falls back to its limit of 200 rather than
  // to `maxDigits`.
  const field = screen.getByTestId('input');
  // With a limit, the phone itself would cut a pasted amount.
  expect(field.props.maxLength).toBeGreaterThan(20);
  // A short number counts as thousands: 3 gives 3000 and 35 gives 35,000. The dot and the 5 after
  // it change nothing for the caller, but stay on the screen while typing goes on.
  for (const typed of ['3', '35', '35.', '35.5']) await type(typed);
  expect(field).toHaveDisplayValue('35.5');
  // Leaving the field swaps the typed "35.5" for the number the caller holds.
  await fireEvent(field, 'blur');
  expect(field).toHaveDisplayValue('35,000');
  await type('1.250.000 ₫');
  expect(field).toHaveDisplayValue('35,000');
  // One call for each of the five texts. 1,250,000 has seven digits where six are allowed, so the
  // last call repeats 35,000.
  expect(onChange.mock.calls.flat()).toEqual([3000, 35_000, 35_000, 35_000, 35_000]);
});

it('is steered from outside without telling the caller', async () => {
  const input = createRef<CTextInputHandle>();
  const onChangeText = jest.fn();
  await draw(<CTextInput ref={input} testID="input" validType="required" onChangeText={onChangeText} />);
  // Without an argument the kept text is checked, which is still empty here.
  await act(async () => input.current?.validation());
  expectError(translate('THIS_FIELD_IS_REQUIRED'));
  // Only the screen changes: the kept text stays empty and the error stands until the next check.
  await act(async () => input.current?.setValue('from a map'));
  expect(screen.getByTestId('input')).toHaveDisplayValue('from a map');
  // `setText` fills the kept text and shows nothing, so `validation` is needed to clear the error.
  await act(async () => {
    input.current?.setText('kept');
    input.current?.validation();
  });
  expectError(null);
  await act(async () => input.current?.setError('Taken'));
  expectError('Taken');
  expect(onChangeText).not.toHaveBeenCalled();
});

it('a field with an action is a button: no keyboard, no typing', async () => {
  const onPress = jest.fn();
  // The value is looked for in the button's name, and must not turn up as the content of a text
  // input.
  await draw(<AnimInput title="City" value="Hue" onPress={onPress} />);
  await fireEvent.press(screen.getByRole('button', { name: /City.*Hue/ }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByDisplayValue('Hue')).toBeNull();
});

it('a form follows the keyboard at once, for as long as that moves, and back again', async () => {
  jest.useFakeTimers();
  // Keeps the listeners by event name, so that the test can play the keyboard itself.
  const tell: Record<string, (event: object) => void> = {};
  jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    tell[name] = listener as never;
    // The form calls `remove` on what it gets here when it is taken down.
    return { remove: () => {} } as never;
  });
  // The field ends at 600 on a screen of 700; the keyboard takes all below 400.
  const at = (y: number, height: number) => ({
    measureInWindow: (done: (...box: number[]) => void) => done(0, y, 300, height),
  });
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(at(552, 48) as never);
  const scrollTo = jest.fn();
  const { prototype: form } = ScrollView as unknown as {
    prototype: Record<'getNativeScrollRef' | 'scrollTo', () => unknown>;
  };
  jest.spyOn(form, 'getNativeScrollRef').mockReturnValue(at(100, 600));
  jest.spyOn(form, 'scrollTo').mockImplementation(scrollTo);
  await draw(<KeyboardAware testID="form" />);

  // The field's lower edge at 600 plus 32 of room, less the keyboard's top at 400, gives the 232
  // to scroll. The form ends at 700, so 300 of it is covered.
  await act(async () => tell.keyboardWillShow?.({ endCoordinates: { screenY: 400 }, duration: 200 }));
  // Half of the keyboard's 200 milliseconds: the form has to be on its way, neither still at 0 nor
  // already at 232.
  await act(async () => jest.advanceTimersByTime(100));
  const halfway = scrollTo.mock.lastCall?.[0].y;
  await act(async () => jest.advanceTimersByTime(150));
  expect(scrollTo.mock.lastCall?.[0]).toEqual({ y: 232, animated: false });
  expect(halfway).toBeGreaterThan(0);
  expect(halfway).toBeLessThan(232);

  // The mocked `scrollTo` moves nothing, so the form has to be told its new offset; otherwise it
  // would believe itself at 0 and have no way back.
  await fireEvent.scroll(screen.getByTestId('form'), { nativeEvent: { contentOffset: { y: 232 } } });
  // No layout was reported, so both heights are 0 and the end of the content is 0 as well: the
  // form glides back by 232. It still takes the 200 milliseconds from before, as this event names
  // none.
  await act(async () => tell.keyboardWillHide?.({}));
  await act(async () => jest.advanceTimersByTime(300));
  expect(scrollTo.mock.lastCall?.[0]).toEqual({ y: 0, animated: false });
  // The spies sit on objects that other tests share.
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('is sent once nothing is missing, and says before what is, beside it', async () => {
  const send = jest.fn();
  // Each `rerender` stands for the customer filling something in.
  const form = (name: string, isAgreed: boolean) => (
    <Form>
      <CTextInput testID="input" label="Name" validType="required" value={name} />
      <Needed text={!isAgreed && 'Agree first'}>{null}</Needed>
      <PrimaryButton isSubmit title="Send" onPress={send} />
    </Form>
  );
  const { rerender } = await draw(form('', false));
  // Two things are missing from the start, but nothing is said before the first press; only the
  // field's name already tells that it is required.
  expect(screen.queryByRole('alert')).toBeNull();
  expect(screen.getByLabelText(`Name (${translate('REQUIRED')})`)).toBeOnTheScreen();
  // Looks the button up anew at each press, as the form is drawn again in between.
  const press = () => fireEvent.press(screen.getByRole('button', { name: 'Send' }));
  await press();
  // All is seen, and the place where the customer is led is heard.
  expectError(translate('THIS_FIELD_IS_REQUIRED'));
  expect(screen.getByText('Agree first')).toBeOnTheScreen();
  // With the name filled in, the next press leads to the remaining gap, and that message becomes
  // the one alert.
  await rerender(form('Lan', false));
  await press();
  expectError('Agree first');
  expect(send).not.toHaveBeenCalled();
  // The message goes as soon as nothing is missing, without another press.
  await rerender(form('Lan', true));
  expectError(null);
  await press();
  // Once in all: the two presses before did not get through.
  expect(send).toHaveBeenCalledTimes(1);
});
