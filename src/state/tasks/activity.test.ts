/*
 * Checks what a customer sees of upcoming and past tasks when socket messages, slow answers,
 * failures and a change of user cross each other. Each test signs in on a store of its own, queues
 * answers on the mocked task API, dispatches, and reads the outcome through selectors. Where order
 * matters, an answer is held back and released by hand, so that it lands after something newer has
 * happened.
 */
import { getHistoryTask, getTaskUpComming } from '@/api/tasks';
import { type ApiResult, failed } from '@/lib/backend/http';
import { saveUserInfoToGlobal } from '@/lib/globals';
import type { User } from '@/lib/records/account.ts';
import type { Task } from '@/lib/records/task.ts';
import { app } from '@/state/app/app';
import { AUTH_LOGOUT, AUTH_SIGN_IN } from '@/state/app/authSlice';
import { createStore } from '@/state/store';
import {
  ActivitySelector,
  getDataUpcoming,
  getListTaskHistory,
  receiveTaskMessage,
  resetTaskHistory,
} from './activity';

jest.mock('@/api/tasks');

const tasks = (...ids: string[]) => ids.map((_id) => ({ _id, status: 'POSTED' }) as Task);
const answer = <Data>(data: Data): ApiResult<Data> => ({ status: 'success', isSuccess: true, data });

/** A call whose answer comes when the test says so. */
function onItsWay<Data>() {
  let arrive = (_result: ApiResult<Data>) => {};
  // The executor runs at once, so `arrive` is already the real resolver when it is returned below.
  const result = new Promise<ApiResult<Data>>((resolve) => {
    arrive = resolve;
  });
  return { result, arrive };
}

function signedIn(userId = 'mai') {
  const store = createStore();
  // The globals follow the shared `store` alone, not one from `createStore`, so the user is set
  // here by hand. `updateUser` is needed too: `receiveTaskMessage` compares `messageTo` with
  // `app.user._id` and drops everything while that is undefined.
  const enter = (id: string) => {
    saveUserInfoToGlobal({ userId: id });
    store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: id } });
    store.dispatch(app.actions.updateUser({ _id: id } as User));
  };
  enter(userId);
  const upcoming = () => ActivitySelector.upcoming(store.getState());
  const history = () => ActivitySelector.history(store.getState());
  return { ...store, enter, upcoming, history };
}

const upcomingCall = jest.mocked(getTaskUpComming);
const historyCall = jest.mocked(getHistoryTask);
// Resetting also drops unused once-answers, which would otherwise be handed to the next test.
beforeEach(() => {
  upcomingCall.mockReset();
  historyCall.mockReset();
});

describe('a word about a task', () => {
  const confirmed = { status: 'CONFIRMED', acceptedTasker: [{ name: 'Hà' }] };
  it.each([
    ['changes it in its place', { value: 'b', data: confirmed }, ['a POSTED', 'b CONFIRMED'], 0],
    ['takes it away when it is over', { value: 'a', data: { status: 'DONE' } }, ['b POSTED'], 0],
    ['takes it away when nothing is left of it', { value: 'a' }, ['b POSTED'], 0],
    ['loads the list when it is not in there', { value: 'c', data: confirmed }, ['a POSTED', 'b POSTED'], 1],
    ['passes by when it is for others', { value: 'a', messageTo: ['huy'] }, ['a POSTED', 'b POSTED'], 0],
    ['passes by when it is none', 'nonsense', ['a POSTED', 'b POSTED'], 0],
  ])('%s', async (_what, message, shown, loads) => {
    const { dispatch, upcoming } = signedIn();
    // A lasting answer, so that a reload set off by the message gets a list as well.
    upcomingCall.mockResolvedValue(answer(tasks('a', 'b')));
    await dispatch(getDataUpcoming());
    // Forgets the first load but keeps the answer, so the count below is of loads that the message
    // caused.
    upcomingCall.mockClear();
    // The row is spread last, so its own `messageTo` wins: the one for 'huy' does not reach 'mai'.
    dispatch(receiveTaskMessage(typeof message === 'string' ? message : { messageTo: ['mai'], ...message }));
    expect(upcoming().data.map(({ _id, status }) => `${_id} ${status}`)).toEqual(shown);
    expect(upcomingCall).toHaveBeenCalledTimes(loads);
  });

  it('outlives a list that was written before it', async () => {
    const { dispatch, upcoming } = signedIn();
    upcomingCall.mockResolvedValueOnce(answer(tasks('a')));
    await dispatch(getDataUpcoming());
    const old = onItsWay<Task[]>();
    upcomingCall.mockReturnValueOnce(old.result);
    const loading = dispatch(getDataUpcoming());
    // Once-answers are given out in order: the held one belongs to the load already begun, the
    // empty list to the next.
    upcomingCall.mockResolvedValueOnce(answer([]));
    dispatch(receiveTaskMessage({ messageTo: ['mai'], value: 'a', data: { status: 'DONE' } }));
    // This answer still holds 'a' as POSTED; storing it as it is would bring the finished task
    // back.
    old.arrive(answer(tasks('a')));
    await loading;
    expect(upcoming()).toMatchObject({ data: [], isLoading: false });
  });
});

