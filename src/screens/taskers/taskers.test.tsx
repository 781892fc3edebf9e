/*
 * Drives the favourite, blocked and voting screens through rendered presses, with the backend
 * replaced by a table of answers. Before each test the table is refilled; a test then overwrites
 * entries, opens a screen as a new customer, presses buttons by test id and reads back the request
 * bodies. Entries are looked up at the time of the call, so changing one midway affects later
 * requests only.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import type { Tasker } from '@/lib/records/task.ts';
import { sleep } from '@/lib/tools/textHelpers';
import { app } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { putServices } from '@/state/booking/testing';
import { store } from '@/state/store';
import BlackListTasker from './BlackListTasker';
import FavoriteListTasker from './FavoriteListTasker';
import VoteFavTasker from './VoteFavTasker';

// Just fetchAPI is replaced; answered and failed stay real, since the table is built with them.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const tasker = (name: string, more: Partial<Tasker> = {}): Tasker => ({
  _id: name,
  taskerId: name,
  name,
  avatar: '',
  avgRating: 4.2,
  taskDone: 50,
  ...more,
});

let answers: Record<string, ApiResult>;
/**
 * Collects the bodies sent to one endpoint, in call order. The slash makes the whole last segment
 * count, so a name that is merely the tail of a longer one does not match.
 */
const bodies = (end: string) =>
  jest.mocked(fetchAPI).mock.calls.flatMap(([path, body]) => (path?.endsWith(`/${end}`) ? [body] : []));

let customers = 0;
/**
 * Each call signs in under a new id, first "customer 1", then "customer 2", so tests do not share
 * a customer. Id, country and user are in place before rendering, because the screens may ask for
 * data as soon as they mount. PostTaskStep1 is an empty screen that gives the booking somewhere to
 * go.
 */
async function open(first: string, user: Partial<User> = {}) {
  const userId = `customer ${(customers += 1)}`;
  saveUserInfoToGlobal({ userId });
  setCountryCodeToGlobal('VN');
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId } });
  store.dispatch(app.actions.updateUser({ _id: userId, status: 'ACTIVE', ...user } as User));
  const screens = { FavoriteListTasker, BlackListTasker, VoteFavTasker, PostTaskStep1: () => null };
  await renderScreens(screens, first);
  await act(() => sleep(0));
}
const press = async (testID: string) => {
  // What lies behind a dialog can be pressed once that has left.
  await fireEvent.press(await screen.findByTestId(testID));
  await act(() => sleep(0));
};

beforeEach(() => {
  // Keyed by the last segment of the request path.
  answers = {
    'get-favourite-taskers': answered([tasker('Lan', { lastPostedTask: '2027-01-03T02:00:00Z' }), tasker('Minh')]),
    'get-suggest-favourite-taskers': answered([tasker('An'), tasker('Tú')]),
    'get-black-list-tasker': answered([]),
    'get-suggest-black-list': answered([]),
  };
  // The reset also drops the calls recorded by earlier tests, which bodies would otherwise count.
  // A path without an entry gets the failure NO.
  jest
    .mocked(fetchAPI)
    .mockReset()
    .mockImplementation(
      async (path = '') => (answers[path.split('/').at(-1) ?? ''] ?? failed({ code: 'NO' })) as ApiResult<never>,
    );
});

it('adds those that are ticked, and keeps whoever could not be removed', async () => {
  await open('FavoriteListTasker');
  expect(screen.getByText('Last booking: 3 Jan 2027')).toBeTruthy();

  // Somebody else may have worked meanwhile.
  answers['get-suggest-favourite-taskers'] = answered([tasker('An'), tasker('Tú'), tasker('Hà')]);
  answers['add-favourite-taskers'] = answered(null);
  await press('btnAddFavTasker');
  // The first name is ticked and then unticked, so just the one between is sent. That one is
  // missing from the first suggestions, which shows that they are fetched anew.
  for (const name of ['An', 'Hà', 'An']) await press(`checkBox${name}`);
  await press('btnAddTasker');
  expect(bodies('add-favourite-taskers')).toEqual([{ taskerIds: ['Hà'] }]);

  // The table has no entry for the removal, so it fails with NO: the row has to stay and a message
  // has to appear.
  await press('btnRemoveMinh');
  await press('btnActionAlert1');
  expect(bodies('remove-favourite-tasker')).toEqual([{ taskerId: 'Minh' }]);
  expect(screen.getByTestId('btnRemoveMinh', { includeHiddenElements: true })).toBeTruthy();
  expect(screen.getByTestId('lbMessageAlert')).toBeTruthy();
});

