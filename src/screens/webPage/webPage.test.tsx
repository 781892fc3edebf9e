/*
 * Checks both page screens with `WebPage` replaced by a plain view, so that a test can read the
 * props that arrive there and fire its events by hand. `open` renders `WebviewDetail` in a chosen
 * language, and `page` looks the view up afresh each time.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Share } from 'react-native';
import type { Locale } from '@/lib/constants/countries.ts';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { LocalizationContext, translate } from '@/lib/translations';
import BlogDetail from './BlogDetail';
import WebviewDetail from './WebviewDetail';

// The rest of the module stays real. This one mock serves all tests here, so an earlier test that
// calls it would upset the counts below unless mocks are cleared in between.
jest.mock('@/lib/navigation', () => ({ ...jest.requireActual('@/lib/navigation'), goBack: jest.fn() }));
// Jest lifts this call above the imports, so the factory fetches `View` itself.
jest.mock('@/platform/webPage', () => {
  const { View } = jest.requireActual('react-native');
  return { WebPage: (props: object) => <View testID="page" {...props} /> };
});

type Params = ScreenProps<'WebviewDetail'>['route']['params'];
const open = (params: Params, locale: Locale = 'en') =>
  render(
    <LocalizationContext value={{ locale, t: translate, setLocale: () => {} }}>
      <WebviewDetail {...({ route: { params } } as ScreenProps<'WebviewDetail'>)} />
    </LocalizationContext>,
  );
/**
 * Gives null instead of throwing, which lets a test assert that no page is there.
 */
const page = () => screen.queryByTestId('page');

it.each([
  ['https://vindaro.example/terms', 'https://vindaro.example/terms'],
  ['javascript:alert(1)', undefined],
  ['file:///etc/hosts', undefined],
  ['data:text/html,hello', undefined],
  [undefined, undefined],
])('of %s it shows %s', async (url, shown) => {
  await open({ url });
  expect(page()?.props.url).toBe(shown);
});

it.each([
  ['th', 'https://vindaro.example/th'],
  ['ko', 'https://vindaro.example/en'],
] as const)('speaks %s where the page does, else English: %s', async (locale, address) => {
  // The empty Korean address counts as absent, so English is used; a fallback for undefined alone
  // would miss this case.
  const localizationUrl = { th: 'https://vindaro.example/th', en: 'https://vindaro.example/en', ko: '' };
  await open({ url: 'https://vindaro.example', localizationUrl }, locale);
  expect(page()?.props.url).toBe(address);
});

it('hands on what the page posts; without a taker the first message closes it', async () => {
  const response = jest.fn();
  await open({ url: 'https://vindaro.example', data: { response } });
  // Text that is not JSON is dropped, so only the second message reaches `response`.
  await fireEvent(page()!, 'message', 'no record');
  await fireEvent(page()!, 'message', '{"paid":true}');
  expect(response.mock.calls).toEqual([[{ paid: true }]]);
  expect(goBack).not.toHaveBeenCalled();

  await screen.unmount();
  await open({ url: 'https://vindaro.example' });
  // Without a taker, unreadable text still leaves the screen open; the first message that parses
  // closes it.
  await fireEvent(page()!, 'message', 'no record');
  expect(goBack).not.toHaveBeenCalled();
  await fireEvent(page()!, 'message', '{}');
  expect(goBack).toHaveBeenCalledTimes(1);
});

it('that does not come can be tried again', async () => {
  await open({ url: 'https://vindaro.example/terms' });
  // The failure takes the page away, and the button has to bring it back with the same address.
  await fireEvent(page()!, 'fail');
  expect(page()).toBeNull();
  await fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(page()?.props.url).toBe('https://vindaro.example/terms');
});

it('an article is read in the language of the app, and can be passed on with its address', async () => {
  // Keeps the real share sheet from opening and answers as if the customer had shared.
  const shared = jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.sharedAction, activityType: undefined });
  const blog = { url: { en: 'https://vindaro.example/soap' }, title: { en: 'All about soap' } };
  await render(<BlogDetail {...({ route: { params: { blog } } } as ScreenProps<'BlogDetail'>)} />);
  expect(page()?.props.url).toBe('https://vindaro.example/soap');
  await fireEvent.press(screen.getByTestId('btnShareBlog'));
  // The whole content is searched, so the address may stand in any of its fields.
  expect(JSON.stringify(shared.mock.calls[0]?.[0])).toContain('https://vindaro.example/soap');
});
