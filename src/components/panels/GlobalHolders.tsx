/*
 * Mounts the app's screens and the things that open over them, and connects the shared refs
 * through which other code reaches them. Later siblings are drawn over earlier ones, so their
 * order in `GlobalHolders` matters. The gallery stands apart: its ref is filled before its code is
 * loaded, and the first `open` fetches it.
 */
import { type ComponentType, type ReactNode, type Ref as ReactRef, type RefObject, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tell } from '@/lib/dialogs/dialogs';
import {
  cToastRef,
  DropDownHolder,
  type GalleryHandle,
  galleryModalRef,
  modalLoginGlobalRef,
  type Ref,
} from '@/lib/dialogs/holders';
import { Banner } from './Banner';
import { CToast } from './CToast';
import { Dialogs } from './Dialogs';
import { AppLoading } from './LottieLoading';
import { LayerHost } from './layers';
import { ModalLoginGlobal } from './ModalLogin';

/**
 * Changes only the type; the ref object stays the same.
 */
const asRef = <Handle,>(ref: Ref<Handle>) => ref as RefObject<Handle | null>;

interface LoadedGallery {
  Modal: ComponentType<{ ref?: ReactRef<GalleryHandle> }>;
  onReady: (gallery: GalleryHandle) => void;
}

/** The gallery loads when it is first opened. */
function GalleryHolder() {
  const [loaded, show] = useState<LoadedGallery | null>(null);
  useEffect(() => {
    // Shared by the calls of `open`, so that two at once load the gallery once.
    let gallery: Promise<GalleryHandle> | undefined;
    const load = async (): Promise<GalleryHandle> => {
      const { GalleryModal } = await import('./gallery/GalleryModal');
      // Resolves only when the modal is mounted and its ref delivers the handle.
      return new Promise((onReady) => show({ Modal: GalleryModal, onReady }));
    };
    galleryModalRef.current = {
      open: async (options) => {
        gallery ??= load();
        const ready = await gallery.catch(() => null);
        if (ready) return ready.open(options);
        // A failed load is forgotten, so the next `open` tries again; this one tells of it and
        // returns an empty list.
        gallery = undefined;
        await tell('ERROR.NETWORK_REQUEST_FAILED');
        return [];
      },
    };
    return () => {
      galleryModalRef.current = null;
    };
  }, []);
  // React also calls the ref with null, which is passed over; a repeated handle changes nothing,
  // since a promise settles once.
  return loaded ? <loaded.Modal ref={(handle) => void (handle && loaded.onReady(handle))} /> : null;
}

interface GlobalHoldersProps {
  children?: ReactNode;
  /** Goes on whatever the screens show. */
  calls?: ReactNode;
}

/** The app's screens, and over them everything that code anywhere may open. The root shows it once. */
export function GlobalHolders({ children, calls }: GlobalHoldersProps) {
  return (
    <View style={styles.fill}>
      <LayerHost>{children}</LayerHost>
      {calls}
      <Dialogs />
      <ModalLoginGlobal ref={asRef(modalLoginGlobalRef)} />
      <GalleryHolder />
      <AppLoading />
      <Banner ref={DropDownHolder.setDropDown} />
      <CToast ref={asRef(cToastRef)} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