it('never shows a list to somebody else, however late it comes', async () => {
  const { dispatch, enter, upcoming } = signedIn();
  upcomingCall.mockResolvedValueOnce(answer(tasks('a')));
  await dispatch(getDataUpcoming());
  const late = onItsWay<Task[]>();
  upcomingCall.mockReturnValueOnce(late.result);
  const loading = dispatch(getDataUpcoming());
  saveUserInfoToGlobal({ userId: null });
  dispatch({ type: AUTH_LOGOUT });
  expect(upcoming().data).toEqual([]);
  // Somebody is signed in again before the answer lands, so checking merely for a signed-in user
  // would let the first customer's tasks through.
  enter('huy');
  late.arrive(answer(tasks('a', 'b')));
  await loading;
  // The late answer must not count as the new customer's first load either.
  expect(upcoming()).toMatchObject({ data: [], isFirstGetData: false });
});

describe('the history', () => {
  const page = (first: number, count = 10) =>
    tasks(...Array.from({ length: count }, (_task, index) => `${first + index}`));

  it('asks for each page once, again after a failure, and shows a task once that has moved on to the next page', async () => {
    const { dispatch, history } = signedIn();
    dispatch(resetTaskHistory());
    historyCall.mockResolvedValueOnce(answer(page(0)));
    // Two requests at the same moment must share one call for page 1.
    await Promise.all([dispatch(getListTaskHistory()), dispatch(getListTaskHistory())]);
    historyCall.mockResolvedValueOnce(failed(null));
    await dispatch(getListTaskHistory());
    expect(history()).toMatchObject({ hasFailed: true, isGetAllData: false });
    expect(history().listTaskHistory).toHaveLength(10);
    // Holds '9' to '12'. '9' is already there from the first page, so 13 tasks remain, and four
    // being fewer than ten marks the end.
    historyCall.mockResolvedValueOnce(answer(page(9, 4)));
    await dispatch(getListTaskHistory());
    await dispatch(getListTaskHistory());
    // Page 2 comes twice because its first try failed; the last dispatch adds no call, as the
    // history is complete.
    expect(historyCall.mock.calls.map(([number]) => number)).toEqual([1, 2, 2]);
    expect(history().listTaskHistory.map(({ _id }) => Number(_id))).toEqual([...Array(13).keys()]);
    expect(history()).toMatchObject({ hasFailed: false, isGetAllData: true });
  });

  it('begins anew at the next visit, whatever comes from the last one', async () => {
    const { dispatch, history } = signedIn();
    dispatch(resetTaskHistory());
    const late = onItsWay<Task[]>();
    historyCall.mockReturnValueOnce(late.result);
    const former = dispatch(getListTaskHistory());
    dispatch(resetTaskHistory());
    historyCall.mockResolvedValueOnce(answer(page(0, 2)));
    // The former load is still open here and must not keep the new visit from loading.
    const visit = dispatch(getListTaskHistory());
    late.arrive(answer(page(50)));
    await Promise.all([former, visit]);
    expect(history().listTaskHistory.map(({ _id }) => _id)).toEqual(['0', '1']);
  });
});
