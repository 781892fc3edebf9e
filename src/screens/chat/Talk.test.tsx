/*
 * Renders `Talk` inside a chat screen with made-up messages and checks what the customer can read
 * and press. The cases go through `open`, which fills in the parts of a message and a conversation
 * that they leave out. They cover requests to change a task, messages that say too little, words
 * beside other content, returned calls and stated prices.
 */
import './texts';
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { ChatMessage } from '@/lib/records/chat.ts';
import type { Task } from '@/lib/records/task.ts';
import { VoiceCallHelpers } from '@/state/app/voiceCalls';
import type { KnownConversation } from './conversation';
import { Talk } from './Talk';

const LAN = { _id: 'lan', name: 'Lan', avatar: '' };

/**
 * Messages get their index as id, so the sixth one is looked up as `message_5`. The conversation
 * holds them in reverse, the last one said at the front.
 */
async function open(said: readonly Partial<ChatMessage>[], task: Partial<Task> = {}) {
  setCountryCodeToGlobal('VN');
  const messages = said.map((one, index) => ({ _id: `${index}`, from: 'TASKER', createdAt: '2027-01-04', ...one }));
  const conversation = {
    _id: 'chat',
    taskerInfo: { _id: 'ha', name: 'Hà', avatar: '' },
    members: [{ _id: 'customer', name: 'Minh', avatar: '' }, LAN],
    messages: messages.toReversed(),
    task: { _id: 'task', date: '2027-01-04T02:00:00Z', service: {}, ...task },
  } as unknown as KnownConversation;
  await renderScreens({ Chat: () => <Talk conversation={conversation} /> });
}

// The last column tells whether the request can be agreed to. An extra 50,000 beside a description
// of blank markup isn't enough, while a new total of 250,000 is.
it.each<[string, ChatMessage['type'], ChatMessage['requestData'], boolean]>([
  ['what is done', 'UPDATE_DETAIL', { updateDetailHTML: '<p>The fridge, too</p>' }, true],
  ['what it costs then', 'UPDATE_DETAIL', { extraMoney: 50_000, costDetail: { new: { finalCost: 250_000 } } }, true],
  ['only what comes on top', 'UPDATE_DETAIL', { updateDetailHTML: '<p> </p>', extraMoney: 50_000 }, false],
  ['more hours', 'INCREASE_DURATION', { duration: { old: 2, new: 3 } }, true],
  ['no hours', 'INCREASE_DURATION', {}, false],
])('a change can be agreed to where what it is or costs is said: %s', async (_, type, requestData, isClear) => {
  await open([{ type, requestData: { ...requestData, status: 'WAITING' } }]);
  // Rejecting is possible in each case; approving and contacting exclude each other.
  await screen.findByRole('button', { name: 'Reject' });
  expect(screen.queryByRole('button', { name: 'Approve' }) !== null).toBe(isClear);
  expect(screen.queryByRole('button', { name: 'Contact us' }) !== null).toBe(!isClear);
});

it('shows every message that says enough, and a line in place of one that doesn’t', async () => {
  const vnd = { code: 'VND', sign: '₫' };
  const said: Partial<ChatMessage>[] = [
    { message: 'I can’t come on Monday' },
    { type: 'UPDATE_DATE_TIME', requestData: { costDetail: { new: { currency: vnd } }, extraMoney: 50_000 } },
    { type: 'INCREASE_DURATION', requestData: { duration: { new: 1 }, costDetail: { new: { finalCost: 80_000 } } } },
    { messageBySystem: { key: 'BOOK_WITH_FAV', title: {}, text: {} } as never, taskRequestData: {} as never },
    {
      messageBySystem: { key: 'BOOK_WITH_FAV', title: {}, text: {} } as never,
      taskRequestData: { taskInfo: { district: 'Ba Đình' } } as never,
    },
    { preparedMessage: 'PREPARED_MESSAGE_OF_TOMORROW' },
    { message: 'See you on Tuesday' },
    { message: 'I’m at the door', preparedMessage: 'constructor' },
  ];
  // React logs an error that a boundary has caught, so the console is silenced for this case and
  // given back at its end.
  const fail = jest.spyOn(console, 'error').mockImplementation(() => {});
  await open(said);
  for (const words of [
    'I can’t come on Monday',
    /50,000 ₫ more in cash/,
    'Add 1 hour?',
    'Ba Đình',
    'See you on Tuesday',
    'I’m at the door',
  ]) {
    await screen.findByText(words);
  }
  // Six of the eight messages are found by their words above and `message_5` has no row at all,
  // which leaves the booking request with empty task data for the one fallback line.
  expect(screen.getAllByText('We couldn’t load this')).toHaveLength(1);
  expect(screen.queryByTestId('message_5')).toBeNull();
  fail.mockRestore();
});

it('shows the words of a tasker beside a photo, a place or a request', async () => {
  await open([
    { message: 'This stain stays', image: 'https://example.com/stain.jpg' },
    { message: 'I’m here', location: { latitude: 10.7, longitude: 106.7 } },
    { message: 'It is a lot', type: 'INCREASE_DURATION', requestData: { duration: { old: 2, new: 3 } } },
  ]);
  // The third message has to show both its own words and the question of its request: from 2 hours
  // to 3 reads as `Add 1 hour?`.
  for (const words of ['This stain stays', 'I’m here', 'It is a lot', 'Add 1 hour?']) await screen.findByText(words);
  for (const testID of ['messageImage', 'messageLocation']) expect(screen.getByTestId(testID)).toBeOnTheScreen();
});

it.each([
  ['the member who called', 'lan', 'Lan'],
  ['the tasker of the chat where the caller is unknown', undefined, 'Hà'],
])('a missed call is returned to %s', async (_, userId, name) => {
  // A stub takes the place of the call, so the press starts no real one and its arguments can be
  // compared.
  const call = jest.spyOn(VoiceCallHelpers, 'call').mockImplementation(() => undefined as never);
  await open([{ userId, callData: { status: 'MISSED', duration: 0 } }]);
  await fireEvent.press(await screen.findByTestId('btnCallBack'));
  expect(call).toHaveBeenCalledWith({ aliasTo: expect.objectContaining({ name }), chatId: 'chat' });
});

// The list of prices by person is empty in both cases. The home service then shows what comes on
// top and the total, the nail job with one tasker the total alone.
it.each<[string, Partial<Task>, string[]]>([
  ['of a home', { service: { name: 'AIR_CONDITIONER_SERVICE' } as never }, ['+ 50,000 ₫', '250,000 ₫']],
  [
    'by one beautician',
    { service: { name: 'NAIL' } as never, detailNail: { numberOfTaskers: 1 } as never },
    ['250,000 ₫'],
  ],
])('a change states its price where no prices by person come: %s', async (_, task, prices) => {
  const requestData = { extraMoney: 50_000, extraMoneyV2: [], costDetail: { new: { finalCost: 250_000 } } };
  await open([{ type: 'UPDATE_DETAIL', requestData: { ...requestData, status: 'WAITING' } }], task);
  await screen.findByRole('button', { name: 'Approve' });
  // What comes on top is gathered before the total, as in the table. The length is checked too,
  // since the loop alone would pass over a price that is missing.
  const shown = [...screen.queryAllByTestId('extraMoneyTxt'), ...screen.queryAllByTestId('totalAmountTxt')];
  expect(shown).toHaveLength(prices.length);
  shown.forEach((price, index) => expect(price).toHaveTextContent(prices[index] ?? ''));
});
