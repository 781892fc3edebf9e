/*
 * Renders the start screens against a real store, while tracking, build keys, phone languages and
 * the settings request are mocked. The tests act through roles, labels and test ids, then read the
 * outcome from the store or from mocked callbacks. The store variable is shared: it is replaced
 * before each test, and the helpers look it up when they are called.
 */
import { createHash } from 'node:crypto';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { Provider } from 'react-redux';
import { getNewVersion } from '@/api/settings';
import { getIsoCodeGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { LocalizationContext, translate } from '@/lib/translations';
import { buildKey } from '@/platform/keys';
import { askForTracking } from '@/platform/tracking';
import { app, setIsoCode, setNextChooseCountry } from '@/state/app/app';
import { createStore } from '@/state/store';
import ForcedUpdate from './ForcedUpdate';
import Intro from './Intro';
import LandingPage from './LandingPage';
import Maintenance from './Maintenance';

jest.mock('@/platform/tracking', () => ({ askForTracking: jest.fn(async () => {}) }));
jest.mock('@/platform/keys', () => ({ buildKey: jest.fn(() => '') }));
// The first language is one the app does not take up, so the test of the locale has something to
// skip: 'fr' is passed over and 'th' wins before 'en'.
jest.mock('@/platform/languages', () => ({ deviceLanguages: () => ['fr', 'th', 'en'] }));
jest.mock('@/api/settings', () => ({ getNewVersion: jest.fn() }));

/**
 * The context fixes English whatever locale the store has picked, which is 'th' here, so the tests
 * can look for English labels. Call it after the store has been prepared, because the provider
 * takes the store of that moment.
 */
const show = (element: ReactElement) =>
  render(
    <Provider store={store}>
      <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>{element}</LocalizationContext>
    </Provider>,
  );
/**
 * Throws when no element, or more than one, has this role and name, so a press also proves that
 * the control is there.
 */
const press = (name: string, role = 'button') => fireEvent.press(screen.getByRole(role, { name }));
const appState = () => store.getState().app;

let store = createStore();
beforeEach(() => {
  store = createStore();
  jest.useFakeTimers();
  // The maintenance tests give this mock another implementation, which could otherwise last into
  // the tests after them.
  jest.mocked(buildKey).mockReturnValue('');
});
afterEach(() => jest.useRealTimers());

it('speaks the first language of the phone that it knows', () => {
  expect(appState().locale).toBe('th');
});

describe('landing page', () => {
  it('goes on once a country is chosen, whose code everybody can read when the state changes', async () => {
    // This code lives outside the store, so a new store does not clear it.
    setCountryCodeToGlobal(null);
    const seen: string[] = [];
    // Notes both codes at each notification. The single 'TH TH' expected below proves that the
    // global code is already set when subscribers hear of the change, and that the refused press
    // on Next dispatched nothing.
    const stop = store.subscribe(() => seen.push(`${appState().isoCode} ${getIsoCodeGlobal()}`));
    await show(<LandingPage />);
    await press('Next');
    expect(screen.getByRole('alert')).toHaveTextContent('Please choose.');
    expect(appState().isNextChooseCountry).toBe(false);

    await press('Thailand', 'radio');
    stop();
    expect(seen).toEqual(['TH TH']);
    expect(screen.getByRole('radio', { name: 'Thailand' })).toBeChecked();

    await press('Next');
    expect(appState().isNextChooseCountry).toBe(true);
  });
});

describe('introduction', () => {
  // A page is 750 wide here, so page 2 means a scroll to x = 1500.
  const turnTo = (page: number) =>
    fireEvent.scroll(screen.getByTestId('introPager'), { nativeEvent: { contentOffset: { x: page * 750, y: 0 } } });

  // Runs after the outer beforeEach, so these values go into the new store.
  beforeEach(() => {
    store.dispatch(setIsoCode('VN'));
    store.dispatch(setNextChooseCountry(true));
  });

  // Goes to the last page and back by one, so that the buttons are seen to change in both
  // directions.
  it('offers to start on the last page only', async () => {
    await show(<Intro />);
    await turnTo(2);
    expect(screen.queryByRole('button', { name: 'Skip' })).toBeNull();
    expect(screen.getByRole('button', { name: 'Start now' })).toBeOnTheScreen();
    await turnTo(1);
    expect(screen.getByRole('button', { name: 'Skip' })).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: 'Start now' })).toBeNull();
  });

  it('leads back to the countries without being over', async () => {
    await show(<Intro />);
    await press('Back');
    expect(appState()).toMatchObject({ isNextChooseCountry: false, isFirstOpen: true, isoCode: 'VN' });
  });

  it('is over when the question about tracking is answered', async () => {
    // The promise hands out its resolver at once, which lets the test hold the question open and
    // answer it later. Until then isFirstOpen has to stay true.
    let answer = () => {};
    jest.mocked(askForTracking).mockReturnValueOnce(new Promise((done) => (answer = done)));
    await show(<Intro />);
    await press('Skip');
    expect(appState().isFirstOpen).toBe(true);
    await act(async () => answer());
    expect(appState().isFirstOpen).toBe(false);
  });
});

