/*
 * Checks how raw messages of the inbox become notifications, and how a notification's type gives
 * its title. One full message is sent as a record and as JSON text, beside entries that must be
 * dropped. The language is set first, because the button's text is chosen by it.
 */
import { setLocaleGlobal } from './globals';
import { getAllInboxCleverTap, getTitleNotificationByType } from './inbox';

// The tests run as an iPhone.
const message = {
  _id: 'm1',
  isRead: false,
  date: 1749106800,
  msg: {
    content: [
      {
        media: { url: 'https://x.io/a.png' },
        title: { text: 'Hello' },
        message: { text: 'There' },
        action: {
          hasLinks: false,
          hasUrl: true,
          links: [{ text: 'Go', url: { ios: { replacements: 'https://x.io' } }, kv: { taskId: 't1', note: '' } }],
        },
      },
    ],
    custom_kv: [
      { key: 'taskId', value: { text: 't2' } },
      { key: 'actionText', value: { text: '{"vi":"Xem","en":"See"}' } },
    ],
  },
};

// The last three entries yield no _id on iOS, where only `_id` is read, so they are left out.
it('reads a message as a record or as text; the sender’s own values win, empty ones go', () => {
  setLocaleGlobal('vi');
  const [fromRecord, fromText, ...others] = getAllInboxCleverTap([
    message,
    JSON.stringify(message),
    { id: 'x' },
    'no',
    null,
  ]);
  // Here isRead and note are missing because falsy values are filtered out. The custom taskId t2
  // replaces t1 of the link, and actionText replaces "Go" and sets hasAction although hasLinks is
  // false.
  expect(fromRecord).toEqual({
    _id: 'm1',
    createdAt: '2025-06-05T07:00:00.000Z',
    image: 'https://x.io/a.png',
    title: 'Hello',
    message: 'There',
    url: 'https://x.io',
    giftFrom: 'CleverTap',
    brandInfo: {},
    hasUrl: true,
    taskId: 't2',
    action: 'Xem',
    hasAction: true,
  });
  expect(fromText).toEqual(fromRecord);
  expect(others).toEqual([]);
});

// The time is in seconds: 1749106800 times 1000 gives the milliseconds of the expected date.
it('takes the other time of a message without a date', () => {
  const [notification] = getAllInboxCleverTap([{ _id: 'm', wzrkParams: { wzrk_ttl: 1749106800 } }]);
  expect(notification?.createdAt).toBe('2025-06-05T07:00:00.000Z');
});

it('titles notifications by their type', () => {
  expect([14, '14', 2, undefined].map((type) => getTitleNotificationByType(type))).toEqual([
    'NOTIFICATION_MESSAGE_TASK_DATE_CHANGE',
    'NOTIFICATION_MESSAGE_TASK_DATE_CHANGE',
    'MESSAGE_FROM_VINDARO',
    'MESSAGE_FROM_VINDARO',
  ]);
});
