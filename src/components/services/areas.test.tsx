/*
 * Checks how an area is chosen, written and typed. The first two tables call the plain functions
 * directly; the last test renders the question and follows a typed number from the field to the
 * caller and to the error message.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { LocalizationContext, translate } from '@/lib/translations';
import { AreaChoice } from './AreaChoice';
import { type AreaChoice as Choice, describeArea, writeArea } from './areas';

/**
 * The two sizes meet at 50, and the upper end of the last one, 1200, is the least that may be
 * typed.
 */
const small = { name: 'small', from: 0, to: 50 };
const large = { name: 'large', from: 50, to: 1200 };
const none = { area: null, customArea: null };

// Each row holds its name, the choice, the sizes on offer and the result. The limit itself counts:
// 1199 gives null, 1200 is taken. With no sizes the limit is 0, so 1 passes.
it.each<[string, Choice, object[], object | null]>([
  ['the first, as long as nothing is chosen', none, [small, large], { area: small }],
  ['what is chosen', { ...none, area: large }, [small, large], { area: large }],
  ['nothing, where another city lacks it', { ...none, area: large }, [small], null],
  ['nothing until it is typed', { area: large, customArea: 0 }, [small, large], null],
  ['nothing that is listed already', { ...none, customArea: 1199 }, [small, large], null],
  ['what is typed', { area: large, customArea: 1200 }, [small, large], { customArea: 1200 }],
  ['any number, where nothing is listed', { ...none, customArea: 1 }, [], { customArea: 1 }],
])('%s', (_, choice, bands, described) => {
  expect(describeArea(choice, bands as (typeof small)[])).toEqual(described);
});

// A listed size wins over a typed number, a `from` of 0 turns the range into "Up to", and a typed
// area may be a string. Non-breaking spaces are made plain before comparing.
it.each([
  [{ area: small, customArea: 7 }, 'Up to 50 m²'],
  [{ area: large }, '50 – 1,200 m²'],
  [{ customArea: '1500' }, '1,500 m²'],
])('%j is written as "%s"', (area, text) => expect(writeArea(area).replaceAll('\u00a0', ' ')).toBe(text));

it('reads the area as it is typed, and says what is too little once the field is left', async () => {
  const typed: number[] = [];
  // Holds the area as a real caller would, so each typed number comes back to the field as its
  // value.
  function Question() {
    const [area, setArea] = useState<number | null>(null);
    const type = (next: number) => {
      typed.push(next);
      setArea(next);
    };
    return <AreaChoice label="How large?" sizes={[]} onChoose={() => {}} area={area} onType={type} least={200} />;
  }
  await render(
    <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
      <Question />
    </LocalizationContext>,
  );
  // Nothing is listed, so nothing is chosen first.
  const field = screen.getByTestId('customArea');
  // Read as 15, which is under 200, yet no alert shows before the blur.
  await fireEvent.changeText(field, '15.5 m²');
  expect(screen.queryByRole('alert')).toBeNull();
  await fireEvent(field, 'blur');
  expect(screen.getByRole('alert')).toHaveTextContent(/200\sm²/);
  await fireEvent.changeText(field, '250');
  // The alert goes with the new text, without a second blur.
  expect(screen.queryByRole('alert')).toBeNull();
  // One call for each change of the text; leaving the field reports nothing more.
  expect(typed).toEqual([15, 250]);
});
