/*
 * Renders the task page with the real store, translations and navigation, and checks what a
 * customer reads for tasks in different states. The backend is replaced: answer() sets what
 * fetchAPI resolves to, and the socket is a stub whose handlers a test can call itself. A test
 * sets the answer before open(), because loading starts with the first render. The store and the
 * globals are shared by the whole file, so open() sets up the customer anew on each call.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { type ApiResult, failed, fetchAPI } from '@/lib/backend/http';
import { openBackendSocket } from '@/lib/backend/socket';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen, registerScreens, screensRef } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { Task, Tasker } from '@/lib/records/task.ts';
import { LocalizationContext, translate } from '@/lib/translations';
import { app } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { store } from '@/state/store';
import { refreshTasks } from '@/state/tasks/activity';
import TaskDetail from './TaskDetail';

// The real module is spread in first because the tests build their answers with its failed();
// fetchAPI alone is swapped. Jest lifts this call above the imports, so the page gets the mock as
// well.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
// The stub returns an object with close(), so that the page can let go of its socket when it is
// unmounted.
jest.mock('@/lib/backend/socket', () => ({ openBackendSocket: jest.fn(() => ({ close: jest.fn() })) }));

const text = { en: 'Home cleaning', vi: '', th: '', id: '', ko: '' };
const task: Task = {
  _id: 't1',
  service: { _id: 's1', name: 'CLEANING', text },
  status: 'POSTED',
  date: '2027-03-04T07:00:00.000Z',
  duration: 3,
  address: '27 Trần Quang Diệu',
  costDetail: { finalCost: 240_000 },
};
/**
 * The name doubles as the id, so the order of a list can be checked by reading names.
 */
const tasker = (name: string, isLeader?: boolean): Tasker => ({
  _id: name,
  taskerId: name,
  name,
  avatar: '',
  isLeader,
});

/**
 * Whatever is asked for, the same result comes back until answer() is called again. The cast lets
 * one result stand in for the type each call expects.
 */
const answer = (result: ApiResult<Task | null>) =>
  jest.mocked(fetchAPI).mockImplementation(async () => result as never);
const Stack = createNativeStackNavigator();

/**
 * Counts the calls of open(): the first customer is 'lan 1', the next 'lan 2'.
 */
let visits = 0;

/**
 * Without dataTask the page starts with nothing but the id, as when it is opened from a bare link.
 */
async function open(dataTask?: Task) {
  // What one customer has loaded, the next one has not.
  saveUserInfoToGlobal({ userId: `lan ${(visits += 1)}` });
  setCountryCodeToGlobal('VN');
  // The store keeps the plain id 'lan', which is the one that messageTo names in the socket test.
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'lan' } });
  store.dispatch(app.actions.updateUser({ _id: 'lan' } as User));
  await render(
    <Provider store={store}>
      <LocalizationContext value={{ t: translate, locale: 'en', setLocale: async () => {} }}>
        <NavigationContainer ref={screensRef}>
          <Stack.Navigator>
            <Stack.Screen name="TaskDetail" component={TaskDetail} initialParams={{ taskId: 't1', dataTask }} />
            <Stack.Screen name="OutstandingPayment">{() => null}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </LocalizationContext>
    </Provider>,
  );
}

it('keeps what is known when it cannot be brought up to date, and follows what the backend tells', async () => {
  answer(failed(null));
  await open(task);
  expect(screen.getByText('27 Trần Quang Diệu')).toBeTruthy();
  await screen.findByText('This may be out of date.');

  // Set before the message is sent, so that a load it sets off already finds the finished task.
  answer({ isSuccess: true, data: { ...task, status: 'DONE' } } as ApiResult<Task>);
  const message = { messageTo: ['lan'], value: 't1', data: { status: 'DONE' as const } };
  // The handlers are the second argument of openBackendSocket. Reading them from the last call
  // lets the test play the part of the backend.
  const { onMessage } = jest.mocked(openBackendSocket).mock.lastCall![1];
  await act(async () => onMessage(message));
  await screen.findByText('Done');
  expect(screen.queryByText('This may be out of date.')).toBeNull();
  // Neither the new data nor the renders it caused may open a second socket. This test comes first
  // in the file, so the count holds just its own calls.
  expect(openBackendSocket).toHaveBeenCalledTimes(1);
});

// No task is handed over here, so there is nothing to fall back on. useTask turns this code into
// isMissing, as it does an answer whose data is null.
it('says that a task is gone, not that the connection is', async () => {
  answer(failed({ code: 'TASK_NOT_FOUND', message: '' }));
  await open();
  await screen.findByText('Not found');
});

it('folds away what was booked while only a favourite tasker is asked', async () => {
  const asked = { ...task, forceTasker: tasker('Hà') };
  answer({ isSuccess: true, data: asked } as ApiResult<Task>);
  await open(asked);
  expect(screen.getByText('Waiting for Hà to accept')).toBeTruthy();
  expect(screen.queryByTestId('valueTaskDate')).toBeNull();
  await fireEvent.press(screen.getByRole('button', { name: 'When and what' }));
  expect(screen.getByTestId('valueTaskDate')).toBeTruthy();
});

