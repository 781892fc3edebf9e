import './texts';
import { screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { ChatMessage } from '@/lib/records/chat.ts';
import type { KnownConversation } from './conversation';
import { Talk } from './Talk';

it('shows every message that says enough, and a line in place of one that doesn’t', async () => {
  setCountryCodeToGlobal('VN');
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
  ];
  const messages = said.map((one, index) => ({ _id: `${index}`, from: 'TASKER', createdAt: '2027-01-04', ...one }));
  const conversation = {
    _id: 'chat',
    taskerInfo: { _id: 'ha', name: 'Hà', avatar: '' },
    members: [],
    messages: messages.toReversed(),
    task: { _id: 'task', date: '2027-01-04T02:00:00Z', service: {} },
  } as unknown as KnownConversation;
  const fail = jest.spyOn(console, 'error').mockImplementation(() => {});
  await renderScreens({ Chat: () => <Talk conversation={conversation} /> });
  for (const words of [
    'I can’t come on Monday',
    /50,000 ₫ more in cash/,
    'Add 1 hour?',
    'Ba Đình',
    'See you on Tuesday',
  ]) {
    await screen.findByText(words);
  }
  expect(screen.getAllByText('We couldn’t load this')).toHaveLength(1);
  expect(screen.queryByTestId('message_5')).toBeNull();
  fail.mockRestore();
});
