/*
 * Runs the dialogs through the real holders and store, from the call that opens one to the value
 * its promise gives. Only the back key is replaced, by a list of handlers that the tests can call.
 * Each test opens a dialog with follow, which returns a mock in place of the pending promise, then
 * presses something and checks with expectEnd what the mock received. Dialogs left open would
 * disturb the next check, so the tests bring each one to its end or expect exactly what remains.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ask, closeDialogs, tell } from '@/lib/dialogs/dialogs';
import type { TextKey } from '@/lib/translations';
import { LocalizationContext, translate } from '@/lib/translations';
import { store } from '@/state/store';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { GlobalHolders } from './GlobalHolders';

/**
 * Handlers in the order they were registered, so the last one belongs to what opened last.
 */
const backKey: (() => boolean)[] = [];
jest.mock('@/platform/backKey', () => ({
  onBackKey: (handler: () => boolean) => {
    backKey.push(handler);
    // Removes this very handler, not simply the last, since dialogs needn't close in the order
    // they opened.
    return () => void backKey.splice(backKey.indexOf(handler), 1);
  },
}));

beforeEach(() =>
  render(
    <Provider store={store}>
      <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
        <GlobalHolders />
      </LocalizationContext>
    </Provider>,
  ),
);

/** Opens a dialog and follows what becomes of it. */
const follow = async (open: () => Promise<unknown>) => {
  // Stays uncalled while the dialog is open, which is how a test sees that nothing was answered
  // yet.
  const ended = jest.fn();
  // The promise is deliberately not awaited: it settles only after an answer, and the act would
  // never end.
  await act(async () => void open().then(ended));
  return ended;
};
/**
 * Asks for the value and for a screen without buttons, so it fits only when no other dialog
 * remains open. Waiting gives a closing panel time to go.
 */
const expectEnd = (ended: jest.Mock, answer?: unknown) =>
  waitFor(() => {
    expect(ended).toHaveBeenCalledWith(answer);
    expect(screen.queryAllByRole('button').length).toBe(0);
  });
/**
 * Several dialogs may be mounted, and the last backdrop is that of the top one. Hidden elements
 * count because a backdrop may be kept from screen readers.
 */
const backdrop = () => screen.getAllByTestId('panelBackdrop', { includeHiddenElements: true }).at(-1)!;
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

const WAYS = {
  'a tap outside': () => fireEvent.press(backdrop()),
  'the back key and Escape': () => act(async () => void backKey.at(-1)?.()),
};
/**
 * Resolves to the key of the answer and not to its text: the button labelled Back gives keep.
 */
const question = (isLocked: boolean) =>
  ask('Q_DELETE_LOCATION', { keep: 'BTN_BACK', remove: { text: 'REMOVE_CARD', testID: 'btnRemove' } }, { isLocked });

test('says a text with its values, and goes on when it is read', async () => {
  const ended = await follow(() => tell('LIMIT_DURATION', { values: { t: 4 }, title: 'CHANGE_COUNTRY' }));
  expect(screen.getByTestId('lbMessageAlert')).toHaveTextContent(translate('LIMIT_DURATION', { t: 4 }));
  expect(screen.getByRole('heading')).toHaveTextContent('Change the country?');
  expect(ended).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByTestId('btnActionAlert0'));
  await expectEnd(ended);
});

test('one that cannot be drawn is over, and takes nothing with it', async () => {
  // React reports an error thrown while drawing on the console, which would clutter the output of
  // a test that expects it.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const Broken = () => {
    throw new Error('Without what it shows');
  };
  const ended = await follow(() => ask('Q_DELETE_LOCATION', () => <Broken />));
  // The broken dialog resolves to undefined, as one left without an answer does, so its caller
  // isn't kept waiting.
  await expectEnd(ended);
  // A second dialog shows that the holder itself survived the error.
  await follow(() => tell('UPDATE_SUCCESS'));
  expect(screen.getByTestId('lbMessageAlert')).toHaveTextContent(translate('UPDATE_SUCCESS'));
});

test('says what comes from the server in the language of the customer', async () => {
  await follow(() => tell({ en: 'Sold out', vi: 'Hết chỗ' }));
  expect(screen.getByTestId('lbMessageAlert')).toHaveTextContent('Sold out');
});

test('a question resolves to its answer', async () => {
  const ended = await follow(() => question(true));
  await fireEvent.press(screen.getByTestId('btnRemove'));
  await expectEnd(ended, 'remove');
});

test.each(Object.entries(WAYS))('%s close a question without an answer, and no locked one', async (_way, leave) => {
  const locked = await follow(() => question(true));
  await leave();
  // Proves that the lock held: had the dialog closed, there would be no Back to press and the
  // answer would not be keep.
  await press('Back');
  await expectEnd(locked, 'keep');
  const open = await follow(() => question(false));
  await leave();
  await expectEnd(open, undefined);
});

test('answers may be drawn', async () => {
  const ended = await follow(() =>
    ask<number>('LANGUAGE', (choose) => <PrimaryButton title="Seven" onPress={() => choose(7)} />),
  );
  await press('Seven');
  await expectEnd(ended, 7);
});

test('the newest is read first, the one below it comes back, and an answer may open the next', async () => {
  const first = await follow(() => question(false));
  // The second promise covers both texts, because the inner tell is returned from then. It ends
  // only after Got it has been pressed twice.
  const second = await follow(() => tell('LIMIT_DURATION', { values: { t: 4 } }).then(() => tell('UPDATE_SUCCESS')));
  await press('Got it');
  await screen.findByText(translate('UPDATE_SUCCESS'));
  await press('Got it');
  await waitFor(() => expect(second).toHaveBeenCalled());
  // The question below was covered twice and must still be waiting for its own answer.
  expect(first).not.toHaveBeenCalled();
  await press('Back');
  await expectEnd(first, 'keep');
});

test('what several calls say at once is read once', async () => {
  // Both calls are followed separately: one press has to settle two promises, though the text is
  // shown once.
  const ends = await Promise.all([1, 2].map(() => follow(() => tell('ERROR_TRY_AGAIN'))));
  await press('Got it');
  for (const ended of ends) await expectEnd(ended);
});

test('all close when what they speak of is over', async () => {
  const ended = await follow(() => question(true));
  await act(async () => {
    // Opened in the same act as the closing, so that a dialog just added is covered too. Its
    // promise isn't followed; the check for remaining buttons speaks for it.
    void tell('UPDATE_SUCCESS');
    closeDialogs();
  });
  // Even a locked question ends here, without an answer.
  await expectEnd(ended, undefined);
});

// What the type check must refuse; never called.
export async function refused(anyText: TextKey) {
  // @ts-expect-error no such text
  await tell('LIMIT_DURATIONS');
  // @ts-expect-error a text without its value
  await tell('LIMIT_DURATION');
  // @ts-expect-error the value of another text
  await tell('LIMIT_DURATION', { values: { hours: 4 } });
  // @ts-expect-error it may need values
  await tell(anyText);
  // @ts-expect-error no such answer
  return (await ask('Q_DELETE_LOCATION', { keep: 'BTN_BACK' })) === 'remove';
}
