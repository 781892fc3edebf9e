/*
 * Tests the account screens against the app's own store, with the network replaced by a table of
 * answers. Before each test the table, the recorded calls, the country and the signed-in user are
 * set anew; a test then adds the answers it needs, opens a screen and checks what is shown and
 * what was asked. The mock reads the table at the moment of a call, so a test can change an answer
 * halfway through.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { goBack, registerScreens } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import { app, setBageTabAccount, setIsoCode } from '@/state/app/app';
import { store } from '@/state/store';
import AccountTab from './AccountTab';
import { describeDevice } from './HelpCenter';
import Setting from './Setting';
import UserProfile from './UserProfile';

// Just fetchAPI is replaced; answered and failed stay the module's own, so the results have the
// shape the app works with.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const place = (_id: string, isoCode: string) => ({ _id, isoCode, shortAddress: `Place ${_id}`, address: 'Street' });
/**
 * One place lies in TH and two in VN, which is what the profile test below relies on.
 */
const mai = {
  _id: 'mai',
  name: 'Mai',
  status: 'ACTIVE',
  isoCode: 'VN',
  countryCode: '+84',
  phone: '0912345678',
  locations: [place('bangkok', 'TH'), place('saigon', 'VN'), place('hanoi', 'VN')],
} as unknown as User;

const screens = { AccountTab, Setting, UserProfile };
const Nothing = async () => ({ default: () => null });
// Gives the routes that can be opened from here a screen that draws nothing, registered once
// before the tests run.
for (const name of ['Setting', 'MyRewards', 'YearEndSummary_2024']) registerScreens({ [name]: Nothing });

let answers: Record<string, ApiResult>;
/**
 * The slash makes the whole last part of the path count: a path ending in "/recount" is not taken
 * for "count".
 */
const asked = (end: string) => jest.mocked(fetchAPI).mock.calls.filter(([path]) => path?.endsWith(`/${end}`));

beforeEach(() => {
  answers = { 'get-user': answered(mai) };
  // mockReset also drops the recorded calls, so the counts in asked start at zero in each test.
  // The last part of the path picks the answer; a request without an entry fails.
  jest
    .mocked(fetchAPI)
    .mockReset()
    .mockImplementation(
      async (path = '') => (answers[path.split('/').at(-1) ?? ''] ?? failed(null)) as ApiResult<never>,
    );
  setCountryCodeToGlobal('VN');
  store.dispatch(setIsoCode('VN'));
  saveUserInfoToGlobal({ userId: 'mai' });
  store.dispatch(app.actions.updateUser(mai));
});

const open = (first: keyof typeof screens) => renderScreens(screens, first);

describe('the account tab', () => {
  it('counts new rewards at each visit; a failed answer leaves the former count', async () => {
    store.dispatch(setBageTabAccount(true));
    answers['count-new-gift-v2'] = answered({ totalNewGifts: 3 });
    await open('AccountTab');
    await waitFor(() => expect(screen.getByText('New: 3')).toBeTruthy());
    expect(store.getState().app.isShowBageTabAccount).toBe(false);

    // From here on the same request fails, and going to the settings and back makes the second
    // visit.
    answers['count-new-gift-v2'] = failed(null);
    await fireEvent.press(screen.getByRole('button', { name: 'Settings' }));
    await act(async () => goBack());
    // The second request has to be awaited first, since the old count would be on the screen
    // before it as well.
    await waitFor(() => expect(asked('count-new-gift-v2')).toHaveLength(2));
    expect(screen.getByText('New: 3')).toBeTruthy();
  });

  it('asks nothing for a guest, and shows nothing of a customer', async () => {
    saveUserInfoToGlobal({});
    store.dispatch(app.actions.updateUser(null));
    await open('AccountTab');
    expect(asked('count-new-gift-v2')).toEqual([]);
    expect(screen.queryByText('My rewards')).toBeNull();
    expect(screen.getByText('Settings')).toBeTruthy();
  });

  // The fourth row has no task count, which is taken as 1 and so shows the banner; a count of 0
  // hides it.
  it.each([
    [null, false],
    [{}, false],
    [{ totalTaskDone: 0 }, false],
    [{ numberOfReferred: 2 }, true],
    [{ totalTaskDone: 4 }, true],
  ])('with the report %j of the year shows its banner: %s', async (report, isShown) => {
    store.dispatch(app.actions.setDataYearEndSummary(report));
    await open('AccountTab');
    expect(screen.queryByTestId('yearEndBanner') !== null).toBe(isShown);
  });
});

describe('feedback', () => {
  const write = async (text: string) => {
    await fireEvent.changeText(screen.getByTestId('textInputFeedback'), text);
    await fireEvent(screen.getByTestId('textInputFeedback'), 'submitEditing');
  };

  it('needs a topic and twenty characters; what could not be sent stays', async () => {
    await open('AccountTab');
    await fireEvent.press(screen.getByTestId('btnFeedback'));
    // Long enough, but no topic is chosen yet, so nothing may be sent.
    await write('x'.repeat(20));
    await fireEvent.press(screen.getByTestId('OTHER'));
    await fireEvent.press(screen.getByTestId('APP'));
    // One short of twenty, now with topics. The check for no requests below covers this attempt
    // and the one before.
    await write('x'.repeat(19));
    expect(screen.getByText('1 more character')).toBeTruthy();
    expect(asked('create-feedback')).toEqual([]);

    // There is no answer for create-feedback in the table, so this request is made and fails.
    await write('x'.repeat(20));
    await waitFor(() => expect(asked('create-feedback')).toHaveLength(1));
    expect(asked('create-feedback')[0]?.[1]).toMatchObject({
      services: [
        { name: 'OTHER', text: { en: 'Something else' } },
        { name: 'APP', text: { en: 'The app' } },
      ],
    });
    // Hidden elements are included so that the field is found even if something covers it for
    // accessibility.
    const field = screen.getByTestId('textInputFeedback', { includeHiddenElements: true });
    expect(field.props.value).toHaveLength(20);
    expect(screen.queryByText('Thank you!')).toBeNull();
  });
});

it('tells support who writes, from which app and device', () => {
  expect(describeDevice(mai)).toMatch(
    /^\n {4}-+ INFO -+\n {4}Name: Mai\n {4}Phone: 0912345678\n {4}App Name: Vindaro\n/,
  );
  // Without a user the line for the name stays, with nothing after the colon.
  expect(describeDevice(null)).toContain('Name: \n');
});

describe('the profile', () => {
  it('lists the addresses of this country and deletes one after a yes', async () => {
    answers['delete-location'] = answered({});
    await open('UserProfile');
    expect(screen.getAllByText(/^Place /)).toHaveLength(2);
    // The index counts the places shown, not those stored: 0 is saigon, though bangkok comes first
    // in the user's list.
    await fireEvent.press(screen.getByTestId('btnDeleteLocation_0'));
    // Set before the confirmation, so that a user fetched after the deletion comes without the
    // deleted place.
    answers['get-user'] = answered({ ...mai, locations: [place('hanoi', 'VN')] });
    await fireEvent.press(screen.getByRole('button', { name: 'Delete' }));
    await waitFor(() => expect(screen.getAllByText(/^Place /)).toHaveLength(1));
    expect(screen.getByText('Place hanoi')).toBeTruthy();
    expect(asked('delete-location')[0]?.[1]).toEqual({ locationId: 'saigon' });
  });
});
