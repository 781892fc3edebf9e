/*
 * Opens the things that appear over a screen, such as dialogs, sheets, toasts, a banner and a
 * loading cover, each from its own button. Some are reached through refs to elements drawn here,
 * others through shared helpers and holders that can be called from anywhere. The buttons
 * therefore stand inside the store provider and GlobalHolders, which have to be mounted before a
 * press can show anything.
 */
import { type ReactNode, useRef, useState } from 'react';
import { TextInput } from 'react-native';
import { Provider } from 'react-redux';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { AnimBottomView } from '@/components/panels/AnimBottomView';
import { CModal, type ModalHandle } from '@/components/panels/CModal';
import { GlobalHolders } from '@/components/panels/GlobalHolders';
import { LottieLoading } from '@/components/panels/LottieLoading';
import { UploadImageModal } from '@/components/panels/UploadImageModal';
import { useAppLoading } from '@/components/panels/useAppLoading';
import { CText } from '@/components/text/CText';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { DropDownHolder, galleryModalRef, ModalHelpers, ToastHelpers } from '@/lib/dialogs/holders';
import { store } from '@/state/store';
import { type GallerySection, Phone } from '../section';

/**
 * The provider is outermost so that the holders and the buttons can both read the store.
 * GlobalHolders lies inside the Phone, so what it draws belongs to the phone and not to the whole
 * gallery page.
 */
const App = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <Phone>
      <GlobalHolders>
        <BlockView flex gap={8} padding={16} inset="top">
          {children}
        </BlockView>
      </GlobalHolders>
    </Phone>
  </Provider>
);

/**
 * Some handlers are async although the type says they return nothing. The void drops their
 * promise, so the button does not receive it.
 */
const Open = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <PrimaryButton type="outline" title={title} onPress={() => void onPress()} style={{ paddingVertical: 4 }} />
);

const LOCKED = { isLocked: true, title: 'CANCEL_TASK.ANOTHER_TASKER' } as const;

function Panels() {
  const modal = useRef<ModalHandle>(null);
  const upload = useRef<ModalHandle>(null);
  const { showAppLoading, hideAppLoading } = useAppLoading();
  // Shared by the upload panel and the gallery. Each result replaces the count instead of adding
  // to it: three photos followed by one leaves 1. A gallery that returns nothing sets it to 0.
  const [photos, setPhotos] = useState(0);
  const [note, setNote] = useState('27 Trần Quang Diệu');
  const [isBarVisible, setBarVisible] = useState(false);

  const load = async () => {
    // Waiting here starts the two seconds only after the loading cover has been shown. Hiding
    // follows from a timer, as the cover may keep further presses from reaching the buttons.
    await showAppLoading();
    setTimeout(hideAppLoading, 2000);
  };
  // The modals and the bottom bar are drawn all the time and merely opened, as their refs would be
  // null otherwise. The bar is the one steered by a prop, so its button flips a flag instead of
  // calling a handle. In the drawn question, the function gets choose and passes it the answer,
  // here en.
  return (
    <>
      <Open title="tell" onPress={() => tell('ERROR.NETWORK_REQUEST_FAILED')} />
      <Open
        title="tell, with title and picture"
        onPress={() =>
          tell(['WARNING_CHANGE_COUNTRY_2', 'WARNING_CHANGE_COUNTRY_3'], {
            title: 'CHANGE_COUNTRY',
            picture: 'imgChangeCountry',
          })
        }
      />
      <Open title="ask" onPress={() => ask('Q_DELETE_LOCATION', { back: 'BTN_BACK', remove: 'REMOVE_CARD' })} />
      <Open
        title="ask, with long answers"
        onPress={() => ask('CANCEL_TASK.RESEND_TASK', { cancel: 'FAS_CANCEL_TASK', find: 'CANCEL_TASK.FIND' }, LOCKED)}
      />
      <Open
        title="ask, drawn"
        onPress={() =>
          ask<string>('LANGUAGE', (choose) => <PrimaryButton title="English" onPress={() => choose('en')} />)
        }
      />
      <Open title="CModal" onPress={() => modal.current?.open()} />
      <Open title="Sign-in panel" onPress={() => ModalHelpers.showLogin()} />
      <Open title={`Photos (${photos})`} onPress={() => upload.current?.open()} />
      <Open
        title="Gallery"
        onPress={async () => setPhotos((await galleryModalRef.current?.open({ maxFiles: 4 }))?.length ?? 0)}
      />
      <BlockView row gap={8}>
        <Open title="Toast" onPress={() => ToastHelpers.show({ message: 'Saved', isManualClose: true })} />
        <Open title="Success" onPress={() => ToastHelpers.showSuccess({ message: 'Address saved', position: 'top' })} />
        <Open title="Warning" onPress={() => ToastHelpers.showWarning({ message: 'Up to 10 photos' })} />
      </BlockView>
      <BlockView row gap={8}>
        <Open title="Error" onPress={() => ToastHelpers.showError({ message: 'Not sent' })} />
        <Open
          title="Banner"
          onPress={() =>
            DropDownHolder.dropDown?.alertWithType('success', 'Booking', 'A tasker accepted your booking.')
          }
        />
        <Open title="Loading" onPress={load} />
        <Open title="Bar" onPress={() => setBarVisible(!isBarVisible)} />
      </BlockView>

      <CModal ref={modal} avoidKeyboard title="Choose an address" actions={[{ text: 'Add an address' }]}>
        <TextInput aria-label="Address" value={note} onChangeText={setNote} />
      </CModal>
      <UploadImageModal ref={upload} maxFiles={3} onUploadImageSuccess={({ length }) => setPhotos(length)} />
      <AnimBottomView isVisible={isBarVisible}>
        <CText bold>2 chosen</CText>
      </AnimBottomView>
    </>
  );
}

/**
 * The loading animation covers its parent, so it gets a box 140 high to stay within. The panels
 * need the full App around them.
 */
export const sections: GallerySection[] = [
  {
    title: 'LottieLoading',
    states: {
      'over its parent': (
        <BlockView height={140}>
          <LottieLoading />
        </BlockView>
      ),
    },
  },
  {
    title: 'What opens over a screen',
    states: {
      'press to open': (
        <App>
          <Panels />
        </App>
      ),
    },
  },
];
