import './texts';
import { screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { ChatMessage } from '@/lib/records/chat.ts';
import type { KnownConversation } from './conversation';
import { Talk } from './Talk';

async function open(said: readonly Partial<ChatMessage>[]) {
  setCountryCodeToGlobal('VN');
  const messages = said.map((one, index) => ({ _id: `${index}`, from: 'TASKER', createdAt: '2027-01-04', ...one }));
  const conversation = {
    _id: 'chat',
    taskerInfo: { _id: 'ha', name: 'Hà', avatar: '' },
    members: [],
    messages: messages.toReversed(),
    task: { _id: 'task', date: '2027-01-04T02:00:00Z', service: {} },
  } as unknown as KnownConversation;
  await renderScreens({ Chat: () => <Talk conversation={conversation} /> });
}

it.each<[string, ChatMessage['type'], ChatMessage['requestData'], boolean]>([
  ['what is done', 'UPDATE_DETAIL', { updateDetailHTML: '<p>The fridge, too</p>' }, true],
  ['what it costs then', 'UPDATE_DETAIL', { extraMoney: 50_000, costDetail: { new: { finalCost: 250_000 } } }, true],
  ['only what comes on top', 'UPDATE_DETAIL', { updateDetailHTML: '<p> </p>', extraMoney: 50_000 }, false],
  ['more hours', 'INCREASE_DURATION', { duration: { old: 2, new: 3 } }, true],
  ['no hours', 'INCREASE_DURATION', {}, false],
])('a change can be agreed to where what it is or costs is said: %s', async (_, type, requestData, isClear) => {
  await open([{ type, requestData: { ...requestData, status: 'WAITING' } }]);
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
  expect(screen.getAllByText('We couldn’t load this')).toHaveLength(1);
  expect(screen.queryByTestId('message_5')).toBeNull();
  fail.mockRestore();
});
