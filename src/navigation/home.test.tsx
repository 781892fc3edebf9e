/*
 * Renders the main screens on the app's shared store, with the backend's fetch replaced, and
 * checks what guests and customers see on the home tab and where it leads them. A test puts
 * entries into `answers`, keyed by the last part of a request's path, before a screen or a
 * dispatched action asks for them. The store and the globals outlive a test, so beforeEach puts
 * the first state back and empties the user. A signed-in customer is made with enter, before the
 * screens open or while they are open.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import { GlobalHolders } from '@/components/panels/GlobalHolders';
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import type { ServiceName } from '@/lib/constants/services.ts';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen, goBack, screensRef } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { LocalizationContext, translate } from '@/lib/translations';
import { setGiftCodeData, setIsoCode, setSetting } from '@/state/app/app';
import { getFinancialAccount } from '@/state/payments/wallet';
import { getSetting, getUserInfo, refreshHomeData } from '@/state/session/appData';
import { signIn } from '@/state/session/auth';
import { STATE_RESTORED } from '@/state/slice';
import { createStore, store } from '@/state/store';
import { seedOf } from '../../backend/world/index.ts';
import '@/features';
import { MainScreens } from './stacks';

// Only fetchAPI is replaced. answered and failed stay the real helpers, so the answers built here
// have the form that callers of the real module get.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const same = (text: string) => ({ en: text, vi: text, th: text, id: text, ms: text, ko: text });
/**
 * The two texts differ by "at home", so a tile's label tells which one was used. `more` is spread
 * last and can override either.
 */
const service = (name: ServiceName, label: string, more: Partial<Service> = {}) =>
  ({ _id: `id-${name}`, name, text: same(`${label} at home`), shortText: same(label), icon: '', ...more }) as Service;

/**
 * Some entries are there for one case each: a plan, an empty English shortText for Laundry, and
 * favourites that run against the order of the services, where IRONING is fifth and HOME_MOVING
 * ninth.
 */
const settings = {
  services: [
    service('CLEANING', 'Cleaning'),
    service('CLEANING_SUBSCRIPTION', 'Monthly', { isSubscription: true }),
    service('LAUNDRY', 'Laundry', { shortText: { ...same('Wash'), en: '' } }),
    service('HOME_COOKING', 'Cooking'),
    service('IRONING', 'Ironing'),
    service('MASSAGE', 'Massage'),
    service('NAIL', 'Nails'),
    service('MAKEUP', 'Makeup'),
    service('HOME_MOVING', 'Moving'),
  ],
  favouriteServices: ['HOME_MOVING', 'IRONING'],
  currency: { sign: '₫', code: 'VND' },
} as unknown as Settings;
const mai = { _id: 'mai', name: 'Mai', isoCode: 'VN', status: 'ACTIVE', point: 0, locations: [] } as unknown as User;

let answers: Record<string, ApiResult>;

// Nothing is under way when a test begins.
const { app, ...others } = createStore().getState();
const firstState = { ...others, app: { ...app, isLoadingGetSetting: false } };

beforeEach(() => {
  AppState.currentState = 'active';
  // The restore comes before setIsoCode, so that the country is set on the restored state and not
  // overwritten by it.
  store.dispatch({ type: STATE_RESTORED, payload: firstState });
  setCountryCodeToGlobal('VN');
  store.dispatch(setIsoCode('VN'));
  saveUserInfoToGlobal({});
  answers = {
    'get-all-settings': answered(settings),
    'get-all-settings-without-login': answered(settings),
    'get-user': answered(mai),
    'get-support-city': answered([]),
    'share-gift': answered({ sharedName: 'An' }),
    'get-financial-account': answered({ FMainAccount: -20_000 }),
  };
  // A request for a path that ends in /get-user gets answers['get-user']; a path without an entry,
  // or no path at all, gets a failure. The entry is looked up at the time of the call, so a test
  // can change it between two requests. mockReset also empties the recorded calls, which some
  // tests read.
  jest
    .mocked(fetchAPI)
    .mockReset()
    .mockImplementation(async (path) => answers[path?.split('/').at(-1) ?? ''] ?? failed(null));
});

const open = () =>
  render(
    <Provider store={store}>
      <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
        <GlobalHolders>
          <NavigationContainer ref={screensRef}>
            <MainScreens />
          </NavigationContainer>
        </GlobalHolders>
      </LocalizationContext>
    </Provider>,
  );

/**
 * Replaces the get-user answer first, so that getUserInfo stores the given customer. The steps are
 * awaited in turn: the session exists before the settings and the user's record are requested with
 * it.
 */
async function enter(user: User) {
  answers['get-user'] = answered(user);
  await store.dispatch(signIn({ userId: user._id, token: 't', refreshToken: 'r', expiredAt: '', isoCode: 'VN' }));
  saveUserInfoToGlobal({ userId: user._id });
  await store.dispatch(getSetting());
  await store.dispatch(getUserInfo());
}

const tiles = () => screen.getAllByTestId(/^homeService/).map((tile) => tile.props.accessibilityLabel);

