/*
 * Checks which letters get a button, how long stored letters are kept, and how they are mixed with
 * notifications. The first two tests go through the real store, so settings, screens and messages
 * are put in place before each is asked.
 */
import { type OutsideData, registerScreens } from '@/lib/navigation';
import type { InboxNotification } from '@/lib/records/shell.ts';
import { engagement } from '@/platform/analytics';
import { app } from '@/state/app/app';
import { AUTH_LOGOUT, AUTH_SIGN_IN } from '@/state/app/authSlice';
import { store } from '@/state/store';
import { fetchLetters, joinInbox, type Letter, letterBox, wayOfLetter } from './letters';

/**
 * Has a label and an action by default, so a row names only what matters to it.
 */
const letter = (more: Partial<Letter>): Letter => ({ _id: 'letter', action: 'See', hasAction: true, ...more });

it.each<[string, Partial<Letter>, boolean]>([
  ['a page of the web', { hasUrl: true, url: 'https://vindaro.example' }, true],
  ['an address that runs something', { hasUrl: true, hasAction: false, url: 'javascript:alert(1)' }, false],
  ['a screen that takes messages', { screenName: 'TaskDetail', taskId: 't1' }, true],
  ['one that lacks what it needs', { screenName: 'TaskDetail' }, false],
  ['one that only the app itself opens', { screenName: 'PaymentWebView' }, false],
  ['a label alone', { hasAction: false, screenName: 'TaskDetail', taskId: 't1' }, false],
  ['no label', { action: undefined, screenName: 'TaskDetail', taskId: 't1' }, false],
  ['a service, whatever screen is named', { serviceId: 'cleaning', screenName: 'PaymentWebView' }, true],
])('offers a way for %s only where there is one', (_case, more, isOffered) => {
  store.dispatch(app.actions.setSetting({ services: [{ _id: 'cleaning', name: 'CLEANING' }] } as never));
  const load = async () => ({ default: () => null });
  // One screen accepts data from outside and needs a task id for it; the other is a bare loader,
  // which a letter must not open.
  registerScreens({
    TaskDetail: { load, outside: ({ taskId }: OutsideData) => taskId && { taskId } },
    PaymentWebView: load,
  } as never);
  expect(wayOfLetter(letter(more)) !== undefined).toBe(isOffered);
});

it('has them for two months, also where the service has forgotten them', async () => {
  // The service counts in seconds, hence the division and the 86,400 for a day.
  const ago = (days: number) => Math.floor(Date.now() / 1000) - days * 86_400;
  const send = async (...sent: [id: string, daysAgo: number, text: string][]) => {
    const messages = sent.map(([_id, days, text]) => ({
      _id,
      date: ago(days),
      msg: { content: [{ title: { text } }] },
    }));
    // Stands for the service's whole answer, so what is left out of the next one counts as
    // forgotten there.
    jest.spyOn(engagement, 'getAllInboxMessages').mockResolvedValue(messages);
    await fetchLetters();
    return letterBox.read(store.getState()).letters.map(({ title }) => title);
  };
  // The age is checked only for letters already stored, so 'old' comes in here at 70 days and
  // falls out with the next fetch.
  await send(['old', 70, 'Old'], ['spring', 50, 'Spring'], ['sale', 1, 'Sale']);
  // 'spring' is no longer sent but stays at 50 days, while 'sale' keeps its place and gets its new
  // title.
  expect(await send(['sale', 1, 'Sale, today only'])).toEqual(['Spring', 'Sale, today only']);
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'lan' } });
  // The box is emptied on the way in and out, or 'Spring' would still be there.
  store.dispatch({ type: AUTH_LOGOUT });
  expect(await send()).toEqual([]);
});

it('lets older letters wait for the notifications of their time', () => {
  const notification = (_id: string, createdAt: string) => ({ _id, createdAt, type: 1 }) as InboxNotification;
  const notifications = [notification('n2', '2027-01-05T00:00:00Z'), notification('n1', '2027-01-03T00:00:00Z')];
  // Gives l2 the 4th and l1 the 1st of January.
  const letters = ['2027-01-04T00:00:00Z', '2027-01-01T00:00:00Z'].map((date, index) =>
    letter({ _id: `l${2 - index}`, createdAt: date }),
  );
  const ids = (isAll: boolean) => joinInbox(notifications, letters, isAll).map(({ _id }) => _id);
  // The oldest loaded notification is from the 3rd, so l1 of the 1st waits until all are loaded.
  expect([ids(false), ids(true)]).toEqual([
    ['n2', 'l2', 'n1'],
    ['n2', 'l2', 'n1', 'l1'],
  ]);
});
