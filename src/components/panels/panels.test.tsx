/*
 * Tries dialogs, toasts and the gallery as the customer meets them, drawn by `GlobalHolders` over
 * the real store. The back key, permissions and photo library of the platform are replaced, so
 * each test decides what the phone answers. Panels take time to leave, so tests wait for the
 * backdrop to vanish before they look at what a closing has left behind.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef, type ReactNode } from 'react';
import { AccessibilityInfo, StyleSheet, Text } from 'react-native';
import { Provider } from 'react-redux';
import { tell } from '@/lib/dialogs/dialogs';
import { DropDownHolder, type GalleryFile, galleryModalRef, ToastHelpers } from '@/lib/dialogs/holders';
import { LocalizationContext, translate } from '@/lib/translations';
import { requestPermission } from '@/platform/permissions';
import { compressPhoto, type LibraryItem, readLibrary } from '@/platform/photos';
import { store } from '@/state/store';
import { CModal, type ModalHandle } from './CModal';
import './gallery/GalleryModal';
import { GlobalHolders } from './GlobalHolders';

/**
 * Handlers in the order in which they were registered, the newest last.
 */
const backKey: (() => boolean)[] = [];
/**
 * Asks the newest handler first and stops at the first that returns true. The copy keeps `reverse`
 * from turning the shared list around, and lets a handler remove itself meanwhile.
 */
const pressBack = () => act(async () => void [...backKey].reverse().some((handler) => handler()));
jest.mock('@/platform/backKey', () => ({
  onBackKey: (handler: () => boolean) => {
    backKey.push(handler);
    return () => void backKey.splice(backKey.indexOf(handler), 1);
  },
}));
jest.mock('@/platform/permissions', () => ({
  requestPermission: jest.fn(async () => ['granted']),
  hasSettingsPage: true,
  openSettingsPage: jest.fn(async () => {}),
}));
// With `hasLibrary` true the gallery opens its own panel and not the system's dialog. Videos pass
// through with their uri unchanged.
jest.mock('@/platform/photos', () => ({
  hasLibrary: true,
  onLibraryChange: () => () => {},
  openItem: async (item: unknown) => item,
  readLibrary: jest.fn(),
  compressPhoto: jest.fn(),
  compressVideo: async (uri: string) => uri,
}));

const show = (children?: ReactNode) =>
  render(
    <Provider store={store}>
      <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
        <GlobalHolders>{children}</GlobalHolders>
      </LocalizationContext>
    </Provider>,
  );
/**
 * Hidden elements count too, so null means the backdrop has left the tree and isn't just out of a
 * screen reader's reach.
 */
const backdrop = () => screen.queryByTestId('panelBackdrop', { includeHiddenElements: true });
const expectClosed = () => waitFor(() => expect(backdrop()).toBeNull());

test('the back key closes the panels one by one, the newest first', async () => {
  const modal = createRef<ModalHandle>();
  await show(
    <CModal ref={modal} title="Below">
      <Text>Content</Text>
    </CModal>,
  );
  await act(async () => modal.current?.open());
  await act(async () => void tell('UPDATE_SUCCESS'));
  await pressBack();
  await waitFor(() => expect(screen.queryByText(translate('UPDATE_SUCCESS'))).toBeNull());
  // The first press went to the dialog alone; the modal beneath is still open.
  expect(screen.getByText('Content')).toBeOnTheScreen();
  await pressBack();
  await expectClosed();
});

test('a toast stays two seconds after the last word', async () => {
  jest.useFakeTimers();
  await show();
  const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));
  // The toasts come at 0, 1000 and 2000 ms, and the loop ends at 3000.
  for (const message of ['One', 'Two', 'Three']) {
    await act(async () => ToastHelpers.show({ message }));
    await wait(1000);
  }
  // Now at 3900, 1.9 seconds after "Three". Had the time run on from "One", the toast would be
  // gone since 2000.
  await wait(900);
  expect(screen.getByTestId('toast')).toHaveTextContent('Three');
  await wait(1000);
  expect(screen.queryByTestId('toast')).toBeNull();
  // Later tests wait on real time.
  jest.useRealTimers();
});

test('toasts and banners are read out on iPhones, which have no live regions', async () => {
  // Cleared because the whole list of calls is compared below.
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibility).mockClear();
  await show();
  await act(async () => ToastHelpers.show({ message: 'Copied' }));
  await act(async () => DropDownHolder.getDropDown()?.alertWithType('success', 'Hà is coming', 'At 14:00'));
  // Title and text of a banner are read as one announcement, joined by a full stop.
  expect(announce.mock.calls).toEqual([['Copied'], ['Hà is coming. At 14:00']]);
});

