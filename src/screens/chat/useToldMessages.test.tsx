/*
 * Takes one conversation through three renders and expects the rejected request to be announced a
 * single time, although a system message about it arrives right after.
 */
import { renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import type { KnownConversation } from './conversation';
import { useToldMessages } from './useToldMessages';

it('says once how the tasker has answered the request for another time', async () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockImplementation(() => {});
  // Newer messages go in front, because the hook takes the first entry for the newest.
  const withAnswer = (status: string, ...newer: object[]) =>
    ({
      _id: 'chat',
      messages: [...newer, { _id: 'request', from: 'ASKER', type: 'UPDATE_DATE_TIME', requestData: { status } }],
      task: { _id: 'task', acceptedTasker: [{ taskerId: 'ha', name: 'Hà' }] },
    }) as unknown as KnownConversation;
  const { rerender } = await renderHook((conversation: KnownConversation) => useToldMessages(conversation, []), {
    initialProps: withAnswer('WAITING'),
  });
  // A request that still waits is no answer, and what is there at the first render is not read
  // out.
  expect(say).not.toHaveBeenCalled();
  await rerender(withAnswer('REJECTED'));
  const title = { en: 'Hà can’t come then' };
  await rerender(withAnswer('REJECTED', { _id: 'notice', from: 'SYSTEM', messageBySystem: { key: '', title } }));
  // The pattern wants the tasker's name and no asterisk, as the bold marks are taken out before
  // the words are spoken.
  expect(say.mock.calls).toEqual([[expect.stringMatching(/^[^*]*Hà[^*]*$/), { queue: true }]]);
});