it('shows the favourites first, then the country’s other services, and all but the plans on the sheet', async () => {
  await open();
  await screen.findByTestId('homeAllServices');
  // Moving and Ironing lead in the order of the favourites, and the others keep the order of the
  // settings without the plan. Laundry has no short English text and falls back to the long one.
  // Seven tiles are shown, so Makeup, the last of the rest, has none.
  expect(tiles()).toEqual(['Moving', 'Ironing', 'Cleaning', 'Laundry at home', 'Cooking', 'Massage', 'Nails']);

  await fireEvent.press(screen.getByTestId('homeAllServices'));
  const onSheet = () => screen.getAllByTestId(/^modalChooseService/).map((tile) => tile.props.accessibilityLabel);
  // Nine services less the one plan leave eight, and the sheet begins with Cleaning rather than
  // with a favourite.
  expect(onSheet()).toHaveLength(8);
  expect(onSheet()[0]).toBe('Cleaning (one visit)');

  // Another offer while the sheet is open: it stays and shows that.
  await act(async () => store.dispatch(setSetting({ ...settings, services: settings.services.slice(0, 3) })));
  // Of the three services that are left, one is the plan, so two remain.
  expect(onSheet()).toHaveLength(2);
});

/** A record, and all that it holds, without what lies so deep in it. */
function hollow(value: unknown, depth: number): unknown {
  // Plain values and null are kept at whatever depth they are met; only objects lose their fields.
  if (typeof value !== 'object' || value === null) return value;
  // A list keeps its length and does not count as a level, as its entries get the same depth.
  if (Array.isArray(value)) return value.map((entry) => hollow(entry, depth));
  // At depth 0 an object becomes empty: hollow({ a: { b: 1 } }, 1) gives { a: {} }.
  const fields = depth > 0 ? Object.entries(value) : [];
  return Object.fromEntries(fields.map(([name, held]) => [name, hollow(held, depth - 1)]));
}

// What a slice lacks as a whole is filled up when it is read: here it is what lies within.
it.each([2, 3, 4])(
  'starts with what another version has saved, also where nothing is left %p levels down',
  async (depth) => {
    const seed = seedOf('VN', { origin: '', photoStorage: {} as never, cardPublicKey: '' });
    const saved = { settings: seed.settings, user: seed.customer.user, cites: seed.cities, isoCode: 'VN' };
    const state = { ...firstState, app: { ...firstState.app, ...saved } };
    // The extra level is that of the slices' names. For 2 the call starts at 3, so app gets 2,
    // settings 1 and the list of services 0, which leaves each service as an empty object.
    store.dispatch({ type: STATE_RESTORED, payload: hollow(state, depth + 1) });
    // With no answers every request fails, so the home tab has to come up from the saved state
    // alone.
    answers = {};
    await open();
    expect(await screen.findByTestId('homeAllServices')).toBeTruthy();
    expect(screen.queryByText(translate('STATE.TRY_AGAIN'))).toBeNull();
  },
);

it('shows a customer’s money to that customer only', async () => {
  await enter(mai);
  await store.dispatch(getFinancialAccount());
  const { unmount } = await open();
  expect(await screen.findByTestId('txtHello')).toHaveTextContent('Hello Mai');
  await waitFor(() => expect(screen.getByTestId('FMainAccount')).toHaveTextContent('-20,000 ₫'));
  await unmount();

  // Huy's own request fails, so the dash shows that Mai's amount, loaded into the same store
  // before, is not carried over.
  answers['get-financial-account'] = failed(null);
  await enter({ ...mai, _id: 'huy', name: 'Huy' });
  await open();
  await waitFor(() => expect(screen.getByTestId('FMainAccount')).toHaveTextContent('– ₫'));
});

it('offers the last cleaning as it is when the customer comes back, not as it was', async () => {
  const task = { _id: 't1', status: 'CONFIRMED', service: { text: same('Cleaning') }, address: '38 Kỳ Đồng' };
  answers['get-last-cleaning-task'] = answered(task);
  await enter(mai);
  await open();
  expect(await screen.findByText('VIEW')).toBeOnTheScreen();

  // The screens stay mounted here. Leaving the home tab and returning to it is what brings the new
  // status.
  answers['get-last-cleaning-task'] = answered({ ...task, status: 'DONE' });
  await fireEvent.press(screen.getByTestId('Tab_Account'));
  await fireEvent.press(screen.getByTestId('Tab_Home'));
  expect(await screen.findByText('BOOK AGAIN')).toBeOnTheScreen();

  answers['get-last-cleaning-task'] = failed(null);
  await fireEvent.press(screen.getByTestId('Tab_Account'));
  await fireEvent.press(screen.getByTestId('Tab_Home'));
  // Lets the failed answer arrive first; without this the check could pass before the answer had
  // any effect.
  await act(async () => {});
  expect(screen.getByText('BOOK AGAIN')).toBeOnTheScreen();
});