// Each addon shows up in its own place: 24,000 as the fee for the apartment, and 30,000 next to
// the pet it belongs to. Choosing the tasker oneself is named without an amount, as no addon is
// given for it.
it('names what the price was raised by', async () => {
  const addons: Task['addons'] = [
    { name: 'APARTMENT', cost: 24_000 },
    { name: 'PET', cost: 30_000 },
  ];
  const dearer: Task = { ...task, addons, pet: [{ name: 'DOG' }], autoChooseTasker: false };
  answer({ isSuccess: true, data: dearer } as ApiResult<Task>);
  await open(dearer);
  expect(screen.getByTestId('apartmentFee')).toHaveTextContent('+24,000 ₫');
  expect(screen.getByTestId('valuePets')).toHaveTextContent('Dog +30,000 ₫');
  expect(screen.getByTestId('choosesTasker')).toHaveTextContent('Pick your own tasker');
});

it('lists those who accepted in threes, the leader of a team last', async () => {
  const acceptedTasker = [tasker('Lead', true), tasker('An', false), tasker('Bình', false), tasker('Chi', false)];
  const waiting: Task = { ...task, status: 'WAITING_ASKER_CONFIRMATION', acceptedTasker };
  answer({ isSuccess: true, data: waiting } as ApiResult<Task>);
  await open(waiting);
  // Cuts off 'tasker-', which is seven characters: 'tasker-An' becomes 'An'. The hyphen in the
  // pattern keeps 'tasker_0' out of the matches.
  const names = screen.getAllByTestId(/^tasker-/).map(({ props }) => String(props.testID).slice(7));
  expect(names).toEqual(['An', 'Bình', 'Chi', 'Lead']);
  // Four people in threes make a group of three and a group of one. Positions count from 0 in
  // each, so 'tasker_0' is there twice.
  expect(screen.getAllByTestId('tasker_0')).toHaveLength(2);
});

it('says why it can’t be changed any more, also where the page was open for hours', async () => {
  const hour = 3_600_000;
  // Three hours ahead can still be changed; with the clock moved on by two, one hour is left and
  // it can't. The limit that is tested lies between the two.
  const soon: Task = { ...task, status: 'CONFIRMED', date: new Date(Date.now() + 3 * hour).toISOString() };
  answer({ isSuccess: true, data: soon } as ApiResult<Task>);
  await open(soon);
  expect(screen.getByText(/^You can still change/)).toBeTruthy();
  // Worked out before the clock is replaced: a mock that called Date.now() itself would call
  // itself without end.
  const later = Date.now() + 2 * hour;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => later);
  // The page gets no new data that differs, so the changed text has to come from reading the clock
  // again.
  await act(async () => refreshTasks());
  await screen.findByText(/^It starts too soon/);
  // With the real clock back the start is about three hours away again, so the invoice has to be
  // the reason by itself.
  clock.mockRestore();

  const requestVatInfo = { companyName: 'Zu', companyAddress: '1 Main St', companyEmail: 'tax@zu.vn', taxCode: '1' };
  answer({ isSuccess: true, data: { ...soon, requestVatInfo } } as ApiResult<Task>);
  await act(async () => refreshTasks());
  await screen.findByText(/^You asked for a VAT invoice/);
});

// The labels stand in the order of the page: how the booked price was paid, then how the added
// part is. An addition to a job paid from credit goes the same way; in the second row it falls to
// cash.
it.each([
  ['CREDIT', ['zuPay', 'zuPay']],
  ['MOMO', ['MoMo', 'Cash']],
] as const)('says how what a change has added to a job paid by %s is paid', async (method, ways) => {
  const payment = { method, status: 'paid' } as const;
  // The change raised the cost from 240 to 320, so 80 is still to be paid although the payment
  // itself has the status 'paid'.
  const raised: Task = { ...task, isPrepayTask: true, payment, costDetail: { finalCost: 240, newFinalCost: 320 } };
  answer({ isSuccess: true, data: raised } as ApiResult<Task>);
  await open(raised);
  expect(screen.getAllByTestId('paymentMethod').map(({ children }) => children.join(''))).toEqual(ways);
});

// The failed payment is the same in each row. It sets the label while the task is POSTED, but
// gives way once the task is canceled or expired.
it.each([
  ['POSTED', 'Payment failed'],
  ['CANCELED', 'Canceled'],
  ['EXPIRED', 'Expired'],
] as const)('shows the status of an unpaid task that is %s as "%s"', async (status, label) => {
  const unpaid: Task = { ...task, status, isPrepayTask: true, payment: { method: 'MOMO', status: 'ERROR' } };
  answer({ isSuccess: true, data: unpaid } as ApiResult<Task>);
  await open(unpaid);
  expect(screen.getByTestId('taskStatus')).toHaveTextContent(label);
});

it('tells that the work has begun, and asks for the amount due of work that was not paid', async () => {
  // The status is still CONFIRMED; that the start lies an hour back is what makes it 'In
  // progress'.
  const begun: Task = { ...task, status: 'CONFIRMED', date: new Date(Date.now() - 3_600_000).toISOString() };
  answer({ isSuccess: true, data: begun } as ApiResult<Task>);
  await open(begun);
  expect(screen.getByText('In progress')).toBeTruthy();
  expect(screen.queryByTestId('payOutstandingPayment')).toBeNull();

  const owed: Task = { ...begun, status: 'DONE', outStandingPayment: true };
  answer({ isSuccess: true, data: owed } as ApiResult<Task>);
  await open(owed);
  // Without a line too: that page says so.
  answer(failed({ code: 'NETWORK_REQUEST_FAILED' }));
  // The loader has the shape of a dynamic import: a promise of a module with a default export.
  registerScreens({ OutstandingPayment: async () => ({ default: () => null }) });
  await fireEvent.press(screen.getByTestId('payOutstandingPayment'));
  expect(currentScreen()?.name).toBe('OutstandingPayment');
});
