import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef, type ReactNode } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import {
  Alert,
  AlertHolder,
  AlertV2,
  type CAlertConfig,
  type GalleryFile,
  galleryModalRef,
  ToastHelpers,
} from '@/lib/dialogs/holders';
import { LocalizationContext, translate } from '@/lib/translations';
import { requestPermission } from '@/platform/permissions';
import { compressPhoto, type LibraryItem, readLibrary } from '@/platform/photos';
import { store } from '@/state/store';
import { CModal, type ModalHandle } from './CModal';
import './gallery/GalleryModal';
import { GlobalHolders } from './GlobalHolders';

const backKey: (() => boolean)[] = [];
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
const open = (config: CAlertConfig, isInKeys = false) => act(async () => AlertHolder.alert?.open(config, isInKeys));
const backdrop = () => screen.queryByTestId('panelBackdrop', { includeHiddenElements: true });
const expectClosed = () => waitFor(() => expect(backdrop()).toBeNull());

test('before the root is there, opening does nothing', () => {
  AlertHolder.alert?.open({ title: 'A' });
  Alert.alert.open({ message: 'A' });
  ToastHelpers.show({ message: 'A' });
  expect(AlertHolder.getAlert()).toBeNull();
});

test('the alert that was opened last is read, and only its end is told', async () => {
  const ends: string[] = [];
  await show();
  await open({ title: 'First', onClose: () => ends.push('first') });
  await open({
    title: 'Second',
    actions: [{ text: 'OK', onPress: () => ends.push('pressed') }],
    onClose: () => ends.push('second'),
  });
  expect(screen.queryByText('First')).toBeNull();
  await fireEvent.press(screen.getByText('OK'));
  expect(ends).toEqual(['pressed', 'second']);
  await expectClosed();
});

test('an action may open the next alert', async () => {
  await show();
  await open({
    title: 'Delete?',
    actions: [{ text: 'Yes', onPress: () => AlertHolder.alert?.open({ title: 'Deleted' }) }],
  });
  await fireEvent.press(screen.getByText('Yes'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(screen.getByText('Deleted')).toBeOnTheScreen();
});

test('keys are translated, texts of the server stay', async () => {
  await show();
  const message = ['ERROR_TRY_AGAIN', { text: 'CLOSE', notUsedI18n: true }];
  await open({ title: 'DIALOG_TITLE_ERROR', message, actions: [{ text: 'CLOSE' }] }, true);
  expect(screen.getByTestId('lbMessageAlert0')).toHaveTextContent(translate('ERROR_TRY_AGAIN'));
  expect(screen.getByTestId('lbMessageAlert1')).toHaveTextContent('CLOSE');
  expect(screen.getByTestId('btnActionAlert0')).toHaveTextContent('Close');
});

describe.each(['tap outside', 'back key'])('%s', (way) => {
  const leave = () => (way === 'back key' ? pressBack() : fireEvent.press(backdrop()!));

  test.each<[string, (onClose: () => void, isLocked: boolean) => void]>([
    [
      'CAlert',
      (onClose, isLocked) => AlertHolder.alert?.open({ title: 'A', onClose, isDisabledBackdropPress: isLocked }),
    ],
    ['Alert', (onClose, isLocked) => Alert.alert.open({ message: 'A', onClose, isDisabledBackdropPress: isLocked })],
    [
      'AlertV2',
      (onClose, isLocked) => AlertV2.alert.open({ message: 'A', onClose, isDisabledBackdropPress: isLocked }),
    ],
  ])('closes %s once, unless it is locked', async (_name, openIt) => {
    const onClose = jest.fn();
    const navigateBack = jest.fn(() => true);
    backKey.unshift(navigateBack);
    await show();
    await act(async () => openIt(onClose, true));
    await leave();
    expect(onClose).not.toHaveBeenCalled();
    await act(async () => openIt(onClose, false));
    await leave();
    await expectClosed();
    expect(onClose).toHaveBeenCalledTimes(1);
    expect(navigateBack).not.toHaveBeenCalled();
    backKey.splice(backKey.indexOf(navigateBack), 1);
  });
});

test('the back key closes the panels one by one, the newest first', async () => {
  const modal = createRef<ModalHandle>();
  await show(
    <CModal ref={modal} title="Below">
      <Text>Content</Text>
    </CModal>,
  );
  await act(async () => modal.current?.open());
  await open({ title: 'Above' });
  await pressBack();
  await waitFor(() => expect(screen.queryByText('Above')).toBeNull());
  expect(screen.getByText('Content')).toBeOnTheScreen();
  await pressBack();
  await expectClosed();
});

test('a sheet that opens the next one from its button tells its own end first', async () => {
  const ends: string[] = [];
  await show();
  const next = () => Alert.alert.open({ message: 'Next', onClose: () => ends.push('next') });
  await act(async () =>
    Alert.alert.open({
      message: 'First',
      onClose: () => ends.push('first'),
      actions: [{ text: 'Go on', onPress: next }],
    }),
  );
  await fireEvent.press(screen.getByText('Go on'));
  expect(screen.getByText('Next')).toBeOnTheScreen();
  expect(ends).toEqual(['first']);
});

test('a toast stays two seconds after the last word', async () => {
  jest.useFakeTimers();
  await show();
  const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));
  for (const message of ['One', 'Two', 'Three']) {
    await act(async () => ToastHelpers.show({ message }));
    await wait(1000);
  }
  await wait(900);
  expect(screen.getByTestId('toast')).toHaveTextContent('Three');
  await wait(1000);
  expect(screen.queryByTestId('toast')).toBeNull();
  jest.useRealTimers();
});

describe('gallery', () => {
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
  const library = { Photos: [item('a'), item('b'), item('c')], Videos: [item('short', 89.6), item('long', 90.4)] };
  beforeEach(() =>
    jest.mocked(readLibrary).mockImplementation(async (kind) => ({ items: library[kind], hasMore: false })),
  );

  const openGallery = async () => {
    const files: GalleryFile[] = [];
    await act(async () => {
      galleryModalRef.current?.open({ maxFiles: 3 }).then((chosen) => files.push(...chosen));
    });
    return files;
  };

  test('hands on what was chosen, photos first; what cannot be made smaller goes as it is', async () => {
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
    for (const name of ['b', 'a', 'c']) await fireEvent.press(await screen.findByRole('checkbox', { name }));
    await fireEvent.press(screen.getByText('Send'));
    await expectClosed();
    expect(files.map(({ uri }) => uri)).toEqual(['file:///b', 'file:///a.small', 'file:///short']);
    expect(store.getState().app.isLoading).toBe(false);
  });

  test('stays closed and says why when the photos may not be seen', async () => {
    jest.mocked(requestPermission).mockResolvedValueOnce(['denied']);
    await show();
    await openGallery();
    expect(await screen.findByText(translate('PERMISSION.OPEN_SETTING_LIBRARY_DES'))).toBeOnTheScreen();
    expect(screen.queryByRole('tab')).toBeNull();
  });
});