test('a toast leaves the buttons of a dialog free', async () => {
  await show();
  await act(async () => ToastHelpers.show({ message: 'Copied' }));
  // The place is set on the toast's parent. The toast is found even while a dialog hides it from
  // screen readers.
  const place = () =>
    StyleSheet.flatten(screen.getByTestId('toast', { includeHiddenElements: true }).parent?.props.style);
  expect(place()).toHaveProperty('bottom');
  await act(async () => void tell('UPDATE_SUCCESS'));
  expect(place()).toHaveProperty('top');
});

describe('gallery', () => {
  // A duration makes it a video; without one it is a photo.
  const item = (id: string, duration = 0): LibraryItem => ({
    id,
    kind: duration ? 'video' : 'photo',
    uri: `file:///${id}`,
    name: id,
    fileSize: 9,
    width: 4,
    height: 3,
    duration,
  });
  // The two videos lie on either side of the limit: rounded up, 89.6 gives 90 and 90.4 gives 91,
  // so pressing "long" chooses nothing.
  const library = { Photos: [item('a'), item('b'), item('c')], Videos: [item('short', 89.6), item('long', 90.4)] };
  beforeEach(() =>
    jest.mocked(readLibrary).mockImplementation(async (kind) => ({ items: library[kind], hasMore: false })),
  );

  const openGallery = async () => {
    // Returned while still empty, and filled when the gallery settles. Waiting for the promise
    // here would never end, as nothing has been pressed yet.
    const files: GalleryFile[] = [];
    await act(async () => {
      galleryModalRef.current?.open({ maxFiles: 3 }).then((chosen) => files.push(...chosen));
    });
    return files;
  };

  test('hands on what was chosen, photos first; what cannot be read stays on the phone, and the customer hears of it', async () => {
    jest.mocked(compressPhoto).mockImplementation(async (uri) => {
      if (uri.endsWith('b')) throw new Error('unreadable');
      return `${uri}.small`;
    });
    await show();
    const files = await openGallery();
    await fireEvent.press(await screen.findByRole('tab', { name: 'Videos' }));
    await fireEvent.press(await screen.findByRole('checkbox', { name: 'long' }));
    await fireEvent.press(screen.getByRole('checkbox', { name: 'short' }));
    await fireEvent.press(screen.getByRole('tab', { name: 'Photos' }));
    // With "short" chosen already, "b" and "a" fill the three places and "c" is refused. "b" then
    // fails to compress, which makes the one file in the message.
    for (const name of ['b', 'a', 'c']) await fireEvent.press(await screen.findByRole('checkbox', { name }));
    await fireEvent.press(screen.getByText('Send'));
    expect(await screen.findByText(/1 file couldn’t be uploaded/)).toBeOnTheScreen();
    await fireEvent.press(screen.getByText(translate('UNDERSTOOD')));
    await expectClosed();
    // "short" was chosen before "a" but comes after it, as files are sorted by type.
    expect(files.map(({ uri }) => uri)).toEqual(['file:///a.small', 'file:///short']);
    // The loading overlay is lowered even though one file failed.
    expect(store.getState().app.isLoading).toBe(false);
  });

  // Whoever asks waits for the answer: a button stays locked until then.
  const ask = async () => {
    // Hands back the spy without waiting for the answer, so a test can first check the panel and
    // then close it.
    const answered = jest.fn();
    await act(async () => void galleryModalRef.current?.open().then(answered));
    return answered;
  };

  test('answers with nothing when it is closed without a choice', async () => {
    await show();
    const answered = await ask();
    await screen.findByRole('tab', { name: 'Videos' });
    await pressBack();
    await expectClosed();
    // The answer comes from `reset`, once the panel has gone.
    expect(answered).toHaveBeenCalledWith([]);
  });

  test('stays closed, says why and answers with nothing when the photos may not be seen', async () => {
    // For one request; the tests after it are granted access again.
    jest.mocked(requestPermission).mockResolvedValueOnce(['denied']);
    await show();
    const answered = await ask();
    expect(await screen.findByText(translate('PERMISSION.OPEN_SETTING_LIBRARY_DES'))).toBeOnTheScreen();
    // No tabs: the question about the settings came instead of the gallery.
    expect(screen.queryByRole('tab')).toBeNull();
    await fireEvent.press(screen.getByRole('button', { name: 'Not now' }));
    await waitFor(() => expect(answered).toHaveBeenCalledWith([]));
  });
});