it('shows the points that the customer has when they come back', async () => {
  await enter(mai);
  await open();
  expect(await screen.findByText('0 zuPoint')).toBeOnTheScreen();
  answers['get-user'] = answered({ ...mai, point: 120 });
  await fireEvent.press(screen.getByTestId('Tab_Account'));
  await fireEvent.press(screen.getByTestId('Tab_Home'));
  expect(await screen.findByText('120 zuPoint')).toBeOnTheScreen();
});

it('loads the banners and the last cleaning with the rest when it is pulled', async () => {
  const campaign = { _id: 'c1', type: 'DETAIL', title: same('Clean filter'), image: '' };
  answers['get-marketing-campaign'] = answered([campaign]);
  await enter(mai);
  await open();
  await screen.findByLabelText('Clean filter');

  answers['get-marketing-campaign'] = answered([{ ...campaign, title: same('Fresh sofa') }]);
  // This entry did not exist when the screens opened, so VIEW below can only come from the
  // refresh.
  answers['get-last-cleaning-task'] = answered({ _id: 't1', status: 'POSTED', service: { text: same('Cleaning') } });
  // The action is dispatched directly in place of the pulling gesture.
  await act(() => store.dispatch(refreshHomeData()));
  expect(await screen.findByLabelText('Fresh sofa')).toBeOnTheScreen();
  expect(await screen.findByText('VIEW')).toBeOnTheScreen();
});

it('marks the account’s tab for a gift that is new, until the tab is seen', async () => {
  answers['count-new-gift-v2'] = answered({ totalNewGifts: 1 });
  await enter(mai);
  await open();
  expect(await screen.findByText('N')).toBeOnTheScreen();
  await fireEvent.press(screen.getByTestId('Tab_Account'));
  // The answer still counts one new gift, so it is the visit to the tab that takes the mark away.
  await waitFor(() => expect(screen.queryByText('N')).toBeNull());
});

it('leads a guest to a friend’s gift once, then not before somebody signs in', async () => {
  const isAt = (name: string) => waitFor(() => expect(currentScreen()?.name).toBe(name));
  store.dispatch(setGiftCodeData({ giftId: 'g1', userId: 'an' }));
  const { unmount } = await open();
  await isAt('MyRewards');
  await unmount();

  await open();
  // Waits until the home tab has its content; otherwise the check for Tab_Home could pass before
  // the screens had a chance to lead away.
  await screen.findByTestId('homeSupportChat');
  await isAt('Tab_Home');
  // Signs in while the screens are open, so the gift must be noticed without a new mount.
  await act(() => enter(mai));
  await isAt('MyRewards');
});

it('greets a guest without asking for bookings or money', async () => {
  await open();
  expect(await screen.findByTestId('homeHeaderBtnLogin')).toBeOnTheScreen();
  expect(screen.queryByTestId('FMainAccount')).toBeNull();
  // The paths of all requests so far are searched by a part of their text, since the last part of
  // a path is what names the request.
  const asked = jest.mocked(fetchAPI).mock.calls.map(([path]) => path);
  expect(asked).not.toContainEqual(expect.stringContaining('get-last-cleaning-task'));
});

it('says when the settings did not load, and loads them again', async () => {
  answers['get-all-settings-without-login'] = failed(null);
  await open();
  // The button counts from the failed load on.
  await waitFor(() =>
    expect(jest.mocked(fetchAPI).mock.calls.some(([path]) => path?.endsWith('without-login'))).toBe(true),
  );
  const again = await screen.findByTestId('errorReloadPageBtn');

  // The answer changes before the press, as the press is what sends the next request.
  answers['get-all-settings-without-login'] = answered(settings);
  await fireEvent.press(again);
  expect(await screen.findByTestId('homeAllServices')).toBeOnTheScreen();
});

it('refuses a booking to a disabled customer', async () => {
  await enter({ ...mai, status: 'DISABLED' });
  await open();
  await fireEvent.press(screen.getByTestId('homeServiceCLEANING'));
  expect(await screen.findByText(translate('CANCEL_TASK_DISABLED_CONTENT'))).toBeOnTheScreen();
  // The refusal is a dialog over the home tab: the press must not have opened any booking screen
  // below it.
  expect(currentScreen()?.name).toBe('Tab_Home');
});

it('introduces a service until the customer has begun with it', async () => {
  await open();
  const choose = async () => fireEvent.press(await screen.findByTestId('homeServiceIRONING'));
  const route = (name: string) => waitFor(() => expect(currentScreen()?.name).toBe(name));

  // Looking is not beginning.
  await choose();
  await route('IntroIroningService');
  await act(async () => goBack());
  await act(async () => goBack());
  await choose();
  await route('IntroIroningService');

  await fireEvent.press(await screen.findByRole('button', { name: 'Start now' }));
  await route('Map');
  // The start also puts the service into the booking state, not only the map on the screen.
  expect(store.getState().postTask.service?.name).toBe('IRONING');
  await act(async () => goBack());

  // The same press that led to the introduction twice now goes straight to the map.
  await choose();
  await route('Map');
});
