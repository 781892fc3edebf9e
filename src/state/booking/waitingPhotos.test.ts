/*
 * Drives storePhotos on a real store with a mocked uploadFile: once with an upload that yields no
 * address, once with a booking that ends before its upload does.
 */
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { uploadFile } from '@/lib/photos/uploads';
import { createStore } from '@/state/store';
import { endDraft } from './draft';
import { storePhotos, type WaitingPhoto, waitingPhotos } from './waitingPhotos';

jest.mock('@/lib/photos/uploads', () => ({ uploadFile: jest.fn() }));

const photo = (name: string): WaitingPhoto => {
  return { uri: `file:///${name}`, name, type: 'image/jpeg', of: 'room', hasFailed: false };
};

it('keeps a photo that can’t be stored, and hands over the others', async () => {
  const store = createStore();
  jest.mocked(uploadFile).mockImplementation(async ({ name }) => (name === 'lost' ? undefined : `https://${name}`));
  const stored: string[] = [];
  const end = store.dispatch(storePhotos([photo('lost'), photo('one')], (address) => stored.push(address)));
  // Gives both uploads time to settle and the dialog time to open. storePhotos awaits tell, so the
  // dialog has to be left before its promise is awaited.
  await new Promise((done) => setTimeout(done, 20));
  expect(readDialog().join()).toContain('1 file');
  await leaveDialogs();
  await end;
  const { all } = waitingPhotos.read(store.getState());
  expect([stored, all.map(({ name, hasFailed }) => [name, hasFailed])]).toEqual([['https://one'], [['lost', true]]]);
});

it('says nothing of a photo whose booking is over', async () => {
  const store = createStore();
  let fail = (_: undefined) => {};
  jest.mocked(uploadFile).mockReturnValue(new Promise((resolve) => (fail = resolve)));
  const end = store.dispatch(storePhotos([photo('late')], () => {}));
  // By the time the upload fails, the list has lost the photo. The thunk then answers true, so
  // nothing is counted as missing and no dialog opens.
  store.dispatch(endDraft());
  fail(undefined);
  await end;
  expect([readDialog(), waitingPhotos.read(store.getState()).all]).toEqual([[], []]);
});
