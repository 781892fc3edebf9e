/*
 * Presses the signs of a counter one after another and compares the numbers it reports. `Counted`
 * plays the owner: it stores each number and hands it back as `quantity`, so that the next press
 * counts on from there.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { LocalizationContext, translate } from '@/lib/translations';
import { Counter, type CounterProps } from './Counter';

type Bounds = Partial<Pick<CounterProps, 'quantity' | 'from' | 'most' | 'least'>>;

function Counted({ quantity: first = 0, onChange, ...bounds }: Bounds & Pick<CounterProps, 'onChange'>) {
  const [quantity, setQuantity] = useState(first);
  const change = (next: number) => {
    setQuantity(next);
    onChange(next);
  };
  // The language is fixed because the buttons are found by their English labels.
  return (
    <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
      <Counter {...bounds} name="Shirts" quantity={quantity} onChange={change} />
    </LocalizationContext>
  );
}

// Each row holds a name, the props, the presses and the numbers reported. A press on a disabled
// sign reports nothing: three times minus from 1 gives just 0.
it.each<[string, Bounds, string, number[]]>([
  ['counts from nothing', {}, '++-', [1, 2, 1]],
  ['stays above nothing', { quantity: 1 }, '---', [0]],
  ['jumps to the smallest order, and from it to none', { least: 3 }, '++--', [3, 4, 3, 0]],
  ['stops at the largest', { quantity: 18, most: 20 }, '++++', [19, 20]],
  ['stays where it begins', { quantity: 3, from: 2 }, '--+', [2, 3]],
])('%s', async (_what, bounds, signs, reported) => {
  const onChange = jest.fn();
  await render(<Counted {...bounds} onChange={onChange} />);
  for (const sign of signs)
    await fireEvent.press(screen.getByLabelText(sign === '+' ? 'More: Shirts' : 'Less: Shirts'));
  expect(onChange.mock.calls.flat()).toEqual(reported);
});