describe('maintenance', () => {
  const CODE = 'Ab3!xyz789QW';
  // The configured value is compared as a SHA-256 digest in hex, so the tests pass digests to open
  // and type the plain text.
  const digest = (text: string) => createHash('sha256').update(text).digest('hex');
  // The element is hidden from accessibility, and the query would miss it without this option. It
  // gives null when there is none.
  const corner = () => screen.queryByTestId('staffEntrance', { includeHiddenElements: true });
  const codeField = () => screen.queryByLabelText('Access code');
  // Looks the corner up again for each tap and waits in between, so that each tap meets the latest
  // render.
  const tap = async (times: number) => {
    for (let count = 0; count < times; count += 1)
      await fireEvent.press(corner() as NonNullable<ReturnType<typeof corner>>);
  };
  // The key has to be configured before rendering. Only the one name gets the value, and the
  // returned mocks show what the screen asked for.
  const open = async (configured: string) => {
    jest.mocked(buildKey).mockImplementation((name) => (name === 'STAFF_CODE_SHA256' ? configured : ''));
    const props = { check: jest.fn(async () => {}), setIsMaintenance: jest.fn() };
    await show(<Maintenance {...props} />);
    return props;
  };

  it('lets staff in after ten taps within five seconds and the whole code', async () => {
    const { setIsMaintenance } = await open(digest(CODE));
    // Nine taps, a pause of 5001 ms and one more do not count as ten. That late tap starts a new
    // run, which the nine after it complete.
    await tap(9);
    await act(async () => jest.advanceTimersByTime(5001));
    await tap(1);
    expect(codeField()).toBeNull();
    await tap(9);
    const field = screen.getByLabelText('Access code');
    // Nothing at all, the first character missing, one too many, and the wrong case: each replaces
    // the whole text, and none may end the maintenance.
    for (const wrong of ['', CODE.slice(1), `${CODE}!`, CODE.toLowerCase()]) await fireEvent.changeText(field, wrong);
    expect(setIsMaintenance).not.toHaveBeenCalled();
    await fireEvent.changeText(field, CODE);
    expect(setIsMaintenance).toHaveBeenCalledWith(false);
  });

  // In the last two cases the text typed below does match the digest, yet it must not open
  // anything.
  it.each([
    ['no code', ''],
    ['an empty code', digest('')],
    ['a short code', digest('1234')],
  ])('stays shut when the build has %s', async (_case, configured) => {
    const { setIsMaintenance } = await open(configured);
    // Both outcomes pass: no corner is drawn, or it is drawn and the typed texts are refused. If
    // it is there, ten taps must bring up the field, or the lookup throws.
    if (corner()) {
      await tap(10);
      for (const text of ['1', '', '1234']) await fireEvent.changeText(screen.getByLabelText('Access code'), text);
    }
    expect(setIsMaintenance).not.toHaveBeenCalled();
  });

  it('asks again by itself and on demand', async () => {
    const { check } = await open('');
    await act(async () => jest.advanceTimersByTime(60_000));
    // Both calls came without a press within the first sixty seconds; the button adds the third
    // without waiting for the timer.
    expect(check).toHaveBeenCalledTimes(2);
    await press('Try again');
    expect(check).toHaveBeenCalledTimes(3);
  });
});

it('lets an updated app go on when the customer returns to it', async () => {
  const outdated = { isShow: true, isForce: true, link: 'https://store.example' };
  const current = { isShow: false, isForce: false, link: '' };
  store.dispatch(app.actions.setNewVersionInfo(outdated));
  jest.mocked(getNewVersion).mockResolvedValue({ status: 'success', isSuccess: true, data: current });
  // The spy has to be in place before rendering, or the listeners added on mounting would not be
  // recorded.
  const listen = jest.spyOn(AppState, 'addEventListener');
  await show(<ForcedUpdate newVersionInfo={outdated} />);
  // Keeps the listeners of 'change' and drops those of other events. The test calls them itself,
  // as no real app comes to the foreground here.
  const changes = listen.mock.calls.flatMap(([event, listener]) => (event === 'change' ? [listener] : []));
  // The asynchronous act lets the mocked request resolve and its result reach the store before the
  // expectation reads it.
  await act(async () => {
    for (const change of changes) (change as (phase: AppStateStatus) => void)('active');
  });
  expect(appState().newVersionInfo).toEqual(current);
});
