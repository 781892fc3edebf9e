/*
 * Runs two chat actions against the app's store, with canned answers in place of the backend. Each
 * case starts an action without awaiting it, answers the dialog if one is due, and then awaits the
 * end. What counts is which requests were sent and with what content.
 */
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import { ChatActionKey } from '@/lib/constants/chat.ts';
import { getDialogs } from '@/lib/dialogs/dialogs';
import { answerDialog, leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { sleep } from '@/lib/tools/textHelpers';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { putServices } from '@/state/booking/testing';
import { store } from '@/state/store';
import { act, type Place } from './actions';
import { chat } from './slice';

// Only `fetchAPI` is replaced; `answered` and `failed` stay real, since the canned answers are
// built with them.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const task = {
  _id: 't1',
  isoCode: 'VN',
  status: 'POSTED',
  date: '2030-03-04T07:00:00Z',
  duration: 3,
  service: { _id: 's1', name: 'CLEANING' },
  costDetail: { finalCost: 240_000 },
  payment: { method: 'CREDIT' },
};
const dateOptions = [{ _id: 'o1', date: '2030-03-05T07:00:00Z' }];
const place = {
  conversation: { _id: 'c1', taskerInfo: { _id: 'ha', name: 'Hà' } },
  message: { _id: 'm1', taskRequestData: { taskInfo: { taskId: 't1', dateOptions } } },
} as unknown as Place;

/**
 * Answers go by the last segment of the path; one that isn't listed fails with the code `NO`, so
 * an unplanned request doesn't pass for a success. The reset also clears the calls of the case
 * before.
 */
const answer = (answers: Record<string, ApiResult>) =>
  jest
    .mocked(fetchAPI)
    .mockReset()
    .mockImplementation(
      async (path = '') => (answers[path.split('/').at(-1) ?? ''] ?? failed({ code: 'NO' })) as never,
    );
/**
 * Compares the end of the path, so `accept-new-date-option` also finds
 * `asker-accept-new-date-option`.
 */
const callsOf = (name: string) => jest.mocked(fetchAPI).mock.calls.filter(([path]) => path?.endsWith(name));

beforeEach(async () => {
  setCountryCodeToGlobal('VN');
  await leaveDialogs();
  const order = { describeJob: () => ({}), price: 'home-cleaning', booking: null };
  await putServices({ CLEANING: { order, change: { path: 'update-home-cleaning' } } });
});

// The task costs 240,000 now. The same price is accepted without a dialog, while 312,000 asks
// first and sends nothing until the reply.
it.each<[what: string, cost: number, answer: string | null, isAccepted: boolean]>([
  ['as dear', 240_000, null, true],
  ['dearer, and read', 312_000, 'Change', true],
  ['dearer, and not wanted', 312_000, 'Back', false],
])('another day that a favourite proposes is accepted once its price is known: %s', async (_, cost, reply, is) => {
  answer({
    'get-task-detail': answered(task),
    'home-cleaning': answered({ finalCost: cost }),
    'asker-accept-new-date-option': answered(null),
  });
  const accepted = () => callsOf('accept-new-date-option');

  const end = store.dispatch(act(ChatActionKey.ACCEPT_REQUEST_CHANGE_DATE_OPTION, place));
  // Gives the action time to learn the price and open its dialog; awaiting `end` here would hang
  // where a reply is needed.
  await sleep(20);
  if (reply) {
    expect([readDialog()[0], accepted().length]).toEqual(['Change this booking?', 0]);
    await answerDialog(reply);
  }
  await end;
  expect(accepted()).toHaveLength(is ? 1 : 0);
});

it('asks others for the time that the tapped message is about, whatever else was asked for since', async () => {
  // The task carries the later request, for the 9th, while the tapped message asks for the 8th.
  // Both the date in the dialog and the id that is sent must come from the tapped one.
  const requested = (day: number) => ({ date: { old: task.date, new: `2030-03-0${day}T07:00:00Z` } });
  answer({
    'get-task-detail': answered({ ...task, changeRequest: { ...requested(9), messageId: 'second' } }),
    'update-home-cleaning': answered(null),
  });
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
  const messages = [8, 9].map((day) => ({ _id: day === 8 ? 'first' : 'second', requestData: requested(day) }));
  store.dispatch(chat.actions.setChats({ c1: { conversation: { _id: 'c1', messages } } } as never));
  const end = store.dispatch(act('UPDATE_TASK_AND_REMOVE_TASKER', { ...place, about: 'first' }));
  await sleep(20);
  expect(getDialogs().at(-1)).toMatchObject({ content: { props: { date: requested(8).date.new } } });
  await answerDialog('Change');
  await end;
  expect(callsOf('update-home-cleaning')[0]?.[1]).toEqual({ taskId: 't1', messageId: 'first' });
});