it('books a favourite for what the app can book and the tasker does', async () => {
  // The app can book cleaning and ironing, the tasker does laundry and ironing: ironing is what
  // remains, and it is booked without being picked.
  await putServices({ CLEANING: {}, IRONING: {} });
  const service = (name: string) => ({ _id: name, name, text: { en: name }, icon: '' });
  const services = ['CLEANING', 'IRONING', 'LAUNDRY'].map(service);
  answers['get-tasker-services'] = answered({ serviceIds: ['LAUNDRY', 'IRONING'] });
  await open('FavoriteListTasker');
  await act(() => store.dispatch(app.actions.setSetting({ services } as unknown as Settings)));
  await press('btnBookTasker_0');
  expect(screen.queryByTestId('taskerServiceLAUNDRY')).toBeNull();
  await press('btnBookBowAlert');
  expect(currentScreen()).toMatchObject({
    name: 'PostTaskStep1',
    params: { serviceId: 'IRONING', choices: { forceTasker: { _id: 'Lan' } } },
  });
});

// Without suggestions, a customer with no finished task is sent to book one, and a customer with
// three gets no button. A suggestion brings the add button even at zero finished tasks.
it.each([
  [{ taskDone: 0 }, [], 'blackListBookTask'],
  [{ taskDone: 3 }, [], null],
  [{ taskDone: 0 }, [tasker('An')], 'btnAddBlackList'],
])('of the customer %j with the suggestions %j asks for %s', async (user, people, button) => {
  answers['get-suggest-black-list'] = answered(people);
  await open('BlackListTasker', user);
  // Looking for both buttons also proves that the other one is absent.
  const shown = ['blackListBookTask', 'btnAddBlackList'].filter((testID) => screen.queryByTestId(testID));
  expect(shown).toEqual(button ? [button] : []);
});

it('shows five stars for blocked newcomers, and none for taskers without an average', async () => {
  // In order: 50 tasks done shows the average of 4.2, 20 done shows 5.0, and an average of 0 shows
  // no number, which leaves two texts for three taskers.
  const blocked = [tasker('An'), tasker('Lan', { taskDone: 20 }), tasker('Minh', { avgRating: 0 })];
  answers['get-black-list-tasker'] = answered(blocked);
  await open('BlackListTasker');
  expect(screen.getAllByText(/^\d\.\d$/).map(({ children }) => children.join(''))).toEqual(['4.2', '5.0']);
});

it('counts a vote once it is confirmed', async () => {
  answers['get-taskers-for-vote'] = answered({ listFavTasker: [tasker('Lan'), tasker('Minh')] });
  answers['vote-tasker'] = answered({ reward: { en: '20 zuPoint' } });
  await open('VoteFavTasker');
  await press('tasker_Minh');
  // The first button of the dialog declines, so no vote may have been sent; the second one below
  // confirms.
  await press('btnActionAlert0');
  expect(bodies('vote-tasker')).toEqual([]);
  await screen.findByTestId('tasker_Lan');
  await press('tasker_Lan');
  await press('btnActionAlert1');
  expect(bodies('vote-tasker')).toEqual([{ taskerId: 'Lan' }]);
  expect(screen.getByText('20 zuPoint')).toBeTruthy();
  // Hidden elements are included because the reward message may still cover the list.
  expect(screen.getByTestId('taskerVoted_Lan', { includeHiddenElements: true })).toBeTruthy();
});
