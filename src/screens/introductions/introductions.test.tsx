/*
 * Renders the introduction of a service that is chosen by parameter, and the way back, against the
 * app's real store. The first test puts a service into the settings and begins a draft before it
 * renders, because the screen is checked for what it takes from both. The view report is replaced
 * by a mock, so its arguments can be compared.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import type { SERVICES } from '@/lib/constants/services.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import { trackingServiceView } from '@/lib/reports/trackers';
import { setSetting } from '@/state/app/app';
import { beginDraft } from '@/state/booking/draft';
import { store } from '@/state/store';
import { ButtonBack } from './ButtonBack';
import IntroServices from './IntroServices';

// Only the one tracker is replaced; the others stay real for the code that imports them.
jest.mock('@/lib/reports/trackers', () => ({
  ...jest.requireActual('@/lib/reports/trackers'),
  trackingServiceView: jest.fn(),
}));

// The last column is the button to expect; `null` stands for a page that shows neither the name
// nor a button.
it.each<[string, keyof typeof SERVICES | undefined, object, string, string | null]>([
  ['to read', 'BEAUTY_CARE', { isHideButton: true, entryPoint: 'ChooseServiceType' }, 'ChooseServiceType', 'Back'],
  ['before a booking', 'BEAUTY_CARE', {}, 'Home', 'Start now'],
  ['of a service that has none', 'CLEANING', {}, 'Home', null],
])('an introduction %s', async (_, serviceName, params, entryPoint, button) => {
  const beauty = { _id: 'beauty', name: 'BEAUTY_CARE', text: { en: 'Beauty' } };
  store.dispatch(setSetting({ services: [beauty] } as unknown as Settings));
  // The draft says 'Home', which the rows without an `entryPoint` parameter expect in the report.
  // The first row shows that the parameter wins over the draft.
  store.dispatch(beginDraft(beauty as never, { entryPoint: 'Home' }));
  const route = { name: 'IntroServices', params: { serviceName, ...params } };
  await renderScreens({ IntroServices: () => <IntroServices route={route as never} navigation={null as never} /> });
  expect(jest.mocked(trackingServiceView).mock.lastCall).toEqual([
    { serviceName },
    { screenName: 'ServiceIntroduction', entryPoint },
  ]);
  // `queryAllByText` gives an empty list where nothing matches, while `getByText` would throw in
  // the row without a button.
  expect(screen.queryAllByText('Beauty')).toHaveLength(button ? 1 : 0);
  if (button) expect(screen.getByText(button)).toBeTruthy();
});

it('the way back tells its owner also where there is none', async () => {
  const callback = jest.fn();
  // The only screen there is, so there is nothing to go back to, and yet the callback must run
  // once.
  await renderScreens({ First: () => <ButtonBack iconBack="iconBackCircle" callback={callback} /> });
  await fireEvent.press(screen.getByTestId('btnBackIntro'));
  expect(callback).toHaveBeenCalledTimes(1);
});
