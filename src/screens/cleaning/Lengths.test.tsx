/*
 * Renders the hours of a booked cleaning with extras that bring their own hours and with extras
 * that bring only a type, and expects the same from both, as the settings fill in what is missing.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { Settings } from '@/lib/records/foundation.ts';
import { setSetting } from '@/state/app/app';
import { store } from '@/state/store';
import Lengths from './Lengths';

it.each([
  ['their hours', [{ type: 1, duration: 1 }, { type: 2, duration: 1 }, { type: 3 }]],
  ['nothing but which they are', [{ type: 1 }, { type: 2 }, { type: 3 }]],
])(
  'the size of a home goes by the hours of cleaning, where the extras of a booking say %s',
  async (_, requirements) => {
    // The hours on offer depend on the country, so it is set before anything is rendered.
    setCountryCodeToGlobal('ID');
    const offered = [{ type: 1, duration: 1 }, { type: 2, duration: 1 }, { type: 3 }];
    store.dispatch(setSetting({ services: [{ name: 'CLEANING', requirements: offered }] } as unknown as Settings));
    const change = jest.fn();
    await renderScreens({ Change: () => <Lengths task={{ requirements }} duration={5} onChange={change} /> });
    // A total of 5 less 1 and 1 for the extras leaves 3. The third extra has no hours and is not
    // named.
    expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(/^3 hours.*85/);
    expect(screen.getByTestId('extraHours')).toHaveTextContent('+2 h: Cooking, Ironing');
    await fireEvent.press(screen.getByRole('radio', { name: /^4 hours/ }));
    // The 4 hours pressed and the 2 of the extras are handed on as one total.
    expect(change).toHaveBeenCalledWith(6);
    // With the extras, 5 hours would make 7, so this option must be gone.
    expect(screen.queryByRole('radio', { name: /^5 hours/ })).toBeNull();
  },
);
