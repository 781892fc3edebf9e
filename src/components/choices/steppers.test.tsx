/*
 * Renders the steppers in English, presses their buttons by accessible label and compares what the
 * callbacks report with what is expected. Most cases are tables whose signs, such as "++-", go to
 * `press`, which taps them in order and returns the reports as one list. The callbacks store
 * nothing, so a count that moves on between presses is the stepper's own.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { LocalizationContext, translate } from '@/lib/translations';
import { NumberSpinner, NumberSpinner2, type NumberSpinner2Props } from './NumberSpinner';
import { ChangeQuantity, ChangeQuantityItem, Quantity } from './Quantity';

/**
 * The tests find buttons by English words such as "More" and "Remove", so the language is fixed
 * here.
 */
const English = ({ children }: { children: ReactNode }) => (
  <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>{children}</LocalizationContext>
);
const draw = (element: ReactElement) => render(element, { wrapper: English });

/** Presses - and + as written and tells what was reported. */
async function press(signs: string, onReport: jest.Mock): Promise<number[]> {
  // Each press is awaited and the button looked up again, so a sign acts on the amount the former
  // one left. The patterns are anchored at the start only, so a label may go on after "More" or
  // "Less".
  for (const sign of signs) await fireEvent.press(screen.getByLabelText(sign === '+' ? /^More/ : /^Less/));
  // `calls` holds a list of arguments for each call: [[1], [2]] becomes [1, 2]. A press that
  // reports nothing leaves no trace.
  return onReport.mock.calls.flat();
}

// The last column lists reports, not presses: from 18 with a largest amount of 20, four presses on
// + give 19 and 20, and the other two are silent. With a smallest amount of 3, + goes from 0
// straight to 3 and - from 3 straight to 0.
it.each<[string, { value?: number; minValue?: number; maxValue?: number; disableBtnPlus?: boolean }, string, number[]]>(
  [
    ['counts from nothing', {}, '++-', [1, 2, 1]],
    ['stays above nothing', { value: 1 }, '---', [0]],
    ['jumps to the smallest amount, and from it to none', { minValue: 3 }, '++--', [3, 4, 3, 0]],
    ['stops at the largest, also while the caller has not stored it', { value: 18, maxValue: 20 }, '++++', [19, 20]],
    ['stops when the caller says so', { value: 2, disableBtnPlus: true }, '+-', [1]],
  ],
)('NumberSpinner %s', async (_what, bounds, signs, reported) => {
  const onValueChange = jest.fn();
  await draw(<NumberSpinner {...bounds} onValueChange={onValueChange} />);
  expect(await press(signs, onValueChange)).toEqual(reported);
  // The amount shown must follow the last report, although `value` was never passed back in.
  expect(screen.getByTestId('txtAmount')).toHaveTextContent(String(reported.at(-1)));
});

it('shows the amount of a draft that was reset', async () => {
  const spinner = (value: number) => <NumberSpinner value={value} onValueChange={() => {}} />;
  await draw(spinner(4));
  await fireEvent.press(screen.getByLabelText('More'));
  // The press moved the count while `value` stayed 4. A new `value` has to replace what the
  // spinner counted by itself.
  await screen.rerender(spinner(0));
  expect(screen.getByTestId('txtAmount')).toHaveTextContent('0');
});

it('NumberSpinner2 turns its add button into the stepper, and back', async () => {
  await draw(<NumberSpinner2 testID="curtain" onValueChange={() => {}} />);
  expect(screen.queryByTestId('txtAmount')).toBeNull();
  await fireEvent.press(screen.getByTestId('btnAdd_curtain'));
  expect(screen.getByTestId('txtAmount')).toHaveTextContent('1');
  await fireEvent.press(screen.getByTestId('btnDecrement_curtain'));
  expect(screen.getByTestId('btnAdd_curtain')).toBeOnTheScreen();
});

it.each([
  [{ title: 'Curtains', serviceOption: 'onSite' }, true],
  [{ title: undefined, serviceOption: 'onSite' }, false],
  [{ title: 'Curtains', serviceOption: 'elsewhere' }, false],
])('NumberSpinner2 with %j names its price: %s', async (given, isPriced) => {
  // The cast lets the test give just the currency. The price is expected with its code, THB, not
  // with its sign.
  const settings = { currency: { code: 'THB', sign: '฿' } } as NumberSpinner2Props['settings'];
  const prices = [
    { name: 'onSite', price: 1200 },
    { name: 'elsewhere', price: 900 },
  ];
  await draw(<NumberSpinner2 {...given} prices={prices} settings={settings} onValueChange={() => {}} />);
  expect(Boolean(screen.queryByText('1,200\u00a0THB'))).toBe(isPriced);
  // `elsewhere` has an entry in `prices` too, yet its 900 may not show up in any of the cases.
  expect(screen.queryByText(/900/)).toBeNull();
});

// The quantity stays as given, since the callbacks only note their sign. Pressing - and + once
// each therefore tells which of the two is open at that quantity: at 1 or at `minQuantity` only +,
// at 8 only -.
it.each<[{ quantity: number; minQuantity?: number }, string]>([
  [{ quantity: 1 }, '+'],
  [{ quantity: 2, minQuantity: 2 }, '+'],
  [{ quantity: 5 }, '-+'],
  [{ quantity: 8 }, '-'],
])('Quantity at %j lets itself be changed by %s', async (bounds, signs) => {
  const pressed = jest.fn();
  await draw(<Quantity title="Rooms" {...bounds} onPressMinus={() => pressed('-')} onPressPlus={() => pressed('+')} />);
  expect((await press('-+', pressed)).join('')).toBe(signs);
});

// Without a `value` the count starts from 0, so with a `min` of 0 the first - is silent and +
// reports 1. Without bounds it goes below zero.
it.each<[{ value?: number; min?: number; max?: number; step?: number }, string, number[]]>([
  [{ value: 99, min: 0, max: 100 }, '++-', [100, 99]],
  [{ min: 0, max: 100 }, '-+', [1]],
  [{}, '--', [-1, -2]],
  [{ value: 1, min: 0, step: 2 }, '--', [-1]],
])('ChangeQuantityItem with %j', async (bounds, signs, reported) => {
  const onChange = jest.fn();
  await draw(<ChangeQuantityItem {...bounds} onChange={onChange} />);
  expect(await press(signs, onChange)).toEqual(reported);
});

it('ChangeQuantity offers to remove the last piece', async () => {
  const onDecrease = jest.fn();
  const stepper = (quantity: number) => (
    <ChangeQuantity quantity={quantity} onDecrease={onDecrease} onIncrease={() => {}} />
  );
  await draw(stepper(1));
  await fireEvent.press(screen.getByLabelText('Remove'));
  expect(onDecrease).toHaveBeenCalledTimes(1);
  // The caller owns the quantity here, so the label turns from "Remove" to "Less" only once 2 is
  // passed in.
  await screen.rerender(stepper(2));
  expect(screen.getByTestId('btnDecrease1')).toHaveAccessibleName('Less');
});
